/*
 * Searches at random for returns that make each check speak, and fails with the keys of those that
 * stayed silent. Filing situations are computed once, so that the ticks in them agree with the
 * section claimed. For each check, the fields and tables that its conditions read are then filled
 * with drawn values, laid under one of these situations and judged, until a message appears or the
 * tries run out.
 */
import { expect, test, vi } from 'vitest';
import { judgeFields } from '../engine/check/judge-return';
import { computeFields } from '../engine/rules/computing';
import { getEnvolvedField } from '../engine/rules/dependencies';
import { schedulesOf } from '../engine/rules/schedules';
import { VFCompute } from '../engine/rules/vf-compute';
import { about, type Entity, type Field } from '../form/define';
import { FilingStatus } from '../form/fy_ITR7/general1_itr7/fields';
import { Applies } from '../form/schedules';
import { gather } from '../tools/generate/form';
import { files, modules, stateOn } from './prepare';
import type { Answers } from './scenario';

const TRIES = 20_000;

let seed = 1;
/**
 * The seed stays between 1 and 2147483646, so the result is above 0 and below 1, and oneOf never
 * reaches past the end of its list. The products stay below 2^53 and are therefore exact. The
 * first draw after seed 1 is 48271 / 2147483647, about 0.00002.
 */
const random = () => (seed = (seed * 48271) % 2147483647) / 2147483647;
const oneOf = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];

const amounts = [-70, 0, 1, 5000, 400000, 90000000];
const values: Partial<Record<Field['kind'], unknown[]>> = {
  amount: amounts,
  count: amounts,
  // Some hold a figure that others compare.
  check: amounts,
  rate: [1, 5, 10, 15, 20, 30, 60, 100],
  tick: [true, false],
  yesNo: ['Y', 'N'],
  date: ['2001-04-01', '2019-07-01', '2022-03-31', '2023-06-20', '2023-12-20', '2024-07-05', '2024-12-31'],
};

/** How much of a return is left empty. */
let gaps = 0;

function answerTo({ kind, options }: Field): unknown {
  if (random() < gaps) return null;
  const codes = options?.options.map(([code]) => code);
  // The same code in two rows is rare in a long list.
  if (codes) return oneOf(random() < 0.3 ? codes.slice(0, 2) : codes);
  // Kinds without a list of their own get one of two letters, so that two such fields are often
  // equal and often different.
  return oneOf(values[kind] ?? ['A', 'B']);
}

const answersTo = (fields: readonly Field[]): Answers =>
  Object.fromEntries(fields.map((field) => [field.key, answerTo(field)]));

function rowsOf(table: Entity): Answers {
  const row = (entity: Entity): Answers =>
    Object.assign(
      answersTo(about(entity).fields),
      ...about(entity).parts.map(row),
      ...about(entity).nested.map(rowsOf),
    );
  return { [about(table).name]: Array.from({ length: oneOf([0, 1, 2]) }, () => row(table)) };
}

test('for every check there are answers with which it speaks', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const form = gather(modules);
  const fields = new Map(form.fields.map((field) => [field.ref, field]));
  const tables = new Map(
    form.entities.filter((entity) => about(entity).isTable).map((table) => [about(table).name, table]),
  );

  const state = stateOn('2024-07-10');
  state.now = () => new Date(oneOf(['2024-07-10', '2027-06-10']));
  const bare: Answers = {
    ...(files['json/sol_pdms_data/constants/itr7_all_constants.json'] as Answers),
    itrType: 'itr7',
    ITR_Form_Ass_Year: '2024',
    ITR_AllConstants_FormType: 'itr7',
  };
  const rules = new VFCompute({ ...bare }, false, true, state).loadedRules('itr7');

  /** What follows from these answers fits together; all else is drawn. */
  const follows = about(Applies).fields.map(({ key }) => key);
  const settled = FilingStatus.SecExemptionClaimed.options!.options.flatMap(([section]) =>
    ['Y', 'N'].map((isLost) => {
      const data: Answers = {
        ...bare,
        IncomeTaxSec: oneOf(['11', '13', '21']),
        FilingStatus_SecExemptionClaimed: section,
        SecPrivisoSec10of23COr130f10Flag: isLost,
      };
      // Writes the computed ticks into data, which is why data is returned and not the result of
      // this call.
      computeFields(rules, data, follows);
      return data;
    }),
  );

  const isSilent = ({ id, tables: around }: Field) => {
    // Another check may change without changing what is drawn for this one.
    seed = 1;
    const read = [
      ...around,
      ...rules._fci[id].validationRules!.flatMap(({ conditions }) => getEnvolvedField(conditions)),
    ].map((ref) => fields.get(ref) ?? ref);
    const single = read.filter((of) => typeof of === 'object' && of.tables.length === 0) as Field[];
    // A field in a table stands for its outermost table, because rowsOf draws the nested ones
    // along with it. The set keeps a table from being drawn twice, and references that are neither
    // field nor table become undefined and are skipped below.
    const lists = new Set(read.map((of) => tables.get(typeof of === 'object' ? of.tables[0] : of)));
    const ticks = around.flatMap((table) => schedulesOf(table, rules.schedules)).map((tick) => [tick, true]);
    for (let i = 0; i < TRIES; i++) {
      // A new share for each try: at 0.9 about nine of ten fields are null, at 0.1 nearly all are
      // filled.
      gaps = random();
      const drawn = [...lists].flatMap((table) => (table ? [rowsOf(table)] : []));
      // Later sources win, so a settled tick replaces the true set for it here. Everything is
      // copied into a new object, which leaves the settled answers unchanged for the next try.
      const data = Object.assign(Object.fromEntries(ticks), answersTo(single), ...drawn, oneOf(settled));
      if (judgeFields(rules, data, [[id, [...around]]]).length > 0) return false;
    }
    return true;
  };
  const checks = form.fields.filter(({ kind, silent }) => kind === 'check' && !silent);
  expect(checks.filter(isSilent).map(({ key }) => key)).toEqual([]);
});
