/** Part E: the set-off of the losses of each rate against the gains of the others. */
import { gainRates } from '../../../law/year';
import { amount, entity, type Specs } from '../../define';

/**
 * `gains` and `losses` append the entity's name to this path, as in
 * `ITRForm7.ScheduleCG.SetOff.InStcg15Per`.
 */
const PLACE = 'ITRForm7.ScheduleCG.SetOff';

/**
 * Each rate has its own small object so that the entities below can spread just the losses they
 * accept. The inner keys become field names, and shared.ts looks up its columns by them, so a
 * renamed key must be changed there too. The percentages in the labels follow `gainRates`, but the
 * keys do not.
 */
const loss = {
  short15: {
    StclSetoff15Per: amount(`Short-term loss at ${gainRates.short}%`, `अल्पकालिक हानि, ${gainRates.short} %`),
  },
  short30: {
    StclSetoff30Per: amount(
      `Short-term loss at ${gainRates.ofInvestors}%`,
      `अल्पकालिक हानि, ${gainRates.ofInvestors} %`,
    ),
  },
  shortNormal: {
    StclSetoffAppRate: amount('Short-term loss at normal rates', 'अल्पकालिक हानि, सामान्य दरें'),
  },
  shortTreaty: { StclSetoffDTAARate: amount('Short-term loss at treaty rates', 'अल्पकालिक हानि, संधि की दरें') },
  long10: {
    LtclSetOff10Per: amount(`Long-term loss at ${gainRates.long}%`, `दीर्घकालिक हानि, ${gainRates.long} %`),
  },
  long20: {
    LtclSetOff20Per: amount(
      `Long-term loss at ${gainRates.indexed}%`,
      `दीर्घकालिक हानि, ${gainRates.indexed} %`,
    ),
  },
  longTreaty: { LtclSetOffDTAARate: amount('Long-term loss at treaty rates', 'दीर्घकालिक हानि, संधि की दरें') },
};
/**
 * Long-term gains accept this whole group, whereas a short-term gain leaves out the loss of its
 * own rate.
 */
const shortTerm = { ...loss.short15, ...loss.short30, ...loss.shortNormal, ...loss.shortTreaty };
const longTerm = { ...loss.long10, ...loss.long20, ...loss.longTreaty };

/** Returns the fields for the gains of one rate, with the losses that are set off against them. */
const gains = <S extends Specs>(name: string, losses: S) =>
  entity(name, `${PLACE}.${name}`, {
    /** Negative for a loss. */
    NetOfYear: amount('Gains less losses', 'अभिलाभ में से हानियाँ घटाकर'),
    CurrYearIncome: amount('Gain', 'अभिलाभ'),
    ...losses,
    IncomeAfterSetOff: amount('Left', 'शेष'),
  });

/**
 * The loss at this entity's own rate is missing because `NetOfYear` has already netted it.
 * Long-term losses are missing from the four short-term entities because they can't be set off
 * against short-term gains.
 */
export const InStcg15Per = gains('InStcg15Per', {
  ...loss.short30,
  ...loss.shortNormal,
  ...loss.shortTreaty,
});
export const InStcg30Per = gains('InStcg30Per', {
  ...loss.short15,
  ...loss.shortNormal,
  ...loss.shortTreaty,
});
export const InStcgAppRate = gains('InStcgAppRate', {
  ...loss.short15,
  ...loss.short30,
  ...loss.shortTreaty,
});
export const InStcgDTAARate = gains('InStcgDTAARate', {
  ...loss.short15,
  ...loss.short30,
  ...loss.shortNormal,
});
/**
 * Long-term gains can absorb losses of either term, so there are six loss fields here: four
 * short-term ones and the two long-term ones of other rates.
 */
export const InLtcg10Per = gains('InLtcg10Per', { ...shortTerm, ...loss.long20, ...loss.longTreaty });
export const InLtcg20Per = gains('InLtcg20Per', { ...shortTerm, ...loss.long10, ...loss.longTreaty });
export const InLtcgDTAARate = gains('InLtcgDTAARate', { ...shortTerm, ...loss.long10, ...loss.long20 });

/**
 * Holds all seven losses but no gain fields, since these entities serve as total rows of the
 * set-off.
 */
const losses = (name: string) => entity(name, `${PLACE}.${name}`, { ...shortTerm, ...longTerm });

export const InLossSetOff = losses('InLossSetOff');
export const CGTotalLossSetOff = losses('CGTotalLossSetOff');
/**
 * What is left of `InLossSetOff` after `CGTotalLossSetOff`: of a loss of 500 with 300 set off, 200
 * remains.
 */
export const CGLossRemAftSetOff = losses('CGLossRemAftSetOff');
