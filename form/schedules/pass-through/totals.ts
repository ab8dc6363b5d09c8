/*
 * Adds up the rows of the funds by kind of income and decides where each sum goes. headRules
 * writes it either to the field of its head or, when mustApplyIncome holds, into the single
 * toScheduleAI amount. passedTo then reads the results to tell which head schedules are needed,
 * and tickRules complains where such a schedule is not ticked. fundTotals is separate and only
 * feeds the figures quoted in the warnings.
 */
import {
  all,
  amount,
  any,
  check,
  compute,
  entity,
  formula,
  greater,
  ifElse,
  isYes,
  not,
  notEqual,
  rules,
  sum,
  total,
  type Field,
  type Formula,
} from '../../define';
import { isExempt, type Head } from '../../exempt-heads';
import { Incomes, mustApplyIncome } from '../../ticks';
import { PassThroughFunds } from './fields';

/**
 * Amounts that other schedules copy from this one, less the losses of the funds. Each amount is copied to one schedule
 * only.
 */
export const PassedThrough = entity('PassedThrough', false, {
  house: amount('House property', 'गृह संपत्ति'),
  shortTermUnder111A: amount('Short-term gains under section 111A', 'धारा 111क के अधीन अल्पकालिक अभिलाभ'),
  otherShortTerm: amount('Other short-term gains', 'अन्य अल्पकालिक अभिलाभ'),
  longTermUnder112A: amount('Long-term gains under section 112A', 'धारा 112क के अधीन दीर्घकालिक अभिलाभ'),
  otherLongTerm: amount('Other long-term gains', 'अन्य दीर्घकालिक अभिलाभ'),
  dividends: amount('Dividends', 'लाभांश'),
  otherSources: amount('Other income from other sources', 'अन्य स्रोतों से अन्य आय'),
  /** Only for a trust or institution, because its Schedule AI has one line for the income of all heads. */
  toScheduleAI: amount('Pass-through income', 'पास-थ्रू आय'),
});

/**
 * Subtracts the loss within each row before adding up, so a fund's loss also reduces the income of
 * the others. The result can be negative: 100 of income with 150 of loss gives -50. The parameter
 * borrows the type of the house property group, but any group with these two fields fits.
 */
const net = ({ CurrYrAmountOfInc, ShareOfCurrYrLoss }: typeof PassThroughFunds.HousepropertyPTI) =>
  sum(formula`${CurrYrAmountOfInc} - ${ShareOfCurrYrLoss}`);

/**
 * Every key must also be a field of PassedThrough, because headRules looks it up by the same name.
 * The two kinds from other sources have no loss to deduct. With satisfies the exact keys stay
 * known to the compiler, which keyof needs below.
 */
const kinds = {
  house: net(PassThroughFunds.HousepropertyPTI),
  shortTermUnder111A: net(PassThroughFunds.ShortTermCG111A),
  otherShortTerm: net(PassThroughFunds.ShortTermCGOth),
  longTermUnder112A: net(PassThroughFunds.LongTermCG112A),
  otherLongTerm: net(PassThroughFunds.LongTermCGOth),
  dividends: sum(PassThroughFunds.IncOthSrcDiv115O.CurrYrAmountOfInc),
  otherSources: sum(PassThroughFunds.IncOthSrcOth.CurrYrAmountOfInc),
} satisfies Record<string, Formula>;

/**
 * One side is always 0, so no income is counted twice. Take house income of 1,000 with a loss of
 * 200, and dividends of 50. Normally house gets 800, dividends 50 and toScheduleAI 0; under
 * mustApplyIncome the heads get 0 and toScheduleAI 850.
 */
export const headRules = rules(
  (Object.keys(kinds) as (keyof typeof kinds)[]).map((kind) =>
    compute(PassedThrough[kind], ifElse(mustApplyIncome, 0, kinds[kind])),
  ),
  compute(PassedThrough.toScheduleAI, ifElse(mustApplyIncome, total(...Object.values(kinds)), 0)),
);

const { HousepropertyPTI: House, NewIncClaimedToBeExemptPTI: Exempt } = PassThroughFunds;
/**
 * Used as a row filter inside sum, so it compares the TDS and income of one fund at a time. Equal
 * amounts do not count.
 */
const isTdsAboveRent = greater(House.TDSAmount, House.CurrYrAmountOfInc);

/** Sums that are named in the warnings above the list of trusts and funds. */
export const OfAllFunds = entity('OfAllFunds', false, {
  tdsAboveRent: amount('TDS that exceeds the income from house property', 'गृह संपत्ति की आय से अधिक टीडीएस'),
  rentBelowTds: amount('Income from house property below its TDS', 'अपने टीडीएस से कम गृह संपत्ति की आय'),
  exempt: amount('Income claimed to be exempt', 'छूट प्राप्त बताई गई आय'),
});

/**
 * Both house sums take the whole amounts of the selected rows, not the excess. With TDS 500 on
 * income 300 in one fund and TDS 10 on 100 in another, they are 500 and 300. The second fund is
 * left out, so it cannot hide the first.
 */
export const fundTotals = rules(
  compute(OfAllFunds.tdsAboveRent, sum(House.TDSAmount, isTdsAboveRent)),
  compute(OfAllFunds.rentBelowTds, sum(House.CurrYrAmountOfInc, isTdsAboveRent)),
  compute(OfAllFunds.exempt, sum(Exempt.CurrYrAmountOfInc)),
);

/**
 * Tests each kind separately and against 0, so a net loss also needs the schedule, and a gain of
 * 100 beside a loss of 100 does not cancel out. An exempt head never needs it.
 */
const has = (head: Head, ...kinds: Field[]) =>
  all(not(isExempt(head)), any(...kinds.map((kind) => notEqual(kind, 0))));

/** For each head: whether pass-through income requires its schedule. */
export const passedTo = {
  house: has('house', PassedThrough.house),
  gains: has(
    'gains',
    PassedThrough.shortTermUnder111A,
    PassedThrough.otherShortTerm,
    PassedThrough.longTermUnder112A,
    PassedThrough.otherLongTerm,
  ),
  other: has('other', PassedThrough.dividends, PassedThrough.otherSources),
};

/**
 * Under mustApplyIncome the amounts by head are 0, so no tick is demanded here. The heads must be
 * keys of both passedTo and Incomes.
 */
export const tickRules = rules(
  (['house', 'gains', 'other'] as const).map((head) =>
    check(Incomes[head], {
      brokenWhen: all(passedTo[head], not(isYes(Incomes[head]))),
      says: [
        'Schedule PTI has such income, so tick this schedule, too. If it is exempt, and not a political party’s, choose “Income claimed to be exempt” there instead.',
        'अनुसूची पीटीआई में ऐसी आय है, इसलिए इस अनुसूची पर भी निशान लगाएँ। यदि वह छूट प्राप्त है और राजनीतिक दल की नहीं है, तो इसके बजाय वहाँ "छूट प्राप्त बताई गई आय" चुनें।',
      ],
    }),
  ),
);
