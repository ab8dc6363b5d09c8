import { portions } from '../../../law/year';
import {
  addOrEdit,
  all,
  uncounted,
  check,
  compute,
  countedLast,
  equal,
  formula,
  greater,
  hasRows,
  line,
  links,
  lowerOf,
  minus,
  notBelowZero,
  note,
  onlyWhen,
  page,
  percentOf,
  rounded,
  rowsToRead,
  rules,
  rupees,
  section,
  shownWhen,
  statement,
  through,
  total,
  warn,
  type Entity,
  type Field,
  type Text,
} from '../../define';
import { nothingToEnter, whatToEnter, noteOnInstitutions } from '../../exempt-heads';
import { mustApplyIncome } from '../../ticks';
import { grants } from '../contributions/fields';
import { comparedWithHead } from '../taxes-paid/certified-checks';
import {
  DividendDTAA,
  DividendIncUs115A1aA,
  DividendIncUs115A1ai,
  DividendIncUs115AC,
  DividendIncUs115AD1iDiv,
  DividendIncUs115BBDA,
  IncFrmLottery,
  IncFrmOnGames,
} from './by-period-fields';
import { exemptionChecks, incomeChecks, nonResidentChecks } from './head-checks';
import { receipts } from './totals';
import { OthersIncDtlOS as Other } from './normal-rate-fields';
import { Deductions, IncFromOwnHorse as Horses, OtherSources, ScheduleOS } from './fields';
import {
  allReceipts,
  bySourceChecks,
  closingChecks,
  dividendChecks,
  gameChecks,
  lotteryChecks,
  treatyDividendChecks,
} from './receipts';
import {
  TreatyIncome,
  NRIDTAADtlsSchOS1 as AtTreatyRates,
  OthersGrossDtls as Source,
  PTIOthersGrossDtls as PassedThrough,
} from './special-rate-fields';

/** Adds up incomes without losses. A loss stays in its own line, and is set off in Schedule CYLA or carried forward. */
const withoutLosses =
  (...incomes: Field[]) =>
  () =>
    total(...incomes.map(notBelowZero));

const ofNormalRates = line(
  '6',
  OtherSources.BalanceNoRaceHorse,
  [
    'Net income chargeable at normal rates; a loss is not counted in 7',
    'सामान्य दरों पर प्रभार्य शुद्ध आय; हानि 7 में नहीं गिनी जाती',
  ],
  line('1', OtherSources.GrossIncChrgblTaxAtAppRate),
  onlyWhen(greater(AtTreatyRates.Item1, 0), minus('2e', AtTreatyRates.Item1)),
  minus(
    '3d',
    Deductions.TotDeductions,
    line('3a', Deductions.Expenses),
    line('3b', Deductions.Depreciation),
    uncounted('3c', Deductions.UsrIntExp57),
    line('3c i', Deductions.IntExp57),
  ),
  line('4', OtherSources.AmtNotDeductibleUs58),
  line('5', OtherSources.ProfitChargTaxUs59),
);

const ofRaceHorses = line(
  '8e',
  Horses.BalanceOwnRaceHorse,
  ['Income from race horses; a loss is not counted in 9', 'घुड़दौड़ के घोड़ों से आय; हानि 9 में नहीं गिनी जाती'],
  line('8a', Horses.Receipts),
  minus('8b', Horses.DeductSec57),
  line('8c', Horses.AmtNotDeductibleUs58),
  line('8d', Horses.ProfitChargTaxUs59),
);

export const netIncome = statement(
  'Net income',
  'शुद्ध आय',
  through(
    withoutLosses(ScheduleOS.TotOthSrcNoRaceHorse, Horses.BalanceOwnRaceHorse),
    line(
      '9',
      ScheduleOS.IncChargeableFrmOthSrc,
      through(
        withoutLosses(OtherSources.BalanceNoRaceHorse, OtherSources.IncChrgblSplRates),
        line('7', ScheduleOS.TotOthSrcNoRaceHorse, ofNormalRates, line('2', OtherSources.IncChrgblSplRates)),
      ),
      ofRaceHorses,
    ),
  ),
);

export const netIncomeRules = rules(
  // First proviso to section 57: only interest can be deducted from dividends, up to a certain share of them.
  compute(
    Deductions.IntExp57,
    rounded(
      lowerOf(
        Deductions.UsrIntExp57,
        percentOf(
          portions.interestOnDividends,
          notBelowZero(formula`${OtherSources.DividendGross} - ${AtTreatyRates.DividendGross}`),
        ),
      ),
    ),
  ),
  // Only a warning, since the expenses may belong to another source that had no income this year.
  warn(Deductions.Expenses, {
    when: greater(OtherSources.DividendGross, 0),
    brokenWhen: greater(
      Deductions.Expenses,
      formula`${OtherSources.GrossIncChrgblTaxAtAppRate} - ${OtherSources.DividendGross}`,
    ),
    says: [
      `From dividends only interest is deducted, in line 3c. These expenses of ${rupees(Deductions.Expenses)} are more than all other receipts. Were they all made for other income, such as interest or rent?`,
      `लाभांश में से केवल ब्याज घटता है, पंक्ति 3c में। ${rupees(Deductions.Expenses)} के ये व्यय बाकी सभी प्राप्तियों से अधिक हैं। क्या ये सभी व्यय अन्य आय के लिए हुए, जैसे ब्याज या किराए के लिए?`,
    ],
  }),
  check(Deductions.Depreciation, {
    brokenWhen: all(greater(Deductions.Depreciation, 0), equal(OtherSources.RentFromMachPlantBldgs, 0)),
    says: [
      'Depreciation is allowed only against the rent in line 1c. Enter that rent there. If there was none, leave this empty.',
      'अवक्षयण केवल पंक्ति 1c के किराए के विरुद्ध अनुज्ञात है। वह किराया वहीं भरें। वह न हो, तो इसे खाली छोड़ें।',
    ],
  }),
);

