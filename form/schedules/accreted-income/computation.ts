/*
 * Computes the tax on accreted income under section 115TD, the interest on it and what remains
 * payable, and lays these out as the add page. The reason and the specified date lead to the first
 * day of interest. That day divides the deposits: earlier ones reduce the amount on which interest
 * runs, while all of them count as paid. The rules compute single figures, and the nested
 * statement lines give the totals between them. The edit page reuses the exported fields, checks
 * and interest block, and a section for other schedules repeats the checks.
 */
import { days, terms } from '../../../law/year';
import {
  all,
  any,
  anyRow,
  atLeast,
  atMost,
  uncounted,
  byCode,
  check,
  checks,
  compute,
  daysAfter,
  en,
  equal,
  fails,
  formula,
  greater,
  hi,
  ifElse,
  interest115TE,
  isEmpty,
  isFilled,
  isOneOf,
  less,
  line,
  minus,
  monthsAfter,
  nearestTen,
  nextMonth,
  not,
  notBelowZero,
  onlyWhen,
  page,
  required,
  requiredAll,
  rounded,
  rowsInEditor,
  rules,
  section,
  silent,
  statement,
  sum,
  taxOnAccretedIncome,
  rupees,
  through,
  today,
  total,
  warn,
  warns,
  wide,
  type Statement,
} from '../../define';
import { OtherDetailsFor7 } from '../../general/audit-fields';
import { isChangedUnregistered } from '../../general/shared';
import { TaxPayment1, TaxPayment2 } from '../../updated-return/tax-fields';
import { isPaidOnce } from '../taxes-paid/challan-fields';
import { TaxPayment } from '../taxes-paid/fields';
import { DepositofTaxAccIncDtls as Deposit, AccretedIncome, TempSchedule115TD } from './fields';

/**
 * Interest runs from this day on, so a deposit made on the day itself is already late: the rules
 * compare with "less", not "atMost". The 14 in the field name plays no part in the calculation,
 * since the length of the time for payment comes from terms.daysToPayAccretedTax.
 */
export const firstDayOfInterest = TempSchedule115TD.Temp_115TD_include14days;

export const accretedIncomeChecks = checks({
  // Warns only until the last day of payment, if a part is already paid. Afterwards the check on interest reports what
  // is unpaid.
  TempSchedule115TD_Temp_NetPaybleRefble: warns(
    all(
      greater(AccretedIncome.NetPaybleRefble, 0),
      greater(sum(Deposit.Amount), 0),
      less(today, firstDayOfInterest),
    ),
    [
      `${rupees(AccretedIncome.NetPaybleRefble)} of tax and interest on accreted income are still payable. Are all challans entered?`,
      `अनुवृद्ध आय पर कर और ब्याज के ${rupees(AccretedIncome.NetPaybleRefble)} अब भी देय हैं। क्या सभी चालान भरे गए हैं?`,
    ],
  ),
  TempSchedule115TD_Temp_AccretedIncomeSection115TD: fails(
    greater(AccretedIncome.LiabilityRespectofAsset4Above, AccretedIncome.LessTotLiaTrustInst),
    [
      'The liability in line 5 exceeds the total liability in line 2. Correct one of the two.',
      'पंक्ति 5 का दायित्व पंक्ति 2 के कुल दायित्व से अधिक है। दोनों में से एक राशि सुधारें।',
    ],
  ),
  TempSchedule115TD_Temp_FMVTotal: fails(greater(AccretedIncome.FMVTotal, AccretedIncome.FMVTotTrustInst), [
    'The fair market value of the assets in line 4 exceeds that of the total assets in line 1. Correct one of the two.',
    'पंक्ति 4 की आस्तियों का उचित बाज़ार मूल्य पंक्ति 1 की कुल आस्तियों के मूल्य से अधिक है। दोनों में से एक राशि सुधारें।',
  ]),
  TempSchedule115TD_Temp_InterestPayable115TE: fails(
    all(greater(AccretedIncome.AddIncPay115TDMarginalRate, 0), isEmpty(AccretedIncome.SpecifiedDateUs115TD)),
    [
      'Enter the specified date. The interest under section 115TE depends on it.',
      'कृपया विनिर्दिष्ट तारीख भरें। धारा 115नङ के अधीन ब्याज इसी पर निर्भर है।',
    ],
  ),
  TempSchedule115TD_Temp_115TD_include15days: warns(
    all(greater(AccretedIncome.NetPaybleRefble, 0), atLeast(today, firstDayOfInterest)),
    [
      `${rupees(AccretedIncome.NetPaybleRefble)} of tax and interest on accreted income are unpaid, although the ${terms.daysToPayAccretedTax} days for paying are over. Are all challans entered?`,
      `अनुवृद्ध आय पर कर और ब्याज के ${rupees(AccretedIncome.NetPaybleRefble)} चुकाए नहीं गए, जबकि चुकाने के ${terms.daysToPayAccretedTax} दिन बीत चुके हैं। क्या सभी चालान भरे गए हैं?`,
    ],
  ),
  // Never fails, because the program computes the net amount and rounds it to ten rupees.
  TempSchedule115TD_Temp_NetPaybleRefble_round: silent,
  DepositofTaxAccIncDtls_temp_115td_tax_accreted_income: warns(
    all(greater(sum(Deposit.Amount), 0), equal(AccretedIncome.AddIncPay115TDMarginalRate, 0)),
    [
      `${rupees(AccretedIncome.Total_tax_paid_115TD)} were deposited as tax on accreted income, but by lines 1 to 6 of Schedule 115TD none is due. Was it paid although nothing was due?`,
      `अनुवृद्ध आय पर कर के ${rupees(AccretedIncome.Total_tax_paid_115TD)} जमा किए गए, पर अनुसूची 115नघ की पंक्ति 1 से 6 के अनुसार कोई कर देय नहीं है। क्या कर देय न होने पर भी यह राशि चुकाई गई?`,
    ],
  ),
});

