/** Warnings of income that is entered under two heads, or in two lines of one head, and would be taxed twice. */
import {
  all,
  amount,
  any,
  anyRow,
  atMost,
  compute,
  entity,
  equal,
  fact,
  formula,
  gainsByPeriod,
  greater,
  ifElse,
  isNamed,
  isYes,
  not,
  notBelowZero,
  periodsOf,
  rounded,
  rowsWith,
  rules,
  rupees,
  sum,
  total,
  warn,
  type Field,
  type Formula,
  type Text,
} from '../define';
import { isTaxed } from '../exempt-heads';
import { HeldUnlistedEqShrPrYrDtls as Unlisted } from '../general/table-fields';
import { firstPeriod, laterPeriods, secondPeriod } from '../periods';
import { Incomes, mustApplyIncome } from '../ticks';
import { ScheduleAI, ScheduleAI_OthersIncDtls as OtherOfTrust } from '../schedules/aggregate-income/fields';
import {
  ExpDebToPLOthHeads as Costs,
  IncRecCredPLOthHeadDtls as TakenOut,
  OrdinaryBusiness,
  OtherExmptIncDtls as ExemptIncome,
} from '../schedules/business/fields';
import { contributions } from '../schedules/business/totals';
import { received } from '../schedules/capital-gains/sale-totals';
import { LandHeldBriefly, LandHeldLong } from '../schedules/capital-gains/land-fields';
import {
  SaleofAssetNA as SoldLong,
  SaleOnOtherAssets as SoldShort,
} from '../schedules/capital-gains/other-asset-fields';
import { Proviso112Applicabledtls as Listed } from '../schedules/capital-gains/security-fields';
import { VDATrnsfGainsUnder30Per as GainsOnTokens } from '../schedules/capital-gains/by-period-fields';
import { Local as Contributions, ScheduleVC } from '../schedules/contributions/fields';
import { Houses } from '../schedules/house-property/fields';
import { Deductions, OtherSources } from '../schedules/other-sources/fields';
import { OthersIncDtlOS as OtherIncome } from '../schedules/other-sources/normal-rate-fields';
import { OthersGrossDtls as AtSpecialRates } from '../schedules/other-sources/special-rate-fields';
import { receipts } from '../schedules/other-sources/totals';
import { PassThroughFunds as Fund } from '../schedules/pass-through/fields';
import { Schedule112A, Schedule112ADtls as Share } from '../schedules/shares-and-units/fields';
import { ScheduleVDADtls as Token } from '../schedules/virtual-assets/fields';
import { PartB_TI2 } from '../total-income/taxed-fields';

/**
 * The message for an amount that is probably entered twice. The given text names the other place, which is the right
 * one.
 */
const countsTwice = (amount: Field, [english, hindi]: Text): Text => [
  `${rupees(amount)} stands in ${english}, too. Is this something else? If not, it is taxed twice, and belongs only there.`,
  `${rupees(amount)} ${hindi} में भी है। क्या यह कुछ और है? यदि नहीं, तो उस पर दो बार कर लगता है, और वह केवल वहाँ आता है।`,
];

/**
 * Warns of a sale that is also entered as land or as a token. Two assets may have the same price, but hardly ever the
 * same cost as well, so both are compared.
 */
const otherAssets = [
  { sold: SoldShort, land: LandHeldBriefly, costsOfLand: [LandHeldBriefly.AquisitCost] },
  {
    sold: SoldLong,
    land: LandHeldLong,
    costsOfLand: [LandHeldLong.AquisitCost, LandHeldLong.AquisitCostIndex],
  },
].flatMap(({ sold, land, costsOfLand }) => {
  const price = sold.FullValueConsdOthThanUnqshr;
  const costsAlike = (...costs: Field[]) => any(...costs.map((cost) => equal(cost, sold.AquisitCost)));
  return fact(
    [price, land.FullConsideration, Token.Consideration],
    warn(price, {
      when: greater(price, 0),
      brokenWhen: anyRow(land, all(equal(land.FullConsideration, price), costsAlike(...costsOfLand))),
      says: countsTwice(price, ['“Land and buildings”', '"भूमि और भवन"']),
    }),
    warn(price, {
      when: greater(price, 0),
      brokenWhen: anyRow(Token, all(equal(Token.Consideration, price), costsAlike(Token.CostOfAcquisition))),
      says: countsTwice(price, ['Schedule VDA', 'अनुसूची वीडीए']),
    }),
  );
});

/**
 * Income that a fund passed through is copied from Schedule PTI. If the user has entered an equal amount himself, it is
 * most likely the same income, so a warning is shown.
 */
