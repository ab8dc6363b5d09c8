import { amount, compute, entity, formula, ifElse, rules, sum, total, type Formula } from '../../define';
import { mustApplyIncome } from '../../schedules';
import { Sec23FBB as Fund } from './pti';

/** What other schedules take from this one, less the losses that a fund shares. Each amount stands in one place only. */
export const PassedThrough = entity('PassedThrough', false, {
  house: amount('House property', 'गृह संपत्ति'),
  shortTermUnder111A: amount('Short-term gains under section 111A', 'धारा 111क के अधीन अल्पकालिक अभिलाभ'),
  otherShortTerm: amount('Other short-term gains', 'अन्य अल्पकालिक अभिलाभ'),
  longTermUnder112A: amount('Long-term gains under section 112A', 'धारा 112क के अधीन दीर्घकालिक अभिलाभ'),
  otherLongTerm: amount('Other long-term gains', 'अन्य दीर्घकालिक अभिलाभ'),
  dividends: amount('Dividends', 'लाभांश'),
  otherSources: amount('Other income from other sources', 'अन्य स्रोतों से अन्य आय'),
  /** Of a trust or institution, whose income of all heads is one. */
  toScheduleAI: amount('Pass-through income', 'पास-थ्रू आय'),
});

const net = ({ CurrYrAmountOfInc, ShareOfCurrYrLoss }: typeof Fund.HousepropertyPTI) =>
  sum(formula`${CurrYrAmountOfInc} - ${ShareOfCurrYrLoss}`);

const kinds = {
  house: net(Fund.HousepropertyPTI),
  shortTermUnder111A: net(Fund.ShortTermCG111A),
  otherShortTerm: net(Fund.ShortTermCGOth),
  longTermUnder112A: net(Fund.LongTermCG112A),
  otherLongTerm: net(Fund.LongTermCGOth),
  dividends: sum(Fund.IncOthSrcDiv115O.CurrYrAmountOfInc),
  otherSources: sum(Fund.IncOthSrcOth.CurrYrAmountOfInc),
} satisfies Record<string, Formula>;

export const headRules = rules(
  (Object.keys(kinds) as (keyof typeof kinds)[]).map((kind) =>
    compute(PassedThrough[kind], ifElse(mustApplyIncome, 0, kinds[kind])),
  ),
  compute(PassedThrough.toScheduleAI, ifElse(mustApplyIncome, total(...Object.values(kinds)), 0)),
);
