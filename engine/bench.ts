/*
 * Times the rule engine on generated rules and a matching generated return. The rules form one
 * long chain of totals across the schedules, so a change early in the chain reaches far. The
 * exported functions return a name with a list of times in milliseconds, one per round, and leave
 * their evaluation to the caller. Rules and returns are prepared before the clock starts, so a
 * time covers little besides the engine's own work.
 */
import { checkReturn, returnJson } from './check/check-return';
import type { FormData } from './context';
import type { MappingTemplate } from './mapper/paths';
import { compileSchema } from './mapper/schema';
import type { Schema } from './mapper/schema-defaults';
import type { RuleMetadata, RuleRecord, ValidationRule } from './rule-data';
import { computeFields, recompute } from './rules/computing';
import { createRuleSet } from './rules/rule-set';
import { createRuleState, rulesOf } from './rules/state';

/**
 * Calls `run` synchronously and drops its result. A promise would not be awaited, so work finished
 * later would be missing from the time.
 */
function measure(name: string, rounds: number, run: (round: number) => void) {
  const times = Array.from({ length: rounds }, (_, round) => {
    const start = performance.now();
    run(round);
    return performance.now() - start;
  });
  return { name, times };
}

const SCHEDULES = 60;
const AMOUNTS = 22;
const TOTALS = 12;
const TABLE_ROWS = 10_000;
const COLUMNS = 10;

const range = (length: number) => Array.from({ length }, (_, i) => i);

/**
 * The condition holds for `itrType` 'itr7', which the sample returns set, so these rules are
 * really applied.
 */
const needed = (vtype: string, value1 = ''): ValidationRule => ({
  name: vtype,
  conditions: { field: 'itrType', operator: 'equal', type: 'string', value: 'itr7' },
  validations: [{ vtype, value1, value2: '', i18nkey: vtype, message: vtype }],
});

/**
 * `more` is spread last, so it can override the defaults, as `inTable` does with `isArray`.
 */
const field = (entityName: string, fieldName: string, more: Partial<RuleRecord>): RuleMetadata => ({
  [`${entityName}_${fieldName}`]: { type: 'integer', isArray: false, entityName, fieldName, ...more },
});

/**
 * The rules of one made-up schedule: typed amounts and a chain of totals. Each total depends on the one before it, the
 * first on the last total of the previous schedule.
 */
function schedule(number: number, seed: number): RuleMetadata {
  const name = `S${number}`;
  // Total 3 of S2 reads Amount3, Amount12 and Total2, with `seed` as its lower bound; Total0 of S2
  // adds S1.Total11 and S2.Amount0. The highest amount read is 11 + 9 = 20, so `AMOUNTS` must stay
  // at least `TOTALS` + 9.
  const formulaOf = (total: number) =>
    total === 0 && number > 0
      ? `@{S${number - 1}.Total${TOTALS - 1}} + @{${name}.Amount0}`
      : `Math.max(${seed}, @{${name}.Amount${total}} + @{${name}.Amount${total + 9}} - @{${name}.Total${total - 1}} / 2)`;
  // Only S0.Total0 has `number + i` equal to 0. No total comes before it, so it reads just Amount0
  // and starts the chain.
  return Object.assign(
    {},
    ...range(AMOUNTS).map((i) =>
      field(name, `Amount${i}`, { validationRules: [needed('regExp', '-?\\d{1,14}')] }),
    ),
    ...range(TOTALS).map((i) =>
      field(name, `Total${i}`, {
        computationInfo: { formula: number + i === 0 ? `@{${name}.Amount0}` : formulaOf(i) },
        validationRules: [needed('mandatory')],
      }),
    ),
  );
}

const inTable = { isArray: true, parent: ['Payment'] };

/**
 * Rules for 2,100 fields. Each seed gives different formulas, because equal ones would come from the cache of compiled
 * formulas.
 */
const metadataOf = (seed = 0): RuleMetadata =>
  Object.assign(
    { itrType: { type: 'string', isArray: false, entityName: '', fieldName: 'itrType' } },
    ...range(SCHEDULES).map((number) => schedule(number, -seed - 1)),
    ...range(COLUMNS).map((i) =>
      field('Payment', `C${i}`, {
        ...inTable,
        validationRules: [
          needed('mandatory'),
          needed('regExp', '\\d{1,14}'),
          ...(i === 0 ? [needed('noDuplicate')] : []),
        ],
      }),
    ),
    field('Payment', 'Net', { ...inTable, computationInfo: { formula: '@{Payment.C0} - @{Payment.C1}' } }),
    field('Payment', 'All', { computationInfo: { formula: "Arrays.sum('#@{Payment.Net}')" } }),
  );