/** The editor does not accept a date after today, but an imported file may contain one. */
export const depositChecks = checks({
  DepositofTaxAccIncDtls_TempDateDep: fails(
    anyRow(Deposit, greater(Deposit.DateDep, today)),
    [
      'The date of a deposit cannot be after today. Correct the date.',
      'कर जमा करने की तारीख आज के बाद की नहीं हो सकती। तारीख सुधारें।',
    ],
    { at: [] },
  ),
});

/**
 * The time for payment is counted in whole days after the event, so one more day gives the first
 * day of interest. If toPay were 10, a merger on 1 May would give 12 May, and LastDayToPay, one
 * day earlier, 11 May. A dissolution adds no such day, because its count starts from the month
 * after the event and not from the event itself. A cancellation adds the time for appeal before
 * the time for payment.
 */
const { daysToPayAccretedTax: toPay, daysToAppeal, monthsAfterDissolution } = terms;
/**
 * This is the field and not its value, so the formulas below follow each change of the date. It is
 * also the limit in the warning about a pending appeal: with tax of 1,000, deposits of 1,000 up to
 * and including this date keep the warning away, but a deposit one day later does not count.
 */
const { SpecifiedDateUs115TD: specifiedDate } = AccretedIncome;

/**
 * The first day of interest is the one after the last day of payment (section 115TD(5)). If an application was refused,
 * only the user knows that day.
 */
const firstDays = {
  DISSOLVED: daysAfter(toPay, monthsAfter(monthsAfterDissolution, nextMonth(specifiedDate))),
  MERGED: daysAfter(toPay + 1, specifiedDate),
  CONVERTED: daysAfter(toPay + 1, specifiedDate),
  CANCELLED: daysAfter(daysToAppeal + toPay + 1, specifiedDate),
  NOT_APPLIED: daysAfter(toPay + 1, days.yearEnds),
};

/** Whether a dissolved organisation handed on all assets in time, so that line 4 iii leaves nothing to tax. */
const isAllHandedOn = all(
  equal(AccretedIncome.Event, 'DISSOLVED'),
  equal(AccretedIncome.AccretedIncomeSection115TD, 0),
  greater(AccretedIncome.FMVAsstTrnfsrdSec115TD2, 0),
  atLeast(
    total(AccretedIncome.FMVAsstTrnfsrdSec115TD2, AccretedIncome.LessTotLiaTrustInst),
    AccretedIncome.FMVTotTrustInst,
  ),
);

/**
 * Whether line 4 leaves assets out. Only then are their debts entered in line 5, since without such assets line 5 would
 * increase the taxable amount.
 */
const hasAssetsLeftOut = greater(AccretedIncome.FMVTotal, 0);

/** While an appeal against the order is pending, the first day of interest is not known yet (section 115TD(5)). */
const canBeAppealed = isOneOf(AccretedIncome.Event, 'CANCELLED', 'REFUSED');

