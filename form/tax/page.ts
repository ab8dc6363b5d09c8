import { assessmentYear, days, rateOf, rates, surchargeOf } from '../../law/year';
import {
  agriculturalRebate,
  all,
  any,
  anyRow,
  atLeast,
  uncounted,
  byPeriods,
  check,
  checks,
  compute,
  countedLast,
  countOf,
  en,
  equal,
  fails,
  fee234F,
  formula,
  greater,
  hasRows,
  heading,
  healthAndEducationCess,
  hi,
  ifElse,
  interest234A,
  interest234B,
  interest234C,
  isEmpty,
  isFilled,
  isOneOf,
  isYes,
  less,
  line,
  lowerOf,
  minus,
  nearestTen,
  normalTax,
  notBelowZero,
  note,
  outcome,
  page,
  piece,
  pricesByPeriods,
  required,
  rounded,
  rowsWith,
  rules,
  section,
  settledCharges,
  shownWhen,
  statement,
  sum,
  surcharge,
  taxAtMaximumMarginalRate,
  taxAtSpecialRate,
  taxByNewSlabs,
  today,
  total,
  type Field,
  type Formula,
  type Part,
} from '../define';
import {
  agriculturalIncome,
  incomeBeforeExemption,
  isTaxedBySlabs,
  ofPartBTI,
  totalIncome,
} from '../whole-return';
import { Applies } from '../ticks';
import { FilingStatus, OrgFirmInfo, FilingQuestions } from '../general/fields';
import { MEMBER_STATUS, Members } from '../general/member-fields';
import { allowedExpenditure } from '../total-income/lost-exemption-totals';
import { PartB_TI3 } from '../total-income/lost-exemption-fields';
import { Schedule115BBI } from '../schedules/specified-income/fields';
import { SplCodeRateTax, SplCodeRateTaxTotal } from '../schedules/special-rates/fields';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { OthSrcExclRaceHorseLottery } from '../schedules/losses/fields';
import { ScheduleTR1 } from '../schedules/foreign-income/relief-fields';
import { AccretedIncome } from '../schedules/accreted-income/fields';
import { PartB_ATI, TaxPayment1 } from '../updated-return/tax-fields';
import { isFiledBefore } from '../updated-return/shared';
import { LandHeldLong, LandHeldBriefly } from '../schedules/capital-gains/land-fields';
import * as Gains from '../schedules/capital-gains/by-period-fields';
import {
  DividendDTAA,
  DividendIncUs115A1aA,
  DividendIncUs115A1ai,
  DividendIncUs115AC,
  DividendIncUs115AD1iDiv,
  DividendIncUs115BBDA,
  IncFrmLottery,
  IncFrmOnGames,
} from '../schedules/other-sources/by-period-fields';
import { Deductions, OtherSources } from '../schedules/other-sources/fields';
import { TreatyIncome, NRIDTAADtlsSchOS1 } from '../schedules/other-sources/special-rate-fields';
import { TaxesPaid, TaxPayment } from '../schedules/taxes-paid/fields';
import { deductedByBuyers, deductedFromGains } from '../schedules/taxes-paid/tds-fields';
import {
  savingHints,
  isDomesticCompany,
  notExemptYet,
  ratesTaken,
  refundedBefore,
  updatedFirst,
} from './result-totals';
import { PartB_TI, TIDeductions } from '../total-income/exempt-fields';
import { PartB_TI2 } from '../total-income/taxed-fields';
import {
  ComputationOfTaxLiability as Liability,
  IntrstPay,
  PaymentForPartBTTI as Challan,
  AbroadQuestions,
  Refund,
  TaxPaid,
  TaxPayableOnTI as Tax,
  TaxRelief,
} from './fields';
import { isDue, isToBePaid, normalIncome } from './totals';
import { cessChecks, taxChecks } from './checks';
import { STATUS } from '../options/assessee';

const tax = statement(
  'Tax on total income',
  'कुल आय पर कर',
  line(
    '4',
    Liability.GrossTaxLiability,
    line(
      '1 g',
      Tax.TaxPayableOnTotInc,
      line('a', Tax.TaxAtNormalRates),
      line('b', Tax.TaxAtSpecialRates),
      line('c', Tax.TaxUs115BBC),
      line('d', Tax.TaxUs115BBI),
      line('e', Tax.TaxAtMarginalRate),
      minus('f', Tax.RebateOnAgricultureInc),
    ),
    line(
      '2 iii',
      Liability.TotalSurcharge,
      line('i', Liability.Surcharge25ofSI),
      line('ii', Liability.SurchargeOnTaxPayable),
      line('', Liability.Surcharge15ofSI_temp),
    ),
    line('3', Liability.EducationCess),
  ),
);

