import { readFileSync } from 'node:fs';
import { computeFields } from '../engine/rules/computing';
import { createRuleSet } from '../engine/rules/rule-set';
import { row } from './scenario';

const RULES = 'dist/screens/assets/json/sol_pdms_data/itr7_pdm_info_3045751.json';

const sale = (number: number) =>
  row('Schedule112ADtls', {
    ShareOnOrBefore: number % 2 ? 'Y' : 'N',
    ISINCode: 'INE062A01020',
    ShareUnitName: 'State Bank of India',
    NumShares: number + 1,
    SalePricePerShare: 601.25,
    TotSaleValue_1: 100 * number,
    CostOfAcquisition: 90 * number,
    MarketValuePerShare: 313.8,
  });

/** Aim: 100 ms. */
export function salesOfShares() {
  const rules = createRuleSet(JSON.parse(readFileSync(RULES, 'utf8')));
  const answers = { itrType: 'itr7', Incomes_gains: true };
  const rows = Array.from({ length: 5000 }, (_, number) => sale(number));
  const times = Array.from({ length: 21 }, () => {
    const formData = { ...answers, Schedule112ADtls: rows };
    const start = performance.now();
    computeFields(rules, formData);
    return performance.now() - start;
  });
  return { name: 'a return with 5,000 sales of shares computed anew', times };
}
