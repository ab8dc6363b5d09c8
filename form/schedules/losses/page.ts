/*
 * Computes, checks and shows how losses of the year are set off against its other incomes. The
 * rules take the results of the heads, split them into losses (line i) and incomes (column 1),
 * share the losses out over columns 2 to 4 and leave the rest of each income in column 5. If the
 * user distributes the losses, those columns are typed instead, and the checks compare them with
 * the losses and the incomes. The list of incomes drives the rules, the checks and the grid alike,
 * so a new line belongs there.
 */
import { limits, rates } from '../../../law/year';
import {
  infoOf,
  all,
  any,
  atMost,
  checks,
  compute,
  en,
  equal,
  fails,
  formula,
  greater,
  grid,
  hi,
  houseLossForOtherHeads,
  ifElse,
  isYes,
  line,
  minus,
  not,
  notBelowZero,
  page,
  rules,
  rupees,
  section,
  setOffBetweenHeads,
  total,
  warn,
  warns,
  type CheckOf,
  type Entity,
  type Field,
  type Formula,
} from '../../define';
import { Applies } from '../../ticks';
import { isExemptUs13A, isTaxedBySlabs } from '../../whole-return';
import { OrdinaryBusiness } from '../business/fields';
import { SpeculativeBusiness, SpecifiedBusiness } from '../business/speculative-specified-fields';
import {
  InLtcg10Per,
  InLtcg20Per,
  InLtcgDTAARate,
  InStcg15Per,
  InStcg30Per,
  InStcgAppRate,
  InStcgDTAARate,
} from '../capital-gains/set-off-fields';
import { ScheduleCG } from '../capital-gains/deduction-fields';
import { ScheduleHP } from '../house-property/fields';
import { IncFromOwnHorse, OtherSources } from '../other-sources/fields';
import { PartB_TI2 } from '../../total-income/taxed-fields';
import {
  BusProfExclSpecProf,
  HP,
  LossRemAftSetOff as Remaining,
  LTCG10Per,
  LTCG20Per,
  LTCGDTAARate,
  OthSrcExclRaceHorseLottery,
  ProfitFrmRaceHorse,
  ScheduleCYLA,
  SpecifiedBusIncome,
  SpeculationIncome,
  STCG15Per,
  STCG30Per,
  STCGAppRate,
  STCGDTAARate,
  TotalCurYr as Losses,
  TotalLossSetOff as SetOff,
} from './fields';

/** The incomes against which losses are set off, with their line numbers in the schedule. */
const incomes = [
  ['ii', HP],
  ['iii', BusProfExclSpecProf],
  ['iv', SpeculationIncome],
  ['v', SpecifiedBusIncome],
  ['vi', STCG15Per],
  ['vii', STCG30Per],
  ['viii', STCGAppRate],
  ['ix', STCGDTAARate],
  ['x', LTCG10Per],
  ['xi', LTCG20Per],
  ['xii', LTCGDTAARate],
  ['xiii', OthSrcExclRaceHorseLottery],
  ['xiv', ProfitFrmRaceHorse],
] as const;

/** Columns 2 to 4: the losses that are set off against an income. */
const setOffIn = (income: Entity) => infoOf(income).fields.slice(1, -1);

/**
 * True once the user takes over the distribution. It opens columns 2 to 4 for typing, turns off
 * the advice in dearSetOff and turns on the warning about losses left over.
 */
const distributes = equal(ScheduleCYLA.CYLAEditFlag, 'Y');
/**
 * Turns a negative result into a positive loss and a profit into 0: -300 gives 300, and 500 gives
 * 0.
 */
const lossOf = (amount: Field) => notBelowZero(formula`0 - ${amount}`);
/**
 * Returns 0 if section 13A exempts the income: exempt income does not use up losses, and a loss from an exempt source
 * is not set off.
 */
const unlessExempt = (loss: Formula) => ifElse(isExemptUs13A, 0, loss);

// Section 70: a loss from ordinary business is first set off against the profit from speculation, then against that
// from specified business. Losses of those two are set off only against profits of the same kind (sections 73 and 73A),
// so they have no line here.
const { NetIncome: business } = OrdinaryBusiness;
/**
 * May be negative. A speculative loss counts as 0 below, so it neither raises the business loss
 * nor appears as income.
 */