const liability = statement(
  'Relief, interest and fee',
  'राहत, ब्याज और शुल्क',
  line(
    '8',
    Liability.AggregateTaxInterestLiability,
    uncounted('5 c', TaxRelief.TotTaxRelief, line('a', TaxRelief.Section90), line('b', TaxRelief.Section91)),
    line('6', Liability.NetTaxLiability),
    line(
      '7 e',
      IntrstPay.TotalIntrstPay,
      line('a', IntrstPay.IntrstPayUs234A),
      line('b', IntrstPay.IntrstPayUs234B),
      line('c', IntrstPay.IntrstPayUs234C),
      line('d', IntrstPay.LateFilingFee234F),
    ),
  ),
);

const balance = statement(
  'Taxes paid and balance',
  'भुगतान किए गए कर और शेष',
  line(
    '9 e',
    TaxesPaid.TotalTaxesPaid,
    line('a', TaxesPaid.AdvanceTax),
    line('b', TaxesPaid.TDS),
    line('c', TaxesPaid.TCS),
    line('d', TaxesPaid.SelfAssessmentTax),
  ),
  outcome(line('10', TaxPaid.BalTaxPayable)),
  outcome(line('11', Refund.RefundDue)),
  line('12', Refund.NetTaxPyblOn115TDInc),
);

const overpaid = formula`${TaxesPaid.TotalTaxesPaid} - ${Liability.AggregateTaxInterestLiability}`;

const ofChallan = [Challan.NewBSRCode, Challan.NewDateOfDeposit, Challan.NewSrlNoOfChallan];

export const challanCheck = checks({
  PaymentForPartBTTI_Temp_NotAdded: fails(
    all(...ofChallan.map(isFilled)),
    [
      'This challan does not count yet. Choose “Add to the taxes paid”, or clear its fields.',
      'यह चालान अभी गिना नहीं गया है। "भुगतान किए गए करों में जोड़ें" चुनें, या इसके खाने खाली करें।',
    ],
    // No link to the field is needed: the message is shown beside the button when the user leaves the page without this
    // answer.
    { at: [] },
  ),
});

/** The fields for a payment of the balance; its challan is then added to the tax payments. */
export const newChallan = shownWhen(
  isToBePaid,
  note(
    `Pay the balance on the website of the portal, under “e-Pay Tax”, as self-assessment tax (300) of assessment year ${assessmentYear}.`,
    `शेष राशि पोर्टल की वेबसाइट पर "e-Pay Tax" में निर्धारण वर्ष ${assessmentYear} के स्व-निर्धारण कर (300) के रूप में चुकाएँ।`,
  ),
  statement(
    'Paying the balance',
    'शेष का भुगतान',
    line(
      '',
      Challan.NewTaxPaid,
      line('', Challan.NewOthers),
      Challan.TempSurchargeRatio,
      Challan.TempInterestWithout234F,
      line('', Challan.NewInterest),
      line('', Challan.NewEduCess),
      line('', Challan.NewSurcharge),
      line('', Challan.NewBasicTax),
      heading('', 'Once it is paid', 'भुगतान के बाद'),
      ...ofChallan.map((field) => uncounted('', field)),
    ),
  ),
  piece('newChallan'),
  ...countedLast(challanCheck),
);

/**
 * The payment in Part B-TTI, with a note to wait for the check of the return, since corrections may change the balance.
 */
export const payment = shownWhen(
  isToBePaid,
  note(
    'Pay once the check of the return finds no mistakes: until then the balance may change.',
    'भुगतान तब करें जब विवरणी की जाँच में कोई गलती न मिले: तब तक शेष राशि बदल सकती है।',
  ),
  newChallan,
);

const who = { status: OrgFirmInfo.StatusOrCompanyType, subStatus: OrgFirmInfo.SubStatus };