export const accretedIncomeRules = rules(
  requiredAll([
    AccretedIncome.FMVTotTrustInst,
    AccretedIncome.LessTotLiaTrustInst,
    AccretedIncome.SpecifiedDateUs115TD,
  ]),
  // The reason is not required if the first day of interest is known, for example from an earlier return.
  required(AccretedIncome.Event, { when: isEmpty(firstDayOfInterest) }),
  required(firstDayOfInterest, { when: all(isFilled(AccretedIncome.Event), not(canBeAppealed)) }),
  // Tax that has been paid since may have been paid late, so only earlier deposits rule out interest.
  warn(firstDayOfInterest, {
    when: all(canBeAppealed, isEmpty(firstDayOfInterest)),
    brokenWhen: greater(
      AccretedIncome.AddIncPay115TDMarginalRate,
      sum(Deposit.Amount, atMost(Deposit.DateDep, specifiedDate)),
    ),
    says: [
      'Without this day no interest is charged. Is an appeal pending? If not, enter the day.',
      'इस तारीख के बिना ब्याज नहीं लगता। क्या अपील लंबित है? यदि नहीं, तो तारीख भरें।',
    ],
  }),
  compute(AccretedIncome.Event, ifElse(isChangedUnregistered, 'NOT_APPLIED'), { proposes: true }),
  compute(
    AccretedIncome.SpecifiedDateUs115TD,
    ifElse(isOneOf(AccretedIncome.Event, 'NOT_APPLIED', 'REFUSED'), OtherDetailsFor7.DateOfChange),
    { proposes: true },
  ),
  warn(AccretedIncome.FMVAsstTrnfsrdSec115TD2, {
    brokenWhen: isAllHandedOn,
    says: [
      `By this line registered or approved bodies get all that the debts leave, ${rupees(AccretedIncome.FMVAsstTrnfsrdSec115TD2)}, so nothing is taxed. Do they get all of it within ${terms.monthsAfterDissolution} months after the month of the dissolution, and members, founders or others nothing?`,
      `इस पंक्ति के अनुसार ऋण चुकाकर बची पूरी राशि, ${rupees(AccretedIncome.FMVAsstTrnfsrdSec115TD2)}, पंजीकृत या अनुमोदित निकायों को मिलती है, इसलिए कोई कर नहीं लगता। क्या विघटन के मास के बाद ${terms.monthsAfterDissolution} मास के भीतर सब कुछ उन्हीं को मिलता है, और सदस्यों, संस्थापकों या अन्य को कुछ नहीं?`,
    ],
    mend: [
      'If so, this schedule is not needed: untick it.',
      'यदि हाँ, तो इस अनुसूची की आवश्यकता नहीं है: उससे निशान हटाएँ।',
    ],
  }),
  check(AccretedIncome.SpecifiedDateUs115TD, {
    brokenWhen: greater(AccretedIncome.SpecifiedDateUs115TD, days.yearEnds),
    says: [
      `The specified date cannot be later than ${en(days.yearEnds)}. Correct it. If it is right, untick this schedule: the tax belongs in next year’s return, but has to be paid in time.`,
      `विनिर्दिष्ट तारीख ${hi(days.yearEnds)} के बाद की नहीं हो सकती। उसे सुधारें। यदि वह सही है, तो इस अनुसूची से निशान हटाएँ: यह कर अगले वर्ष की विवरणी में आता है, पर उसे समय पर चुकाना है।`,
    ],
  }),
  requiredAll([
    Deposit.DateDep,
    Deposit.NameBankBranch,
    Deposit.BSRCode,
    Deposit.SrlNoOfChaln,
    Deposit.Amount,
  ]),
  isPaidOnce(
    Deposit,
    ['it is tax on accreted income', 'यह अनुवृद्ध आय पर कर है'],
    TaxPayment,
    TaxPayment1,
    TaxPayment2,
  ),
  check(Deposit.Amount, {
    brokenWhen: less(Deposit.Amount, 1),
    says: [
      'The amount deposited must be more than nil. Enter the amount of the challan.',
      'जमा राशि शून्य से अधिक होनी चाहिए। चालान की राशि भरें।',
    ],
  }),

  compute(
    AccretedIncome.AccretedIncomeSection115TD,
    notBelowZero(
      ifElse(
        hasAssetsLeftOut,
        formula`${AccretedIncome.NetValAsst} - (${AccretedIncome.FMVTotal} - ${AccretedIncome.LiabilityRespectofAsset4Above})`,
        AccretedIncome.NetValAsst,
      ),
    ),
  ),
  compute(
    AccretedIncome.AddIncPay115TDMarginalRate,
    rounded(taxOnAccretedIncome(AccretedIncome.AccretedIncomeSection115TD)),
  ),
  compute(firstDayOfInterest, byCode(AccretedIncome.Event, firstDays), { proposes: true }),
  compute(AccretedIncome.LastDayToPay, daysAfter(-1, firstDayOfInterest)),
  check(firstDayOfInterest, {
    when: all(isFilled(firstDayOfInterest), isFilled(AccretedIncome.SpecifiedDateUs115TD)),
    brokenWhen: atMost(firstDayOfInterest, AccretedIncome.SpecifiedDateUs115TD),
    says: [
      'The first day of interest must be after the specified date. Correct the date.',
      'ब्याज का पहला दिन विनिर्दिष्ट तारीख के बाद का होना चाहिए। तारीख सुधारें।',
    ],
  }),
  compute(
    AccretedIncome.Assessed_tax_115TD,
    notBelowZero(
      formula`${AccretedIncome.AddIncPay115TDMarginalRate} - ${sum(Deposit.Amount, less(Deposit.DateDep, firstDayOfInterest))}`,
    ),
  ),
  compute(
    AccretedIncome.InterestPayable115TE,
    interest115TE(firstDayOfInterest, AccretedIncome.Assessed_tax_115TD),
  ),
  compute(AccretedIncome.Total_tax_paid_115TD, sum(Deposit.Amount)),
  compute(AccretedIncome.TaxIntstPaid, formula`${AccretedIncome.Total_tax_paid_115TD}`),
);

