/*
 * Builds the page for adding a foreign asset or income. One page serves ten tables: the row list
 * names those it can write to, and the body joins the question groups of three modules, followed
 * by the source-of-income questions. The help text takes its year from the shared law module.
 */
import { calendarYear } from '../../../law/year';
import { page } from '../../define';
import * as Accounts from './accounts';
import * as Assets from './assets';
import * as Others from './others';

/**
 * Named once because it is used twice: as a table in the row list and for the three fields handed
 * to sourceOfIncome.
 */
const Source = Others.DetailsOfOthSourcesIncOutsideIndia;

export default page('schedule_fa_itr7/add_fa_itr7', {
  title: ['Foreign asset or income', 'विदेशी आस्ति या आय'],
  help: [
    `For the calendar year ${calendarYear}, in rupees at the telegraphic transfer buying rate of the State Bank of India: a peak balance at the rate of its day, a closing balance at that of 31 December.`,
    `कैलेंडर वर्ष ${calendarYear} के लिए, भारतीय स्टेट बैंक की तार अंतरण क्रय दर पर रुपयों में: अधिकतम शेष उसके दिन की दर पर, अंतिम शेष 31 दिसंबर की दर पर।`,
  ],
  row: [
    Accounts.DetailsForiegnBank,
    Accounts.DtlsForeignCustodialAcc,
    Accounts.DtlsForeignEquityDebtInterest,
    Accounts.DtlsForeignCashValueInsurance,
    Assets.DetailsFinancialInterest,
    Assets.DetailsImmovableProperty,
    Assets.DetailsOthAssets,
    Others.DetailsOfAccntsHvngSigningAuth,
    Others.DetailsOfTrustOutIndiaTrustee,
    Source,
  ],
  body: [
    ...Accounts.accounts,
    ...Assets.assets,
    ...Others.others,
    Others.sourceOfIncome(Source.NameOfPerson, Source.AddressOfPerson, Source.ZipCode),
  ],
});
