import { expect, test, vi } from 'vitest';
import { judgeFields } from '../engine/check/judge-return';
import { computeFields } from '../engine/rules/computing';
import { getEnvolvedField } from '../engine/rules/dependencies';
import { schedulesOf } from '../engine/rules/schedules';
import { rulesOf } from '../engine/rules/state';
import { infoOf, type Entity, type Field } from '../form/define';
import { FilingStatus, FilingQuestions } from '../form/general/fields';
import { Applies } from '../form/ticks';
import { gather } from '../tools/generate/form';
import { files, modules, stateOn } from './prepare';
import type { Answers } from './scenario';

/**
 * How many random returns are tried for each field. The rarest message needs about 10,000, so the result doesn't
 * depend on chance.
 */
const TRIES = 200_000;

let seed = 1;
const random = () => (seed = (seed * 48271) % 2147483647) / 2147483647;
const oneOf = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];

const amounts = [-70, 0, 1, 5000, 45000, 400000, 90000000];
const values: Record<Field['kind'], unknown[]> = {
  amount: amounts,
  count: amounts,
  // Some of these fields contain amounts that other rules compare.
  check: amounts,
  rate: [1, 5, 10, 15, 20, 30, 60, 101],
  tick: [true, false],
  yesNo: ['Y', 'N'],
  // prettier-ignore
  date: ['1920-01-01', '2001-03-01', '2019-07-01', '2022-03-31', '2023-06-20', '2023-12-20', '2024-03-31', '2024-07-05', '2025-02-01'],
  // Two names, a loan, a refund, a donation, no number at all, a TAN, and numbers that only look right.
  // prettier-ignore
  text: ['A', 'B', 'Loan', 'Income-tax refund', 'Donation', '?', 'DELA12345B', 'AAAPM1234K', 'AAAFM1234K', '234567890123', '123456789231223', 'DE00370400440532013000', '335800FVH4MOKZS9VH00'],
  shown: [''],
  // Codes that the user can't choose, but an imported file may contain.
  choice: ['1', '54EC'],
  oneOf: ['1'],
};

/** The share of fields that are left empty. */
let gaps = 0;

function answerTo({ kind, options }: Field): unknown {
  if (random() < gaps) return null;
  const codes = options?.options.map(([code]) => code);
  if (!codes || random() < 0.05) return oneOf(values[kind]);
  // In long lists two rows would rarely get the same code, so often only the first two codes are used.
  return oneOf(random() < 0.3 ? codes.slice(0, 2) : codes);
}

const answersTo = (fields: readonly Field[]): Answers =>
  Object.fromEntries(fields.map((field) => [field.key, answerTo(field)]));

function rowsOf(table: Entity): Answers {
  const row = (entity: Entity): Answers =>
    Object.assign(
      answersTo(infoOf(entity).fields),
      ...infoOf(entity).parts.map(row),
      ...infoOf(entity).nested.map(rowsOf),
    );
  const first = row(table);
  const rows = oneOf([[], [first], [first, row(table)], [first, first]]);
  return { [infoOf(table).name]: rows };
}

test('for every rule there are answers that break it', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const form = gather(modules);
  const fields = new Map(form.fields.map((field) => [field.ref, field]));
  const tables = new Map(
    form.entities.filter((entity) => infoOf(entity).isTable).map((table) => [infoOf(table).name, table]),
  );

  const state = stateOn('2024-07-10');
  state.now = () => new Date(oneOf(['2024-07-10', '2027-06-10']));
  const bare: Answers = {
    ...(files['json/sol_pdms_data/constants/itr7_all_constants.json'] as Answers),
    itrType: 'itr7',
    ITR_Form_Ass_Year: '2024',
    ITR_AllConstants_FormType: 'itr7',
  };
  const rules = rulesOf({ ...bare }, state);

  /** Fields that are computed from these answers, so that they are consistent; all others get random values. */
  const follows = infoOf(Applies).fields.map(({ key }) => key);
  const choicesOf = ({ options }: Field) => [...options!.options.map(([code]) => code), null];
  const settled = choicesOf(FilingStatus.SecExemptionClaimed).flatMap((section) =>
    choicesOf(FilingQuestions.IncomeTaxSec).flatMap((filedUnder) =>
      ['Y', 'N', null].map((isLost) => {
        const data: Answers = {
          ...bare,
          IncomeTaxSec: filedUnder,
          FilingStatus_SecExemptionClaimed: section,
          SecPrivisoSec10of23COr130f10Flag: isLost,
        };
        computeFields(rules, data, follows);
        return data;
      }),
    ),
  );

  /** The messages of a field that no random return has triggered. */
  function unheard(field: Field): string[] {
    const { id, key, kind, tables: around } = field;
    const own = rules._fci[id]?.validationRules ?? [];
    const silent = new Map(
      own.flatMap(({ validations }) => validations.map(({ i18nkey, message }) => [i18nkey, message])),
    );
    const read = [
      field,
      ...around,
      ...own.flatMap(({ conditions }) => getEnvolvedField(conditions)).map((ref) => fields.get(ref) ?? ref),
    ];
    const single = read.filter((of) => typeof of === 'object' && of.tables.length === 0) as Field[];
    const lists = new Set(read.map((of) => tables.get(typeof of === 'object' ? of.tables[0] : of)));
    // The conditions of a check name the schedules that it needs.
    const schedules = (kind === 'check' ? around : [key, ...around]).flatMap((name) =>
      schedulesOf(name, rules.schedules),
    );
    // The tick of a schedule depends on what was entered there, and so do fields that mention the schedule.
    const said = key + JSON.stringify(own.map(({ conditions }) => conditions));
    const inside = form.entities.filter((entity) =>
      schedulesOf(infoOf(entity).name, rules.schedules).some((tick) => said.includes(tick)),
    );
    const ticks = Object.fromEntries(schedules.map((tick) => [tick, true]));
    // The same seed for each field, so that changes to one field don't affect the values drawn for another.
    seed = 1;
    for (let i = 0; i < TRIES && silent.size > 0; i++) {
      gaps = random();
      const given = { ...oneOf(settled), ...ticks };
      /** Whether the return has a schedule. A schedule that is not ticked is removed with its data. */
      const isThere = (name: string) =>
        schedulesOf(name, rules.schedules).every((tick) => given[tick] || !follows.includes(tick));
      // The schedules may be filled in, empty, or have only a few answers.
      const drawn = [...lists, ...oneOf([inside, inside.filter(() => random() < 0.03), []])].flatMap(
        (entity) => {
          if (!entity || !isThere(infoOf(entity).name)) return [];
          return infoOf(entity).isTable ? rowsOf(entity) : answersTo(infoOf(entity).fields);
        },
      );
      const data = Object.assign(answersTo(single.filter(({ key }) => isThere(key))), ...drawn, given);
      for (const { validation } of judgeFields(rules, data, [[id, [...around]]]))
        silent.delete(validation.i18nkey);
    }
    return [...silent.values()].map((message) => `${key}: ${message}`);
  }
  expect(form.fields.flatMap(unheard)).toEqual([]);
  // Alone this test takes seconds, but minutes if all tests run at once on a small machine.
}, 600_000);
