import { calendarYear } from '../../../law/year';
import { forRowsOf, page, toldHere } from '../../define';
import * as Accounts from './accounts';
import * as Assets from './assets';
import * as Others from './others';

const Source = Others.DetailsOfOthSourcesIncOutsideIndia;

/** The tables, each with the check whose message stands above the fields of its rows. */
const tables = [
  [Accounts.DetailsForiegnBank, Accounts.bankCheck],
  [Accounts.DtlsForeignCustodialAcc, Accounts.custodianCheck],
  [Accounts.DtlsForeignEquityDebtInterest, Accounts.investmentCheck],
  [Accounts.DtlsForeignCashValueInsurance, Accounts.insuranceCheck],
  [Assets.DetailsFinancialInterest, Assets.interestCheck],
  [Assets.DetailsImmovableProperty, Assets.propertyCheck],
  [Assets.DetailsOthAssets, Assets.assetCheck],
  [Others.DetailsOfAccntsHvngSigningAuth, Others.accountCheck],
  [Others.DetailsOfTrustOutIndiaTrustee, Others.trustCheck],
  [Source, Others.sourceCheck],
];

export default page('schedule_fa_itr7/add_fa_itr7', {
  title: ['Foreign asset or income', 'विदेशी आस्ति या आय'],
  help: [
    `For the calendar year ${calendarYear}, in rupees at the telegraphic transfer buying rate of the State Bank of India: a peak balance at the rate of its day, a closing balance at that of 31 December.`,
    `कैलेंडर वर्ष ${calendarYear} के लिए, भारतीय स्टेट बैंक की तार अंतरण क्रय दर पर रुपयों में: अधिकतम शेष उसके दिन की दर पर, अंतिम शेष 31 दिसंबर की दर पर।`,
  ],
  row: tables.map(([table]) => table),
  body: [
    ...tables.map(([table, check]) => forRowsOf(table, ...toldHere(check))),
    ...Accounts.accounts,
    ...Assets.assets,
    ...Others.others,
    Others.sourceOfIncome(Source.NameOfPerson, Source.AddressOfPerson, Source.ZipCode),
  ],
});