const { AdjustedPLFrmSpecuBus: speculation } = SpeculativeBusiness;
/**
 * Used after speculation: it absorbs only what the speculative profit has left of the business
 * loss.
 */
const { NetIncome: specified } = SpecifiedBusiness;
/**
 * With a business loss of 400 and a speculative profit of 300, 100 is left. A specified profit of
 * 500 absorbs it, so line v shows 400, line iv shows 0 and no business loss reaches line i.
 */
const lossAfterSpeculation = notBelowZero(formula`${lossOf(business)} - ${notBelowZero(speculation)}`);

/**
 * Takes the losses by column and the incomes by entity name. The rules below ask for a share with
 * the same two names, so the keys of both records must match them.
 */
const share = setOffBetweenHeads(
  {
    HPlossCurYrSetoff: Losses.HPlossCurYrSetoff,
    BusLossSetoff: Losses.BusLossSetoff,
    OthSrcLossNoRaceHorseSetoff: Losses.OthSrcLossNoRaceHorseSetoff,
  },
  Object.fromEntries(incomes.map(([, income]) => [infoOf(income).name, income.IncOfCurYrUnderThatHead])),
);

/**
 * Fills line i, then column 1, then the set-off and column 5 of each income. A result of a head
 * goes to one side only: -300 from house property is a loss of 300 and an income of 0. The gains
 * arrive after their own set-off in Schedule CG and are copied as they are. Column 5 is column 1
 * less the set-off: 1,000 with 200 and 300 set off leaves 500. It has no floor at 0, so typing too
 * much makes the formula negative, which the checks per line report.
 */
export const lossRules = rules(
  compute(Losses.HPlossCurYrSetoff, unlessExempt(lossOf(ScheduleHP.IncChargeableFrmHP))),
  compute(
    Losses.BusLossSetoff,
    unlessExempt(notBelowZero(formula`${lossAfterSpeculation} - ${notBelowZero(specified)}`)),
  ),
  compute(Losses.OthSrcLossNoRaceHorseSetoff, unlessExempt(lossOf(OtherSources.BalanceNoRaceHorse))),

  compute(HP.IncOfCurYrUnderThatHead, notBelowZero(ScheduleHP.IncChargeableFrmHP)),
  compute(BusProfExclSpecProf.IncOfCurYrUnderThatHead, notBelowZero(business)),
  compute(
    SpeculationIncome.IncOfCurYrUnderThatHead,
    notBelowZero(formula`${speculation} - ${lossOf(business)}`),
  ),
  compute(
    SpecifiedBusIncome.IncOfCurYrUnderThatHead,
    notBelowZero(formula`${specified} - ${lossAfterSpeculation}`),
  ),
  compute(STCG15Per.IncOfCurYrUnderThatHead, formula`${InStcg15Per.IncomeAfterSetOff}`),
  compute(STCG30Per.IncOfCurYrUnderThatHead, formula`${InStcg30Per.IncomeAfterSetOff}`),
  compute(STCGAppRate.IncOfCurYrUnderThatHead, formula`${InStcgAppRate.IncomeAfterSetOff}`),
  compute(STCGDTAARate.IncOfCurYrUnderThatHead, formula`${InStcgDTAARate.IncomeAfterSetOff}`),
  compute(LTCG10Per.IncOfCurYrUnderThatHead, formula`${InLtcg10Per.IncomeAfterSetOff}`),
  compute(LTCG20Per.IncOfCurYrUnderThatHead, formula`${InLtcg20Per.IncomeAfterSetOff}`),
  compute(LTCGDTAARate.IncOfCurYrUnderThatHead, formula`${InLtcgDTAARate.IncomeAfterSetOff}`),
  compute(OthSrcExclRaceHorseLottery.IncOfCurYrUnderThatHead, notBelowZero(OtherSources.BalanceNoRaceHorse)),
  compute(ProfitFrmRaceHorse.IncOfCurYrUnderThatHead, notBelowZero(IncFromOwnHorse.BalanceOwnRaceHorse)),

  incomes.flatMap(([, income]) => [
    ...setOffIn(income).map((cell) =>
      compute(cell, share(cell.name, infoOf(income).name), {
        // Race horses and other sources are one head, so the set-off between them is fixed by section 70, and the user
        // can't change it.
        ...(cell !== ProfitFrmRaceHorse.OthSrcLossNoRaceHorseSetoff && {
          typedUnless: not(distributes),
          keepsLastValue: true,
        }),
      }),
    ),
    compute(
      income.IncOfCurYrAfterSetOff,
      formula`${income.IncOfCurYrUnderThatHead} - (${total(...setOffIn(income))})`,
    ),
  ]),
);