const income = statement(
  'Accreted income',
  'अनुवृद्ध आय',
  line(
    '3',
    AccretedIncome.NetValAsst,
    line('1', AccretedIncome.FMVTotTrustInst),
    minus('2', AccretedIncome.LessTotLiaTrustInst),
  ),
  line(
    '4 iv',
    AccretedIncome.FMVTotal,
    line('i', AccretedIncome.FMVAsstAcqrdRfrdSec101),
    line('ii', AccretedIncome.FMVAsstAcqPeriodFromDateCrtn),
    // Shown only for dissolved bodies, since the third proviso to section 115TD(2) does not apply to others.
    onlyWhen(
      any(isEmpty(AccretedIncome.Event), equal(AccretedIncome.Event, 'DISSOLVED')),
      line('iii', AccretedIncome.FMVAsstTrnfsrdSec115TD2),
    ),
  ),
  onlyWhen(hasAssetsLeftOut, line('5', AccretedIncome.LiabilityRespectofAsset4Above)),
  line('6', AccretedIncome.AccretedIncomeSection115TD),
);

const tax = statement(
  'Tax and interest',
  'कर और ब्याज',
  through(
    nearestTen,
    line(
      '12',
      AccretedIncome.NetPaybleRefble,
      line(
        '10',
        AccretedIncome.AddIncIntstPayb,
        line('7', AccretedIncome.AddIncPay115TDMarginalRate),
        line('8', AccretedIncome.InterestPayable115TE),
        AccretedIncome.DispSpecifiedDateUs115TD,
        uncounted('9', AccretedIncome.SpecifiedDateUs115TD),
      ),
      minus('11', AccretedIncome.TaxIntstPaid),
    ),
  ),
);

/** The fields of the schedule, for its own page and its edit page. */
export const schedule = [
  section('Reason', 'कारण', wide(AccretedIncome.Event)),
  income,
  tax,
  rowsInEditor(['Deposits of this tax', 'इस कर के भुगतान'], Deposit, { popUp: true, csv: true }),
];

/**
 * Both pages share this heading but pass different parts: the add page gives only the three
 * figures, the edit page puts checks between them. The figures are uncounted, as a date and two
 * unrelated amounts have no meaningful sum.
 */
export const basisOfInterest = (...parts: Statement['parts']) =>
  statement('Basis of the interest', 'ब्याज का आधार', ...parts);

/**
 * The edit page starts from this page and replaces its body, so a change to the shared fields
 * belongs in "schedule", while a change to the list below reaches this page alone. The check on
 * deposit dates is added by itself because it is not part of accretedIncomeChecks.
 */
export default page('schedule_115td/add_schedule_115td', {
  title: ['Tax on accreted income', 'अनुवृद्ध आय पर कर'],
  body: [
    ...schedule,
    basisOfInterest(
      uncounted('', AccretedIncome.Assessed_tax_115TD),
      uncounted('', AccretedIncome.Total_tax_paid_115TD),
      uncounted('', firstDayOfInterest),
    ),
    accretedIncomeChecks,
    depositChecks.DepositofTaxAccIncDtls_TempDateDep,
  ],
});