const passedThrough = (
  [
    [OtherSources.InterestOther, Fund.IncOthSrcOth],
    [OtherIncome.OthAmount, Fund.IncOthSrcOth],
    [ScheduleAI.InterestIncome, Fund.IncOthSrcOth],
    [ScheduleAI.DividendIncome, Fund.IncOthSrcDiv115O],
    [ScheduleAI.Rent, Fund.HousepropertyPTI],
    [Houses.AnnualLetableValue, Fund.HousepropertyPTI],
    [Share.Balance, Fund.LongTermCG112A],
  ] as [Field, { CurrYrAmountOfInc: Field }][]
).flatMap(([amount, { CurrYrAmountOfInc }]) =>
  fact(
    [amount, CurrYrAmountOfInc],
    warn(amount, {
      when: greater(amount, 0),
      brokenWhen: equal(sum(CurrYrAmountOfInc), amount),
      says: countsTwice(amount, ['Schedule PTI', 'अनुसूची पीटीआई']),
    }),
  ),
);

/** Sums that are computed for comparison, and shown in the warnings. */
export const Compared = entity('ComparedHeads', false, {
  Sold: amount('Sales and gains in Schedules CG and AI', 'अनुसूची सीजी और एआई में विक्रय और अभिलाभ'),
});
export const GainsByTransfer = entity('GainsByTransfer', false, {
  ...firstPeriod,
  Upto15Of9: secondPeriod,
  ...laterPeriods,
});

const { HoldsOtherHeads } = OrdinaryBusiness;
const holdsOtherHeads = isYes(HoldsOtherHeads);
const ofTheHead = (line: Field, ...amounts: (Field | Formula)[]) =>
  compute(line, ifElse(holdsOtherHeads, formula`(${total(...amounts)}) || null`), { proposes: true });
const ownShare = (amount: Field) => formula`${amount} * ${Houses.AssessePercentShareProp} / 100`;

/**
 * Income and costs of other heads that the accounts of a business include. Only the user knows whether they do, so he
 * is asked once, and the amounts are then proposed from the other schedules. Gains are not proposed, since the gain in
 * the accounts differs from the taxable gain.
 */
const inTheProfit = fact(
  [HoldsOtherHeads],
  ofTheHead(TakenOut.HouseProperty, rounded(sum(ownShare(Houses.AnnualLetableValue))), ScheduleAI.Rent),
  ofTheHead(TakenOut.Dividend, OtherSources.DividendGross, ScheduleAI.DividendIncome),
  ofTheHead(
    TakenOut.OtherThanDividend,
    OtherSources.InterestGross,
    OtherSources.RentFromMachPlantBldgs,
    OtherSources.AnyOtherIncome,
    ScheduleAI.Commission,
    ScheduleAI.InterestIncome,
    TakenOut.InScheduleVC,
  ),
  ofTheHead(TakenOut.Us115BBH, sum(formula`${Token.Consideration} - ${Token.CostOfAcquisition}`)),
  ofTheHead(
    Costs.HouseProperty,
    rounded(sum(formula`${Houses.IntOnBorwCap} + ${ownShare(Houses.LocalTaxes)}`)),
  ),
  ofTheHead(Costs.OtherSources, Deductions.Expenses, Deductions.UsrIntExp57),
  compute(Compared.Sold, total(received, ScheduleAI.NetConsdrnTrnsfrCapAsst)),
  warn(TakenOut.CapitalGains, {
    when: holdsOtherHeads,
    brokenWhen: all(equal(TakenOut.CapitalGains, 0), greater(Compared.Sold, 0)),
    says: [
      `Schedules CG and AI have ${rupees(Compared.Sold)} of sales or gains. If the ${rupees(OrdinaryBusiness.ProfBfrTaxPL)} in line 1 hold that profit, it counts twice: enter it here, and the debited brokerage in line 7b. Is that profit left out of line 1?`,
      `अनुसूची सीजी और एआई में विक्रयों या अभिलाभ के ${rupees(Compared.Sold)} हैं। यदि पंक्ति 1 के ${rupees(OrdinaryBusiness.ProfBfrTaxPL)} में भी वह लाभ है, तो वह दो बार गिना जाता है: उसे यहाँ भरें, और उसकी दलाली, जो लेखे में नामे है, पंक्ति 7b में। क्या वह लाभ पंक्ति 1 से बाहर है?`,
    ],
  }),
  warn(TakenOut.InScheduleVC, {
    when: holdsOtherHeads,
    brokenWhen: all(equal(TakenOut.InScheduleVC, 0), greater(contributions, 0)),
    says: [
      `Schedule VC has ${rupees(ScheduleVC.TotalContribution)} of contributions. What the profit in line 1 holds of them counts twice, unless you enter it here: line 3c ii then takes it out. Are they all left out of line 1?`,
      `अनुसूची वीसी में ${rupees(ScheduleVC.TotalContribution)} के अंशदान हैं। उनमें से जो पंक्ति 1 के लाभ में भी है, वह दो बार गिना जाता है: उसे यहाँ भरें, तब वह पंक्ति 3c ii में घटता है। क्या वे सभी पंक्ति 1 से बाहर हैं?`,
    ],
  }),
);