/**
 * What columns 2 to 4 take from these seven lines. dearSetOff adds it back to the aggregate
 * income, to see whether that income would stay within the lowest slabs even without the set-off.
 */
const setOffAtNormalRates = total(
  ...[
    HP,
    BusProfExclSpecProf,
    SpeculationIncome,
    SpecifiedBusIncome,
    STCGAppRate,
    OthSrcExclRaceHorseLottery,
    ProfitFrmRaceHorse,
  ].flatMap(setOffIn),
);
/**
 * The gains that the advice below compares with the exempt amount. Short-term gains at applicable
 * rates count among the incomes at normal rates above, and gains at treaty rates are in neither
 * list.
 */
const gains = [STCG15Per, STCG30Per, LTCG10Per, LTCG20Per];

/**
 * Warns if losses are set off against income in the lowest slabs, although gains are taxed higher. Gains up to the
 * exempt amount of section 112A are ignored.
 */
export const dearSetOff = rules(
  warn(ScheduleCYLA.CYLAEditFlag, {
    when: all(isYes(Applies.taxedIncome), isTaxedBySlabs, not(distributes)),
    brokenWhen: all(
      greater(setOffAtNormalRates, 0),
      greater(total(...gains.map((gain) => gain.IncOfCurYrAfterSetOff)), limits.exemptGains112A),
      atMost(total(PartB_TI2.AggregateIncome, setOffAtNormalRates), rates.slabs[1].above),
    ),
    says: [
      `Losses are set off against income that bears little or no tax, while gains of ${rupees(ScheduleCG.GainsAfterSetOff)} are taxed. To save tax, choose Yes here and set them off against the gains. Do you want to leave it, and pay more?`,
      `हानियाँ ऐसी आय से मुजरा हुई हैं जिस पर कर बहुत कम है या नहीं है, जबकि ${rupees(ScheduleCG.GainsAfterSetOff)} के अभिलाभों पर कर लगता है। कर बचाने के लिए यहाँ "हाँ" चुनें और उन्हें अभिलाभों से मुजरा करें। क्या आप इसे ऐसे ही छोड़कर अधिक कर देना चाहते हैं?`,
    ],
  }),
);

/** A check for each line, which reports that more loss is set off than there is income. */
const exceeded = Object.fromEntries(
  incomes
    .map(([number, income]): [string, CheckOf] => {
      // The label of column 1 is the name of the income, in both languages.
      const [english, hindi] = income.IncOfCurYrUnderThatHead.label;
      // Setting off exactly the income passes: 500 against 500 is fine, 501 fails. The message
      // points to the set-off cells, since column 1 comes from other schedules. The sort below
      // ignores case, so SpecifiedBusIncome comes before STCG15Per; by plain character codes it
      // would come after.
      return [
        `${infoOf(income).name}_Temp_CYLAsetoff`,
        fails(
          greater(total(...setOffIn(income)), income.IncOfCurYrUnderThatHead),
          [
            `${english}: more loss is set off than there is income. Reduce the amounts in line ${number}.`,
            `${hindi}: आय से अधिक हानि मुजरा की गई है। पंक्ति ${number} की राशियाँ घटाएँ।`,
          ],
          { at: setOffIn(income) },
        ),
      ];
    })
    .sort(([one], [other]) => (one.toLowerCase() < other.toLowerCase() ? -1 : 1)),
);

/**
 * The losses that may be used, in the order of columns 2 to 4. The loss from house property passes
 * through houseLossForOtherHeads, because only a limited part of it may go against other heads.
 */
const open = [
  houseLossForOtherHeads(Losses.HPlossCurYrSetoff),
  Losses.BusLossSetoff,
  Losses.OthSrcLossNoRaceHorseSetoff,
];
/**
 * Must keep the order of the list above, since the check of the maximum compares the two by index.
 */
