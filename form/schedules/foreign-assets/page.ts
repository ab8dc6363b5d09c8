/*
 * Lays out the main page of the schedule: first the warnings, then a list of rows for each table
 * from A1 to G. The lists come from one helper, which sends them all to the same add and edit
 * pages. Whether the tables hold any rows is worked out once, and foreignAssetChecks compares that
 * with the answer given in the tax part of the return. The warnings on untaxed income are defined
 * in totals.ts and join the page here.
 */
import { calendarYear, previousYear } from '../../../law/year';
import {
  all,
  any,
  checks,
  countedLast,
  hasRows,
  isNo,
  isYes,
  not,
  notEqual,
  page,
  rowsOnPages,
  warns,
  type Entity,
  type Field,
  type Text,
} from '../../define';
import { FilingStatus } from '../../general/fields';
import { AbroadQuestions } from '../../tax/fields';
import {
  DetailsForiegnBank as Bank,
  DtlsForeignCashValueInsurance as Insurance,
  DtlsForeignCustodialAcc as Custodian,
  DtlsForeignEquityDebtInterest as Investment,
} from './accounts';
import {
  DetailsFinancialInterest as Interest,
  DetailsImmovableProperty as Property,
  DetailsOthAssets as Asset,
} from './assets';
import {
  DetailsOfAccntsHvngSigningAuth as Signed,
  DetailsOfOthSourcesIncOutsideIndia as Source,
  DetailsOfTrustOutIndiaTrustee as Trust,
} from './others';
import { taxedChecks } from './totals';

/**
 * Every list gets the same two page names, because one add page and one edit page serve all
 * tables. The country is put first here, so callers name only the columns that follow it. The type
 * demands a CountryCode, and a table without one cannot be listed.
 */
const heldAbroad = (title: Text, table: Entity & Record<'CountryCode', Field>, ...columns: Field[]) =>
  rowsOnPages(title, table, {
    add: 'add_fa_itr7',
    edit: 'edit_fa_itr7',
    columns: [table.CountryCode, ...columns],
    csv: true,
  });

/**
 * True as soon as one table has a row. Each table has to be in this array: if one were left out
 * and held the only entry, a yes in the tax part would be reported as differing although the
 * schedule is filled.
 */
const isFilledIn = any(
  ...[Bank, Custodian, Investment, Insurance, Interest, Property, Asset, Signed, Trust, Source].map(hasRows),
);

/**
 * Warns on yes with no rows and on no with rows; the two matching pairs stay quiet. It is a
 * warning because the periods differ, the schedule following the calendar year and the answer the
 * financial year from April to March. An account closed in February belongs in the schedule, yet
 * was gone before that financial year began, so no can be right.
 */
export const foreignAssetChecks = checks({
  ScheduleFA_Temp_AssetOutsideIndia: warns(
    any(
      all(isYes(AbroadQuestions.AssetOutsideIndiaFlg), not(isFilledIn)),
      all(isNo(AbroadQuestions.AssetOutsideIndiaFlg), isFilledIn),
    ),
    [
      `This schedule, for ${calendarYear}, and the answer in Part B-TTI, for ${previousYear}, differ: only one has assets, signing authority or income outside India. Did these arise or end between January and March, or is it business income alone?`,
      `यह अनुसूची (${calendarYear}) और भाग ख-टीटीआई का उत्तर (${previousYear}) मेल नहीं खाते: केवल एक में भारत के बाहर की आस्ति, हस्ताक्षर का अधिकार या आय है। क्या यह जनवरी से मार्च के बीच शुरू या समाप्त हुआ, या केवल कारबार की आय है?`,
    ],
    // Only residents have to list foreign assets.
    { when: notEqual(FilingStatus.ResidentialStatus, 'NRI'), callsForSchedule: true },
  ),
});