/**
 * Warns if unlisted shares that were sold according to Part A are missing in Schedule CG. The warning is not shown if
 * there is a business, whose stock they may be, or if the gain is exempt.
 */
const unlistedShares = fact(
  [Unlisted.SaleConsideration, SoldLong.FullValueConsdRecvUnqshr],
  warn(Unlisted.SaleConsideration, {
    when: all(isTaxed('gains', 'all'), not(isYes(Incomes.business))),
    brokenWhen: greater(Unlisted.SaleConsideration, received),
    says: [
      `Schedule CG has less than the ${rupees(Unlisted.SaleConsideration)} of this sale. Did an Indian company buy back its own shares, or does Schedule CG have the gain alone (non-residents)? If not, enter sale and cost there, even at a loss.`,
      `अनुसूची सीजी में इस विक्रय के ${rupees(Unlisted.SaleConsideration)} से कम है। क्या किसी भारतीय कंपनी ने अपने ही शेयर वापस खरीदे, या अनुसूची सीजी में केवल अभिलाभ भरा है (अनिवासी)? यदि नहीं, तो यह विक्रय वहाँ लागत सहित भरें, हानि होने पर भी।`,
    ],
  }),
);

/**
 * Warns of dividends that are in the accounts of a business but not in Schedule OS. This is no error, since they may
 * belong to another year.
 */
const dividendsOfBusiness = fact(
  [OtherSources.DividendOthThan22e, TakenOut.Dividend],
  warn(OtherSources.DividendOthThan22e, {
    when: isTaxed('other', 'any'),
    brokenWhen: all(
      equal(OtherSources.DividendOthThan22e, 0),
      greater(TakenOut.Dividend, total(OtherSources.DividendGross, sum(AtSpecialRates.SourceAmount))),
      // If Schedule OS lacks other receipts of the business as well, another warning covers them all, so this one is
      // not shown.
      atMost(TakenOut.OtherSources, receipts),
    ),
    says: [
      `Line 3c i of Schedule BP takes ${rupees(TakenOut.Dividend)} of dividends out of the profit, but this schedule has less. Does your exemption cover the rest, or is it income of another year? If not, enter it here.`,
      `अनुसूची बीपी की पंक्ति 3c i में ${rupees(TakenOut.Dividend)} के लाभांश लाभ में से घटाए गए हैं, पर इस अनुसूची में इससे कम हैं। क्या बाकी लाभांश उस छूट में आते हैं जिसका दावा है, या वे किसी अन्य वर्ष की आय हैं? यदि नहीं, तो उन्हें यहाँ भरें।`,
    ],
  }),
);

/**
 * Farm income is exempt, but raises the tax rate on other income (Finance Act, section 2(2)). It is therefore proposed
 * for the line from which that rate is computed.
 */
const FARMING = 'agri|farm|कृषि|खेती';
const farmIncome = sum(ExemptIncome.OperatingRevenueAmt, isNamed(ExemptIncome.OperatingRevenueName, FARMING));
const incomeForRate = fact(
  [PartB_TI2.NetAgricultureIncomeOrOtherIncomeForRate, ExemptIncome.OperatingRevenueAmt],
  compute(
    PartB_TI2.NetAgricultureIncomeOrOtherIncomeForRate,
    formula`${notBelowZero(OrdinaryBusiness.AgriculturalPart)} + ${farmIncome} || null`,
    { proposes: true },
  ),
);

/**
 * The gains on tokens in each period of the year. They arise on the day of transfer, so they can be computed from the
 * dates, unlike gains on land, which may be taxed later (section 45(2), (5)).
 */
