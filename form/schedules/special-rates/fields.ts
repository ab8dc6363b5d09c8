/*
 * Declares the rows of Schedule SI, each with a code, rate, income and tax, and the two totals.
 * Both share the name SplCodeRateTax but not the place: the rows lie one level deeper than the
 * totals.
 */
import { amount, choice, entity, rate, table, text } from '../../define';
import { SPECIAL_RATES } from '../../options/special-rates';

const PLACE = 'ITRForm7.ScheduleSI';

export const SplCodeRateTax = table('SplCodeRateTax', `${PLACE}.SplCodeRateTax`, {
  SectionCode: choice('Income', 'आय', SPECIAL_RATES),
  SplRate: rate('Rate (%)', 'दर (%)'),
  /** The kind of surcharge, not its amount. */
  Surcharge: text('Surcharge', 'अधिभार', { json: false }),
  SplRateInc: amount('Amount', 'राशि', { sharesKey: true }),
  SplRateIncTax: amount('Tax', 'कर', { sharesKey: true }),
});

export const SplCodeRateTaxTotal = entity('SplCodeRateTax', PLACE, {
  SplRateInc: amount('Income at special rates', 'विशेष दरों पर आय'),
  SplRateIncTax: amount('Tax on it', 'उस पर कर'),
});