/**
 * The lists stand in the order of their letters, and that order carries meaning: the help tells
 * the user to take the first table that fits. The columns are a selection that lets a row be
 * recognised, mostly a name and its main amounts; the remaining fields appear on the add and edit
 * pages. For other income both the derived and the offered amount are listed, so a gap between
 * them is visible without opening the row.
 */
export default page('schedule_fa_itr7/Schedule_FA_itr7', {
  title: ['Foreign assets and income from abroad', 'विदेशी आस्तियाँ और विदेश से आय'],
  help: [
    `Enter what the organisation held outside India at any time in the calendar year ${calendarYear}, also as beneficiary (section 139(1), fourth proviso). Each thing goes into the first table that fits.`,
    `कैलेंडर वर्ष ${calendarYear} में किसी भी समय भारत के बाहर जो कुछ संगठन के पास था, वह भरें, हिताधिकारी के रूप में भी (धारा 139(1) का चौथा परंतुक)। प्रत्येक प्रविष्टि उस पहली तालिका में दें जिसमें वह आती है।`,
  ],
  review: 'preview_screens_3_itr7/preview_schedule_fa_itr7',
  body: [
    ...countedLast(foreignAssetChecks),
    ...countedLast(taxedChecks),
    heldAbroad(
      ['A1 Bank accounts', 'A1 बैंक खाते'],
      Bank,
      Bank.Bankname,
      Bank.PeakBalanceDuringYear,
      Bank.ClosingBalance,
    ),
    heldAbroad(
      ['A2 Custodial accounts', 'A2 अभिरक्षा खाते'],
      Custodian,
      Custodian.FinancialInstName,
      Custodian.PeakBalanceDuringPeriod,
      Custodian.ClosingBalance,
    ),
    heldAbroad(
      ['A3 Shares, units and debt', 'A3 शेयर, यूनिट और ऋण'],
      Investment,
      Investment.NameOfEntity,
      Investment.PeakBalanceDuringPeriod,
      Investment.ClosingBalance,
    ),
    heldAbroad(
      ['A4 Insurance with a cash value, and annuities', 'A4 नकद मूल्य वाला बीमा और वार्षिकी'],
      Insurance,
      Insurance.FinancialInstName,
      Insurance.CashValOrSurrenderVal,
    ),
    heldAbroad(
      ['B Financial interests in entities', 'B इकाइयों में वित्तीय हित'],
      Interest,
      Interest.NameOfEntity,
      Interest.TotalInvestment,
      Interest.IncFromInt,
    ),
    heldAbroad(
      ['C Land and buildings', 'C भूमि और भवन'],
      Property,
      Property.AddressOfProperty,
      Property.TotalInvestment,
      Property.IncDrvProperty,
    ),
    heldAbroad(
      ['D Other capital assets', 'D अन्य पूंजी आस्तियाँ'],
      Asset,
      Asset.NatureOfAsset,
      Asset.TotalInvestment,
      Asset.IncDrvAsset,
    ),
    heldAbroad(
      [
        'E Accounts of others that the organisation may sign for',
        'E दूसरों के खाते जिन पर संगठन हस्ताक्षर कर सकता है',
      ],
      Signed,
      Signed.NameOfInstitution,
      Signed.NameMentionedInAccnt,
      Signed.PeakBalanceOrInvestment,
    ),
    heldAbroad(
      [
        'F Trusts under foreign law, as trustee, beneficiary or settlor',
        'F विदेशी विधि के अधीन न्यास, न्यासी, हिताधिकारी या संपत्ति देने वाले (व्यवस्थापक) के रूप में',
      ],
      Trust,
      Trust.NameOfTrust,
      Trust.IncDrvFromTrust,
    ),
    heldAbroad(
      ['G Other income from outside India, except business', 'G भारत के बाहर से अन्य आय, कारबार को छोड़कर'],
      Source,
      Source.NameOfPerson,
      Source.IncDerived,
      Source.IncOfferedAmt,
    ),
  ],
});