/** Dividends of Schedule OS, without those taxed under a treaty. */
const dividendsAtNormalRates = formula`${OtherSources.DividendGross} - ${NRIDTAADtlsSchOS1.DividendGross}`;
/** The taxed part of dividends at normal rates. Losses are set off against other income first. */
const ownDividends = ifElse(
  greater(PartB_TI2.ExemptionUs13_A, 0),
  0,
  lowerOf(
    notBelowZero(formula`${dividendsAtNormalRates} - ${Deductions.IntExp57}`),
    OthSrcExclRaceHorseLottery.IncOfCurYrAfterSetOff,
  ),
);
/**
 * The taxed dividends of a trust without exemption. Its expenditure is deducted evenly from all income but anonymous
 * donations.
 */
const trustDividends = formula`${ScheduleAI.DividendIncome} * ${notBelowZero(
  formula`1 - ${allowedExpenditure} / Math.max(1, ${PartB_TI3.TotIncomeForPY} - ${PartB_TI3.DonationUs115BC})`,
)}`;

const isTreatyDividend = any(
  equal(TreatyIncome.ItemNoincl, '1aii'),
  greater(TreatyIncome.DividendAtTreatyRate, 0),
);
const taxed = {
  ...who,
  hasOnlyCompanies: all(
    equal(OrgFirmInfo.StatusOrCompanyType, STATUS.association),
    hasRows(Members),
    equal(countOf(Members, equal(Members.Status, MEMBER_STATUS.company)), countOf(Members)),
  ),
  totalIncome,
  normalIncome: formula`(${normalIncome}) - (${agriculturalIncome})`,
  agriculturalIncome,
  taxAtNormalRates: formula`${Tax.TaxAtNormalRates} - ${Tax.RebateOnAgricultureInc}`,
  dividends: formula`(${ownDividends}) + (${ofPartBTI(0, 0, trustDividends)})`,
  special: rowsWith({
    surcharge: SplCodeRateTax.Surcharge,
    income: SplCodeRateTax.SplRateInc,
    tax: SplCodeRateTax.SplRateIncTax,
  }),
  treatyDividends: rowsWith({
    income: ifElse(isTreatyDividend, TreatyIncome.AmtAtTreatyRate, 0),
    tax: ifElse(isTreatyDividend, TreatyIncome.TaxAtTreatyRate, 0),
  }),
  taxPayable: Tax.TaxPayableOnTotInc,
};
const surcharges = surcharge(taxed);
/** The specified income that Form 10 can still cover. The form reduces this income first, then other income. */
const inForm10 = lowerOf(TIDeductions.LeftForForm10, Schedule115BBI.IncAccumulated15Per);
const normalAfterForm10 = formula`${normalIncome} - ${TIDeductions.LeftForForm10} + ${inForm10}`;
const normalTaxAfterForm10 = rounded(normalTax(who, normalAfterForm10));
const payableAfterForm10 = total(
  formula`${Tax.TaxPayableOnTotInc} - ${Tax.TaxAtNormalRates} - ${Tax.TaxUs115BBI}`,
  normalTaxAfterForm10,
  rounded(taxAtSpecialRate('115BBI', formula`${PartB_TI.IncChargblUs115BBI} - ${inForm10}`)),
);
const surchargeAfterForm10 = surcharge({
  ...taxed,
  totalIncome: formula`${totalIncome} - ${TIDeductions.LeftForForm10}`,
  normalIncome: normalAfterForm10,
  taxAtNormalRates: normalTaxAfterForm10,
  taxPayable: payableAfterForm10,
});
const taxAfterForm10 = total(payableAfterForm10, ...Object.values(surchargeAfterForm10));
const withCess = (tax: Formula) => total(tax, healthAndEducationCess(tax));