const periodOfTokens = gainsByPeriod(
  rowsWith({
    day: Token.DateOfTransfer,
    gain: ifElse(equal(Token.HeadOfIncome, 'CG'), Token.Income, 0),
  }),
  GainsOnTokens.Temp_Autopopulate,
);
const tokensByPeriod = periodsOf(GainsOnTokens).flatMap((period, i) => {
  const byTransfer = periodsOf(GainsByTransfer)[i];
  return fact(
    [period, Token.DateOfTransfer],
    compute(period, periodOfTokens(i + 1), { proposes: true }),
    compute(byTransfer, notBelowZero(periodOfTokens(i + 1))),
    warn(period, {
      when: greater(period, 0),
      brokenWhen: greater(period, byTransfer),
      says: [
        `By the dates in Schedule VDA only ${rupees(byTransfer)} arose in this period, not ${rupees(period)}. Enter each gain in the period of its transfer, or correct its date there.`,
        `अनुसूची वीडीए की तारीखों के अनुसार इस अवधि में केवल ${rupees(byTransfer)} का अभिलाभ हुआ, न कि ${rupees(period)} का। हर अभिलाभ उसके अंतरण की अवधि में भरें, या वहाँ तारीख सुधारें।`,
      ],
    }),
  );
});

export default rules(
  otherAssets,

  fact(
    [Listed.FullConsideration, Share.FullValueConsid],
    warn(Listed.FullConsideration, {
      when: greater(Listed.FullConsideration, 0),
      brokenWhen: all(
        equal(Listed.FullConsideration, Schedule112A.TotSaleValue),
        equal(Listed.TotalDedn, Schedule112A.TotDeductions),
      ),
      says: countsTwice(Listed.FullConsideration, ['Schedule 112A', 'अनुसूची 112क']),
    }),
  ),

  // The gain of a trust on tokens has a line of its own in Part B1, so the same amount among its other income is
  // probably entered twice.
  [ScheduleAI.NetConsdrnTrnsfrCapAsst, OtherOfTrust.OthAmount].flatMap((amount) =>
    fact(
      [amount, Token.Consideration],
      warn(amount, {
        when: all(mustApplyIncome, greater(amount, 0)),
        brokenWhen: anyRow(Token, any(equal(Token.Consideration, amount), equal(Token.Income, amount))),
        says: countsTwice(amount, ['Schedule VDA', 'अनुसूची वीडीए']),
      }),
    ),
  ),

  // Warns if the rent of machinery equals that of a house, since it may be the same rent. If depreciation is entered,
  // machinery was really let, and no warning is shown.
  fact(
    [OtherSources.RentFromMachPlantBldgs, Houses.AnnualLetableValue],
    warn(OtherSources.RentFromMachPlantBldgs, {
      when: all(greater(OtherSources.RentFromMachPlantBldgs, 0), equal(Deductions.Depreciation, 0)),
      brokenWhen: any(
        equal(OtherSources.RentFromMachPlantBldgs, sum(Houses.AnnualLetableValue)),
        anyRow(Houses, equal(Houses.AnnualLetableValue, OtherSources.RentFromMachPlantBldgs)),
      ),
      says: [
        `Schedule HP has ${rupees(OtherSources.RentFromMachPlantBldgs)} of rent, too. The same rent would be taxed twice: delete it in one of the two. Is this other rent, such as for machinery, whose depreciation belongs in line 3b?`,
        `अनुसूची एचपी में भी ${rupees(OtherSources.RentFromMachPlantBldgs)} का किराया है। वही किराया हो, तो उसे एक जगह से हटाएँ, नहीं तो उस पर दो बार कर लगता है। क्या यह कोई अन्य किराया है, जैसे मशीनों का, जिनका अवक्षयण पंक्ति 3b में आता है?`,
      ],
    }),
  ),

  // Part B-TI already counts the contributions of Schedule VC, so they must not be entered as income from other sources
  // as well.
  [OtherSources.MoneyWithoutConsid, OtherIncome.OthAmount].flatMap((amount) =>
    fact(
      [amount, Contributions.OtherDonation],
      warn(amount, {
        when: all(greater(amount, 0), greater(PartB_TI2.VoluntaryContributions, 0)),
        brokenWhen: any(
          equal(amount, PartB_TI2.VoluntaryContributions),
          equal(amount, Contributions.TotalOtherThanCorpusFund),
        ),
        says: [
          `${rupees(amount)} of contributions in Schedule VC are income already. Are these others? If not, they belong only there.`,
          `अनुसूची वीसी के ${rupees(amount)} के अंशदान पहले से आय में हैं। क्या ये उनसे अलग हैं? यदि नहीं, तो ये केवल वहाँ आते हैं।`,
        ],
      }),
    ),
  ),

  passedThrough,
  inTheProfit,
  unlistedShares,
  dividendsOfBusiness,
  incomeForRate,
  tokensByPeriod,
);