function sampleReturn(metadata: RuleMetadata, rows = 0): FormData {
  const amounts = Object.keys(metadata).filter((key) => key.includes('_Amount'));
  // Mixes numbers with comma-grouped texts: row 3 gets C0 '3,100', C1 3, C2 '3,102' and C3 9. C0
  // differs from row to row, so the `noDuplicate` rule has no duplicate to find.
  const row = (number: number) =>
    Object.fromEntries(
      range(COLUMNS).map((i) => [`Payment_C${i}`, i % 2 ? number * i : `${number},${100 + i}`]),
    );
  return {
    itrType: 'itr7',
    ITR_Form_Ass_Year: 2024,
    ...Object.fromEntries(amounts.map((key, i) => [key, i % 3 ? i * 10 : `${i},500`])),
    Payment: range(rows).map((number) => row(number + 1)),
  };
}

export function opened() {
  // Does not use `measure`, because each round needs new rules, and building them must stay
  // outside the measured time.
  const times = range(25).map((round) => {
    const edition = metadataOf(round + 1);
    const start = performance.now();
    computeFields(createRuleSet(edition), { itrType: 'itr7' });
    return performance.now() - start;
  });
  return { name: 'a return with 2,100 fields opened', times };
}

/**
 * The result of `computeFields` is not used: the callers rely on the totals being written into
 * `fd` itself.
 */
function computedReturn() {
  const metadata = metadataOf();
  const rules = createRuleSet(metadata);
  const fd = sampleReturn(metadata);
  computeFields(rules, fd);
  return { rules, fd };
}

export function changed() {
  const { rules, fd } = computedReturn();
  return measure('one change with its dependents', 201, (round) => {
    // S30 lies halfway, so its 12 totals and those of the 29 later schedules depend on this
    // amount: 360 in all. `SCHEDULES` must be even, or the key names no field.
    const key = `S${SCHEDULES / 2}_Amount0`;
    recompute(rules, { ...fd, [key]: round }, [key]);
  });
}

export function computedAnew() {
  const { rules, fd } = computedReturn();
  // The copy keeps top-level values written in one round out of the next one.
  return measure('everything computed anew', 51, () => computeFields(rules, { ...fd }));
}

function wholeReturn() {
  const metadata = metadataOf();
  const state = createRuleState({ sources: { itr7_2024: { metadata } } });
  const columns = Object.keys(metadata).filter((key) => metadata[key].isArray);
  const amount = { type: 'integer' };
  const properties: Record<string, Schema> = {
    Payment: { type: 'array', items: { type: 'object', required: ['Payment_C0'] } },
  };
  // An array in a template text is joined with commas, so this gives
  // `Payment[Payment_C0,Payment_C1,…]`, with the columns in the same order on both sides.
  const template: MappingTemplate = {
    [`Payment[${columns}]`]: `R.Payment[${columns.map((name) => `${name}$$(integer||)$$`)}]`,
  };
  for (const key of Object.keys(metadata).filter((key) => /^S\d/.test(key))) {
    template[key] = `R.${key.replace('_', '.')}$$(integer||)$$`;
    const [name, member] = key.split('_');
    // Creates the schema object of a schedule at its first field; the later fields of that
    // schedule are added to it.
    properties[name] ??= { type: 'object', properties: {} };
    properties[name].properties![member] = amount;
  }
  const schemaValidator = compileSchema({
    type: 'object',
    properties: { R: { type: 'object', properties } },
  });
  const formData = sampleReturn(metadata, TABLE_ROWS);
  const rules = rulesOf(formData, state);
  computeFields(rules, formData);
  return { rules, formData, info: { template, schemaValidator, errorMsgs: {} } };
}

export function checked() {
  const { rules, formData, info } = wholeReturn();
  return measure('a whole return with 10,000 table rows checked', 9, () =>
    checkReturn(rules, formData, info),
  );
}

export function written() {
  const { rules, formData, info } = wholeReturn();
  // Includes turning the result into text, not only building the object.
  return measure('the JSON of a return with 10,000 table rows written', 9, () =>
    JSON.stringify(returnJson(rules, formData, info)),
  );
}
