import { expect, test, vi } from 'vitest';
import { createTaxHelpers } from '../engine/helpers';
import { judge } from '../engine/rules/judge';
import { VFCompute } from '../engine/rules/vf-compute';
import { returnOf } from '../engine/test-return';
import { about } from '../form/define';
import { specialRateChecks } from '../form/fy_ITR7/one_page_modules1_itr7/si-checks';
import { SPECIAL_RATES } from '../form/options/special-rates';
import { prepare, stateOn } from './prepare';
import { row } from './scenario';
import club from './surveyors-club';

vi.spyOn(console, 'log').mockImplementation(() => {});
const state = stateOn(club.today);
const { formData } = prepare(club.answers, state);
const rules = new VFCompute(formData, true, true, state).loadedRules('itr7');
const { specialRate } = createTaxHelpers(returnOf({}));

/** What the schedule finds wrong with one more row, which nothing else in the return knows of. */
const foundWith = (code: string, taxed = true) => {
  const rate = specialRate(code) ?? 7.5;
  const columns = {
    SectionCode: code,
    SplRate: rate,
    SplRateInc: 700000,
    SplRateIncTax: taxed ? 7000 * rate : 1,
  };
  const rows = [...(formData.SplCodeRateTax as object[]), row('SplCodeRateTax', columns)];
  const keys = about(specialRateChecks).fields.map(({ key }) => key);
  return keys.filter((key) => judge(rules, key, null, { ...formData, SplCodeRateTax: rows }).error);
};

test.each(SPECIAL_RATES.options.map(([code]) => code))('a wrong tax on %s is found', (code) =>
  expect(foundWith(code, false).join()).toMatch(/IncChrSplRate|Percent|FA/),
);

test.each([
  ['PTI_5AD1iDiv', ['SplCodeRateTax_Temp_PTI_5AD1i']],
  ['5A1aiiaaP', ['SplRateInc_Temp_IncChrSplRate_5A1aiiaaP']],
  ['5BBH_CG', ['SplCodeRateTax_Temp_5BBH_CG']],
  ['21ciii', ['SplCodeRateTax_Temp_LTCG10_Result1', 'SplCodeRateTax_Temp_LTCG10_Result3']],
  ['5ADii', ['SplCodeRateTax_Temp_STCG30_Result1', 'Temp_CG_Temp_A5e']],
])('an income under %s that is entered nowhere else is found', (code, found) =>
  expect(foundWith(code)).toEqual(found),
);