const assessedTax = formula`${Liability.NetTaxLiability} - ${TaxesPaid.TDS} - ${TaxesPaid.TCS}`;
const payments = rowsWith({ date: TaxPayment.DateDep, amount: TaxPayment.Amt });
const owed = {
  assessedTax,
  advanceTax: TaxesPaid.AdvanceTax,
  payments,
  fee234F: IntrstPay.LateFilingFee234F,
  interest234C: IntrstPay.IntrstPayUs234C,
  refundClaimed: PartB_ATI.Refund,
  refund: PartB_ATI.TotRefund,
  paidUs140B: rowsWith({ date: TaxPayment1.DateDep, amount: TaxPayment1.Amt }),
  feeUs140B: PartB_ATI.FeeIncUS234F,
  isEarlierSettled: all(isFiledBefore, equal(PartB_ATI.LastAmtPayable, 0)),
};
const inPerCent = (part: Part, whole: Part) => formula`100 * ${part} / Math.max(1, ${whole})`;
const taxedAs = (code: string) => ({ rate: rateOf(code), surcharge: surchargeOf(code) });
/** Returns the rate and surcharge on an income of Schedule SI from which tax is deducted at the full rate. */
const taxedAtSource = (code: string) => ({ ...taxedAs(code), deducted: rateOf(code) });
/** Returns the average rate on all gains, or all other income, taxed under treaties. */
const taxedByTreaties = (code: 'DTAA_STCG' | 'DTAA_LTCG' | 'DTAA_OS') => {
  const of = (column: Field) => sum(column, equal(SplCodeRateTax.SectionCode, code));
  return {
    rate: inPerCent(of(SplCodeRateTax.SplRateIncTax), of(SplCodeRateTax.SplRateInc)),
    surcharge: surchargeOf(code),
  };
};
const ofDividends = { surcharge: 'capped' } as const;
/**
 * Interest on money borrowed for the shares, as a percentage of the dividends from which it is deducted (section 57).
 */
const interest = inPerCent(Deductions.IntExp57, dividendsAtNormalRates);
const deductedFromDividends = ifElse(
  equal(FilingStatus.ResidentialStatus, 'NRI'),
  rates.deductedFromDividends.others,
  rates.deductedFromDividends.residents,
);
const soldLand = [LandHeldBriefly, LandHeldLong];
const pricesOfLand = total(
  ...soldLand.map((land) => sum(land.FullConsideration, atLeast(land.DateOfSale, days.yearBegins))),
);
/**
 * Tax deducted from gains is spread evenly over all of them, except tax that buyers of land deducted from its price.
 */
const ofGains = {
  deducted: inPerCent(
    total(deductedFromGains, ifElse(greater(pricesOfLand, 0), 0, deductedByBuyers)),
    total(...Object.values(Gains).map((gains) => gains.Temp_Autopopulate)),
  ),
};
const under112A = sum(
  SplCodeRateTax.SplRateInc,
  any(
    equal(SplCodeRateTax.SectionCode, '2A'),
    equal(SplCodeRateTax.SectionCode, '5ADiiiP'),
    equal(SplCodeRateTax.SectionCode, 'PTI_LTCG10P112A'),
  ),
);

/** The part of a new payment that is left for tax, after fee and interest (section 140A(1), Explanation). */
const afterInterest = formula`${TaxPaid.BalTaxPayable} - ${Challan.NewOthers} - ${Challan.NewInterest}`;
const settled = settledCharges(owed);
const cess = rates.healthAndEducationCess;