/**
 * Shows entered rows for reading, and nothing at all while the table is empty. The tables built
 * with it share one anchor, `Deductions.Expenses`, for their place in the count.
 */
const rowsOf = (table: Entity, title: Text, ...columns: Field[]) =>
  shownWhen(hasRows(table), rowsToRead(title, table, { columns, countedBefore: Deductions.Expenses }));

/**
 * One comparison supplies both the rules exported below and the part shown on the page, so the two
 * cannot drift apart. The grants are passed separately from the receipts of this schedule, and the
 * label names both because the user sees them as one sum.
 */
const byCertificates = comparedWithHead(
  'other',
  receipts,
  ['lines 1, 2 and 8a and the grants in Schedule VC', 'पंक्ति 1, 2 और 8a तथा अनुसूची वीसी के अनुदानों'],
  grants,
);
export const certificateRules = byCertificates.rules;

/**
 * Some checks here also stand on the page for receipts by period, taken from the same objects, so
 * a changed condition or message reaches both pages. `lotteryChecks` and `gameChecks` are placed
 * whole, but members of `dividendChecks` and `treatyDividendChecks` are picked one by one: a check
 * added to either of those appears only once it is listed.
 */
export default page('schedule_os_itr7/Schedule_OS_ITR7', {
  title: ['Income from other sources', 'अन्य स्रोतों से आय'],
  body: [
    shownWhen(
      mustApplyIncome,
      note(
        'The dividends and interest of the trust or institution are entered in Schedule AI (from shares outside section 11(5): 115BBI), and not here. Only income from outside its property belongs here.',
        'न्यास या संस्था के लाभांश और ब्याज अनुसूची एआई में भरे जाते हैं (जिन शेयरों की धारा 11(5) अनुमति नहीं देती, उनके 115खखझ में), यहाँ नहीं। यहाँ केवल उसकी संपत्ति से बाहर की आय आती है।',
      ),
    ),
    ...whatToEnter('other'),
    nothingToEnter('other'),
    noteOnInstitutions,
    lotteryChecks,
    exemptionChecks,
    treatyDividendChecks.DividendDTAA_Temp_486,
    nonResidentChecks.DividendIncUs115BBDA_Temp_486,
    ...countedLast(nonResidentChecks.IncOthThanOwnRaceHorse_Temp_PassThroughIncome),
    incomeChecks,
    byCertificates.shown,
    section(
      'Income',
      'आय',
      links(
        ...addOrEdit(
          'add_income_normal_OS_ITR7',
          'Edit_income_normal_OS_ITR7',
          OtherSources.GrossIncChrgblTaxAtAppRate,
        ),
        ...addOrEdit(
          'Add_Income_Special_OS_ITR7',
          'Edit_Income_Special_OS_ITR7',
          OtherSources.IncChrgblSplRates,
        ),
      ),
    ),
    rowsOf(Other, ['1e Any other income', '1e कोई अन्य आय'], Other.OthNatOfInc, Other.OthAmount),
    rowsOf(
      Source,
      ['2c Other income at special rates', '2c विशेष दरों पर अन्य आय'],
      Source.SourceDescription,
      Source.SourceAmount,
    ),
    rowsOf(
      PassedThrough,
      ['2d Pass-through income at special rates', '2d विशेष दरों पर पास-थ्रू आय'],
      PassedThrough.SourceDescription,
      PassedThrough.SourceAmount,
    ),
    rowsOf(
      TreatyIncome,
      ['2e Income at treaty rates', '2e संधि की दरों पर आय'],
      TreatyIncome.ItemNoincl,
      TreatyIncome.CountryCode,
      TreatyIncome.DTAAamt,
      TreatyIncome.ApplicableRate,
    ),
    netIncome,
    allReceipts,
    treatyDividendChecks.DividendDTAA_Temp_AllDtaaFeilds,
    gameChecks,
    treatyDividendChecks.DividendDTAA_Temp_TRC_based,
    dividendChecks.DividendIncUs115BBDA_Temp_all_feilds,
    ...countedLast(dividendChecks.DividendIncUs115BBDA_Temp_1a),
    bySourceChecks,
    IncFrmLottery.Temp_Autopopulate,
    IncFrmOnGames.Temp_Autopopulate,
    DividendIncUs115BBDA.Temp_Autopopulate,
    DividendIncUs115A1ai.Temp_Autopopulate,
    DividendIncUs115AC.Temp_Autopopulate,
    DividendIncUs115AD1iDiv.Temp_Autopopulate,
    DividendIncUs115A1aA.Temp_Autopopulate,
    DividendDTAA.Temp_Autopopulate,
    closingChecks,
  ],
});
