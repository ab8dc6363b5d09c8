/*
 * Builds the single add page that serves all ten tables of the schedule. A list pairs each table
 * with its check; the page takes its row types from the first half of the pairs and its messages
 * from both. The field groups follow, bound to their tables by the modules that define them.
 * chapter.ts reads the row types back from this page, and asset-edit.ts reuses its body.
 */
import { calendarYear } from '../../../law/year';
import { forRowsOf, page, messagesHere } from '../../define';
import * as Accounts from './accounts';
import * as Assets from './assets';
import * as Others from './others';

const Source = Others.DetailsOfOthSourcesIncOutsideIndia;

/** The tables, each with the check whose message is shown above the fields of a row. */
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

/**
 * A new table needs a pair in the list above as well as a field group in the body. The payer's
 * group must remain the last element, since the edit page replaces that one.
 */
export default page('schedule_fa_itr7/add_fa_itr7', {
  title: ['Foreign asset or income', 'विदेशी आस्ति या आय'],
  help: [
    `Enter the amounts of the calendar year ${calendarYear} in rupees. Take the telegraphic transfer buying rate of the State Bank of India: for a peak balance that of its day, for a closing balance that of 31 December.`,
    `कैलेंडर वर्ष ${calendarYear} की राशियाँ रुपयों में भरें। भारतीय स्टेट बैंक की तार अंतरण क्रय दर लें: अधिकतम शेष के लिए उसके दिन की, अंतिम शेष के लिए 31 दिसंबर की।`,
  ],
  row: tables.map(([table]) => table),
  body: [
    ...tables.map(([table, check]) => forRowsOf(table, ...messagesHere(check))),
    ...Accounts.accounts,
    ...Assets.assets,
    ...Others.others,
    Others.sourceOfIncome(Source.NameOfPerson, Source.AddressOfPerson, Source.ZipCode),
  ],
});
