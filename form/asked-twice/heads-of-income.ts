/** Income that stands under two heads, or in two items of one, is taxed twice. */
import {
  all,
  any,
  anyRow,
  equal,
  fact,
  greater,
  isEmpty,
  rules,
  rupees,
  sum,
  warn,
  type Field,
  type Text,
} from '../define';
import { mustApplyIncome } from '../schedules';
import { ScheduleAI, ScheduleAI_OthersIncDtls as OtherOfTrust } from '../schedules/aggregate-income/fields';
import { LandHeldBriefly, LandHeldLong } from '../schedules/capital-gains/land-fields';
import {
  SaleofAssetNA as SoldLong,
  SaleOnOtherAssets as SoldShort,
} from '../schedules/capital-gains/other-asset-fields';
import { Proviso112Applicabledtls as Listed } from '../schedules/capital-gains/security-fields';
import { Local as Contributions } from '../schedules/contributions/fields';
import { Houses } from '../schedules/house-property/fields';
import { Deductions, OtherSources } from '../schedules/other-sources/fields';
import { OthersIncDtlOS as OtherIncome } from '../schedules/other-sources/normal-rate-fields';
import { PassThroughFunds as Fund } from '../schedules/pass-through/fields';
import { Schedule112A, Schedule112ADtls as Share } from '../schedules/shares-and-units/fields';
import { ScheduleVDADtls as Token } from '../schedules/virtual-assets/fields';
import { PartB_TI2 } from '../total-income/taxed-fields';

/** What is entered again where all the rest of its kind stands. */
const countsTwice = (amount: Field, [english, hindi]: Text): Text => [
  `${rupees(amount)} stands in ${english} already and would be taxed twice: delete it here.`,
  `${rupees(amount)} ${hindi} में पहले से है और उस पर दो बार कर लगेगा: इसे यहाँ से हटाएँ।`,
];

/** Two things may be sold for the same price, but hardly if they also cost the same. */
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

/** Income that a fund passed through comes over from Schedule PTI. Own income is hardly ever the same to the rupee. */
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

  // Of a trust: tokens have a line of their own in Part B1.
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

  /** Rent. Machinery may bring as much as a house: then its depreciation is known, or 0. */
  fact(
    [OtherSources.RentFromMachPlantBldgs, Houses.AnnualLetableValue],
    warn(OtherSources.RentFromMachPlantBldgs, {
      when: all(greater(OtherSources.RentFromMachPlantBldgs, 0), isEmpty(Deductions.Depreciation)),
      brokenWhen: any(
        equal(OtherSources.RentFromMachPlantBldgs, sum(Houses.AnnualLetableValue)),
        anyRow(Houses, equal(Houses.AnnualLetableValue, OtherSources.RentFromMachPlantBldgs)),
      ),
      says: [
        `Schedule HP has ${rupees(OtherSources.RentFromMachPlantBldgs)} of rent, too. If it is the same rent, delete it in one of the two. If not, enter the depreciation of what is let here in line 3b, or 0.`,
        `अनुसूची एचपी में भी ${rupees(OtherSources.RentFromMachPlantBldgs)} का किराया है। यदि वही किराया है, तो उसे एक जगह से हटाएँ। यदि नहीं, तो यहाँ किराए पर दी गई आस्तियों का अवक्षयण पंक्ति 3b में भरें, या 0।`,
      ],
    }),
  ),

  /** Contributions, where Part B-TI counts them: never income from other sources, too. */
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
          'This is the amount of the contributions in Schedule VC, which are income already. Check that they are not entered here again.',
          'यह अनुसूची वीसी के अंशदानों की राशि है, जो पहले से आय में हैं। जाँचें कि वे यहाँ दोबारा तो नहीं भरे गए।',
        ],
      }),
    ),
  ),

  passedThrough,
);