const used = [SetOff.HPlossCurYrSetoff, SetOff.BusLossSetoff, SetOff.OthSrcLossNoRaceHorseSetoff];

/**
 * The three amounts left over, in column order, as one piece of text for the warning below.
 */
const remaining = [
  Remaining.HPlossCurYrSetoff,
  Remaining.BusLossSetoff,
  Remaining.OthSrcLossNoRaceHorseSetoff,
]
  .map(rupees)
  .join(', ');

/**
 * The first check speaks only if the user distributes, income is left and the losses are not used
 * up: 500 open, 300 used and 100 of income left gives a warning. The second compares column by
 * column, so room in one column can't hide an excess in another: with 100 and 50 open, using 120
 * and 10 fails, though the sum would fit.
 */
export const setOffChecks = checks({
  TotalLossSetOff_Temp_AllIncOfCurYrAfterSetOff: warns(
    all(
      distributes,
      greater(total(...incomes.map(([, income]) => income.IncOfCurYrAfterSetOff)), 0),
      greater(total(...open), total(...used)),
    ),
    [
      `Of the losses in columns 2 to 4, ${remaining} remain, though there is income left. Raise these columns until the losses or the income are used up, column 2 to ${en(limits.housePropertyLoss)} in all.`,
      `स्तंभ 2 से 4 की हानियों में से ${remaining} शेष हैं, जबकि आय भी शेष है। इन स्तंभों की राशियाँ बढ़ाएँ, जब तक हानि या आय समाप्त न हो जाए, स्तंभ 2 में कुल मिलाकर अधिकतम ${hi(limits.housePropertyLoss)} तक।`,
    ],
  ),
  TotalLossSetOff_Temp_Max_setoff: fails(any(...used.map((loss, i) => greater(loss, formula`${open[i]}`))), [
    `More is set off than the loss in line i, or more than ${en(limits.housePropertyLoss)} of the loss from house property. Reduce the amounts in that column.`,
    `पंक्ति i की हानि से अधिक, या गृह संपत्ति की हानि में से ${hi(limits.housePropertyLoss)} से अधिक राशि मुजरा की गई है। उस स्तंभ की राशियाँ घटाएँ।`,
  ]),
  ...exceeded,
});

/**
 * The nesting of the lines holds the arithmetic that lossRules leaves out: line xvi is line i
 * minus line xv, and line xv covers the incomes from ii to xiv.
 */
export default page('one_page_modules_itr7/Schedule_CYLA_itr7', {
  title: ['Set off of losses', 'हानियों का मुजरा'],
  help: [
    "Losses of the year go against its other income. Form ITR-7 has no place for losses of earlier years; only their unabsorbed depreciation counts, with this year's in Schedule BP. All figures come from the schedules of the heads.",
    'वर्ष की हानियाँ उसकी अन्य आय में से घटती हैं। प्रपत्र आईटीआर-7 में पिछले वर्षों की हानियों के लिए कोई स्थान नहीं है; केवल उनका अनामेलित अवक्षयण इस वर्ष के अवक्षयण के साथ अनुसूची बीपी में गिना जाता है। सभी राशियाँ शीर्षों की अनुसूचियों से आती हैं।',
  ],
  review: 'preview_screens_3_itr7/preview_schedule_cyla_itr7',
  body: [
    section(
      'Losses against income',
      'आय के विरुद्ध हानियाँ',
      grid(
        {
          columns: {
            IncOfCurYrUnderThatHead: ['1 Income of the year', '1 वर्ष की आय'],
            HPlossCurYrSetoff: ['2 Loss from house property', '2 गृह संपत्ति से हानि'],
            BusLossSetoff: ['3 Loss from business', '3 कारबार से हानि'],
            OthSrcLossNoRaceHorseSetoff: ['4 Loss from other sources', '4 अन्य स्रोतों से हानि'],
            IncOfCurYrAfterSetOff: ['5 Income left', '5 शेष आय'],
          },
        },
        line(
          'xvi',
          Remaining,
          line('i', Losses),
          minus('xv', SetOff, ...incomes.map(([number, income]) => line<Entity>(number, income))),
        ),
      ),
    ),
    ScheduleCYLA,
    setOffChecks,
  ],
});