export const taxRules = rules(
  compute(Tax.TaxAtNormalRates, rounded(normalTax(who, normalIncome))),
  compute(Tax.ByRatesTaken, withCess(taxed.taxAtNormalRates)),
  compute(
    Tax.ByLowerRates,
    withCess(
      ifElse(
        isDomesticCompany,
        rounded(formula`${taxed.taxAtNormalRates} * ${rates.smallCompany / rates.withoutSlabs}`),
        taxByNewSlabs(taxed.normalIncome, agriculturalIncome),
      ),
    ),
    { when: any(isDomesticCompany, isTaxedBySlabs) },
  ),
  compute(
    Tax.LessByForm10,
    formula`${Liability.GrossTaxLiability} - ${total(taxAfterForm10, healthAndEducationCess(taxAfterForm10))}`,
    { when: all(isYes(Applies.exemptIncome), greater(TIDeductions.LeftForForm10, 0)) },
  ),
  compute(Tax.TaxAtSpecialRates, formula`${SplCodeRateTaxTotal.SplRateIncTax}`),
  compute(
    Tax.TaxUs115BBC,
    rounded(taxAtSpecialRate('115BBC', ofPartBTI(PartB_TI.DonationsUs115BBC, 0, PartB_TI3.DonationUs115BC))),
  ),
  compute(
    Tax.TaxUs115BBI,
    rounded(
      taxAtSpecialRate('115BBI', ofPartBTI(PartB_TI.IncChargblUs115BBI, 0, PartB_TI3.IncChargblUs115BBI)),
    ),
  ),
  compute(
    Tax.TaxAtMarginalRate,
    rounded(taxAtMaximumMarginalRate(ofPartBTI(0, PartB_TI2.IncChrgbleMaxMarginalRates, 0))),
  ),
  compute(
    Tax.RebateOnAgricultureInc,
    ofPartBTI(
      0,
      agriculturalRebate(who, PartB_TI2.NetAgricultureIncomeOrOtherIncomeForRate, normalIncome),
      0,
    ),
  ),

  compute(Liability.Surcharge25ofSI, surcharges.onUnexplainedIncome),
  compute(Liability.SurchargeOnTaxPayable, surcharges.onOtherIncome),
  compute(Liability.Surcharge15ofSI_temp, surcharges.onCappedIncome),
  compute(
    Liability.EducationCess,
    healthAndEducationCess(total(Tax.TaxPayableOnTotInc, Liability.TotalSurcharge)),
  ),

  compute(TaxRelief.Section90, formula`${ScheduleTR1.TaxReliefOutsideIndiaDTAA}`, {
    when: isYes(FilingQuestions.ClaimUS9090A91Flg),
  }),
  compute(TaxRelief.Section91, formula`${ScheduleTR1.TaxReliefOutsideIndiaNotDTAA}`, {
    when: isYes(FilingQuestions.ClaimUS9090A91Flg),
  }),
  compute(
    Liability.NetTaxLiability,
    notBelowZero(formula`${Liability.GrossTaxLiability} - ${TaxRelief.TotTaxRelief}`),
  ),

  compute(IntrstPay.LateFilingFee234F, fee234F(totalIncome, incomeBeforeExemption)),
  compute(
    IntrstPay.IntrstPayUs234C,
    interest234C({
      assessedTax,
      payments,
      taxed,
      incomes: [
        byPeriods(Gains.ShortTermUnder15Per, { ...taxedAs('1A'), ...ofGains }),
        byPeriods(Gains.ShortTermUnder30Per, { ...taxedAs('5ADii'), ...ofGains }),
        byPeriods(Gains.ShortTermUnderAppRate, ofGains),
        byPeriods(Gains.ShortTermUnderDTAARate, { ...taxedByTreaties('DTAA_STCG'), ...ofGains }),
        byPeriods(Gains.LongTermUnder10Per, { ...taxedAs('2A'), ...ofGains, under112A }),
        byPeriods(Gains.LongTermUnder20Per, { ...taxedAs('21'), ...ofGains }),
        byPeriods(Gains.LongTermUnderDTAARate, { ...taxedByTreaties('DTAA_LTCG'), ...ofGains }),
        byPeriods(Gains.VDATrnsfGainsUnder30Per, { ...taxedAs('5BBH_CG'), ...ofGains }),
        byPeriods(IncFrmLottery, taxedAtSource('5BB')),
        byPeriods(IncFrmOnGames, taxedAtSource('5BBJ')),
        byPeriods(DividendIncUs115BBDA, { ...ofDividends, interest, deducted: deductedFromDividends }),
        byPeriods(DividendIncUs115A1ai, taxedAtSource('5A1ai')),
        byPeriods(DividendIncUs115AD1iDiv, taxedAtSource('5AD1iDiv')),
        byPeriods(DividendIncUs115A1aA, taxedAtSource('5A1aA')),
        byPeriods(DividendIncUs115AC, taxedAtSource('5AC1abD')),
        byPeriods(DividendDTAA, {
          ...taxedByTreaties('DTAA_OS'),
          ...ofDividends,
          deducted: taxedByTreaties('DTAA_OS').rate,
        }),
      ],
      prices: soldLand.map((land) =>
        pricesByPeriods(land.DateOfSale, land.FullConsideration, inPerCent(deductedByBuyers, pricesOfLand)),
      ),
      areExempt: greater(PartB_TI2.ExemptionUs13_A, 0),
      deducted: TaxesPaid.TDS,
    }),
  ),
  compute(IntrstPay.IntrstPayUs234B, interest234B(owed)),
  compute(IntrstPay.IntrstPayUs234A, interest234A(owed)),

  compute(
    TaxPaid.BalTaxPayable,
    nearestTen(
      notBelowZero(formula`${Liability.AggregateTaxInterestLiability} - ${TaxesPaid.TotalTaxesPaid}`),
    ),
  ),
  // A balance that was paid rounded up to ten rupees exceeds the tax by up to five rupees, which are not refunded.
  compute(Refund.RefundDue, ifElse(greater(overpaid, 5), nearestTen(overpaid), 0)),
  compute(Refund.NetTaxPyblOn115TDInc, formula`${AccretedIncome.NetPaybleRefble}`),
  required(AbroadQuestions.AssetOutsideIndiaFlg, {
    when: isOneOf(FilingStatus.ResidentialStatus, 'RES', 'NOR'),
  }),

  compute(
    Challan.NewOthers,
    lowerOf(TaxPaid.BalTaxPayable, notBelowZero(formula`${IntrstPay.LateFilingFee234F} - ${settled}`)),
    { when: isDue },
  ),
  compute(
    Challan.TempSurchargeRatio,
    ifElse(
      greater(Tax.TaxPayableOnTotInc, 0),
      formula`${Liability.TotalSurcharge} / (${Tax.TaxPayableOnTotInc} + ${Liability.TotalSurcharge})`,
      0,
    ),
  ),
  compute(
    Challan.TempInterestWithout234F,
    formula`${IntrstPay.TotalIntrstPay} - ${IntrstPay.LateFilingFee234F}`,
  ),
  compute(
    Challan.NewInterest,
    lowerOf(
      formula`${TaxPaid.BalTaxPayable} - ${Challan.NewOthers}`,
      formula`${Challan.TempInterestWithout234F} - ${notBelowZero(formula`${settled} - ${IntrstPay.LateFilingFee234F}`)}`,
    ),
    { when: isDue },
  ),
  compute(Challan.NewEduCess, rounded(formula`${afterInterest} * ${cess} / ${100 + cess}`), { when: isDue }),
  compute(
    Challan.NewSurcharge,
    rounded(formula`(${afterInterest} - ${Challan.NewEduCess}) * ${Challan.TempSurchargeRatio}`),
    { when: isDue },
  ),
  compute(Challan.NewBasicTax, formula`${afterInterest} - ${Challan.NewEduCess} - ${Challan.NewSurcharge}`, {
    when: isDue,
  }),
  ofChallan.map((field) =>
    check(field, {
      brokenWhen: all(any(...ofChallan.map(isFilled)), isEmpty(field)),
      says: [
        'Enter BSR code, date of deposit and serial number of the new challan, or leave all three empty.',
        'नए चालान का बीएसआर कोड, जमा करने की तारीख और क्रम संख्या तीनों भरें, या तीनों खाली छोड़ें।',
      ],
    }),
  ),
  check(Challan.NewSrlNoOfChallan, {
    when: all(...ofChallan.map(isFilled)),
    brokenWhen: anyRow(
      TaxPayment,
      all(
        equal(TaxPayment.BSRCode, Challan.NewBSRCode),
        equal(TaxPayment.DateDep, Challan.NewDateOfDeposit),
        equal(TaxPayment.SrlNoOfChaln, Challan.NewSrlNoOfChallan),
      ),
    ),
    says: [
      'This challan is among the taxes paid and counts already. Pay the balance, and enter the challan of that payment.',
      'यह चालान भुगतान किए गए करों में है और पहले ही गिना जा चुका है। शेष राशि चुकाएँ, और उस भुगतान का चालान भरें।',
    ],
  }),
  check(Challan.NewDateOfDeposit, {
    when: isFilled(Challan.NewDateOfDeposit),
    brokenWhen: any(
      less(Challan.NewDateOfDeposit, days.assessmentBegins),
      greater(Challan.NewDateOfDeposit, today),
    ),
    says: [
      `Enter a date of deposit from ${en(days.assessmentBegins)} up to today. An earlier challan belongs under “Taxes paid”.`,
      `जमा करने की तारीख ${hi(days.assessmentBegins)} से आज तक की भरें। इससे पहले का चालान "भुगतान किए गए कर" में भरें।`,
    ],
  }),
);

export const assetsAbroad = section(
  'Assets outside India',
  'भारत के बाहर की आस्तियाँ',
  AbroadQuestions.AssetOutsideIndiaFlg,
);

export default page('ti_tti_itr7/partb_tti_itr7', {
  title: ['Tax on total income', 'कुल आय पर कर'],
  body: [
    tax,
    ...savingHints,
    ratesTaken,
    liability,
    balance,
    ...refundedBefore,
    notExemptYet,
    updatedFirst,
    assetsAbroad,
    taxChecks,
    payment,
    cessChecks,
  ],
});
