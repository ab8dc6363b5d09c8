// @vitest-environment happy-dom
import { beforeAll, expect, test, vi } from 'vitest';
import { state as open } from '../app/brenn-core/return/return-state';
import { confirmWarnings } from '../app/brenn-core/return/said-right';
import { returnJson } from '../engine/check/check-return';
import { errorPlace, fieldAt, type ErrorRecord } from '../engine/check/error-records';
import { filedReturn } from '../engine/check/filed-return';
import { judgedFields, judgeFields } from '../engine/check/judge-return';
import type { Row } from '../engine/context';
import { rulesOf, ruleState } from '../engine/rules/state';
import { SAID_RIGHT } from '../engine/said-right';
import { check, info, prepare, stateOn } from './prepare';
import trust from './charitable-trust';
import { row, type Answers, type Scenario } from './scenario';
import club from './surveyors-club';
import units from './units-of-funds';

/**
 * The modules are loaded at once, so that the tests can be listed from them. Helper modules in
 * this folder have no default export with a title, and the filter below drops them.
 */
const scenarios = import.meta.glob<Scenario>(['./*.ts', '!./*.test.ts'], { eager: true, import: 'default' });
const samples = Object.entries(scenarios)
  .filter(([, scenario]) => scenario?.title)
  .map(([file, scenario]) => ({ name: file.slice(2, -3), ...scenario }));

/** Samples whose answers, combined with those of all others, contradict each other as often as possible. */
const CONFUSED = ['lost-exemption-all-heads', 'sold-house', 'corpus-and-loans', 'non-resident', 'late-party'];
/**
 * A later sample overwrites the answers of an earlier one, and a table is replaced as a whole, not
 * merged row by row.
 */
const ofAll: Answers = Object.assign({}, ...samples.map(({ answers }) => answers));
/**
 * The sample's own answers are spread last, so they win over those of the others and its main
 * choices stay.
 */
const confused = samples
  .filter(({ name }) => CONFUSED.includes(name))
  .map(({ name, today, answers }) => ({
    name: `${name} and all others`,
    today,
    answers: { ...ofAll, ...answers },
  }));

/** All samples share one clock, so that the rules are compiled only once. */
let day = '';
/**
 * The clock reads day at each call, so a test must set day before it prepares a return. Noon in
 * local time keeps the date the same in every time zone.
 */
const state = Object.assign(ruleState, stateOn(''), { now: () => new Date(`${day}T12:00`) });
beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

const isRight = ({ said }: ErrorRecord) => said!.isRight;
/**
 * Each check makes new records, so warnings of different checks are compared by field and text.
 */
const told = ({ ErrorValidations_ErrField: field, ErrorValidations_ErrDescription: text }: ErrorRecord) =>
  `${field}: ${text}`;
/**
 * JSON.stringify leaves out a property for which the replacer returns undefined, so confirmations
 * disappear at every depth, also inside table rows.
 */
const withoutPrints = (data: unknown) =>
  JSON.stringify(data, (key, value) => (key === SAID_RIGHT ? undefined : value));

/** How often a confirmed warning appeared again because its amount had changed. */
let reopened = 0;

test.each([...samples, ...confused])('$name: who is right ends each warning by itself', (sample) => {
  day = sample.today;
  const { formData, warnings: found } = prepare(sample.answers, state);
  if (found.length === 0) return;
  let { errors, warnings } = check(formData, state);
  // confirmWarnings is given no form data; it works on the return that the app has open, so that
  // must be the one under test.
  open.formData = formData;
  const rules = rulesOf(formData, state);
  // The errors and the filed return are kept from before the first confirmation, for the
  // comparison after the loop.
  const before = { errors, filed: filedReturn(rules, formData) };

  while (!warnings.every(isRight)) {
    const [warning, ...others] = warnings.filter((warning) => !isRight(warning));
    // Exactly the warnings confirmed so far and this one may be marked as right after the next
    // check. If one confirmation also ended another warning, the lists would differ.
    const ended = [...warnings.filter(isRight), warning].map(told);
    confirmWarnings([warning], true);
    ({ errors, warnings } = check(formData, state));
    expect(warnings.filter(isRight).map(told).sort()).toEqual(ended.sort());
    // Warnings that depend on this one may appear now.
    const left = warnings.filter((warning) => !isRight(warning)).map(told);
    expect(left).toEqual(expect.arrayContaining(others.map(told)));
  }

  const filed = filedReturn(rules, formData);
  const isOther = (name: string) => withoutPrints(filed[name]) !== withoutPrints(before.filed[name]);
  // These computations read the confirmations themselves. If one of them changed its table, or its
  // own key where it has no table, other figures may rightly follow, and the comparison below is
  // skipped.
  const readers = (rules.dependents.get(SAID_RIGHT) ?? []).map((position) => rules.computations[position]);
  if (!readers.some(({ key, tables: [table = key] }) => isOther(table)))
    expect({
      errors,
      figures: Object.keys(filed).filter((name) => name !== SAID_RIGHT && isOther(name)),
    }).toEqual({
      errors: before.errors,
      figures: [],
    });
  expect(JSON.stringify(returnJson(rules, formData, info))).not.toContain(SAID_RIGHT);

  for (const {
    named = {},
    said,
    ErrorValidations_ErrField: place,
    ErrorValidations_i18nkey: id,
  } of warnings) {
    const { rows } = fieldAt(rules._fci, place);
    // Lists the records on the way to the field, from the whole return to the innermost row. For
    // one step with table T and index 2 that is [data, data.T[2]]; for a field outside all tables
    // it is [data].
    const wayIn = (data: Row) =>
      rows.reduce((way, { table, index }) => [...way, (way.at(-1)![table] as Row[])[index]], [data]);
    // The confirmation is stored in the row, so it is deleted with the row.
    expect(wayIn(formData).at(-1)![SAID_RIGHT]).toContain(said!.print);
    for (const [name, amount] of Object.entries(named)) {
      if (typeof amount !== 'number') continue;
      // A name can occur at more than one level, and the innermost record that has it is taken.
      const holder = wayIn(filed).findLast((record) => name in record)!;
      holder[name] = amount + 1;
      const again = judgeFields(rules, filed, judgedFields(rules)).find(
        ({ key, rows, validation }) =>
          validation.i18nkey === id && errorPlace(rules._fci, key, rows) === place,
      );
      // The amount is put back before the expectation, so that the next name is tried on the
      // unchanged return.
      holder[name] = amount;
      expect(again?.said!.isRight, `${place} with another ${name}`).not.toBe(true);
      if (again) reopened++;
    }
  }
});

// The count comes from the tests above, so this one has to run after them and can't pass alone. It
// shows that their inner expectations were really reached.
test('a warning speaks again once its amount is another', () => expect(reopened).toBeGreaterThan(20));

const trade = (share: number) => ({
  CharitablePurposeOfGeneralPublic: 'Y',
  ActivityNature2_15: 'Y',
  OtherDetailsUs2_15_PercntNatureOfTrade: 10.1,
  ActivityRendering2_15: 'Y',
  OtherDetailsUs2_15_PercntAnyTrade: share,
});
const unapplied = (Local_OtherDonation: number) => ({
  itr7_schedule_wizard_bbiFlg: false,
  Local_OtherDonation,
});
const soldShares = (SaleConsideration: number) => ({
  HeldUnlistedEqShrPrYrFlg: 'Y',
  HeldUnlistedEqShrPrYrDtls: [row('HeldUnlistedEqShrPrYrDtls', { SaleConsideration })],
});
/**
 * The first row of the sample is copied with one column replaced, so the sample itself stays
 * unchanged for other tests.
 */
const passedThrough = (CurrYrAmountOfInc: number) => ({
  ScheduleAI_PassThroughIncome: 100000,
  Sec23FBB: [{ ...units.answers.Sec23FBB[0], ...row('IncOthSrcOth', { CurrYrAmountOfInc }) }],
});
/** Rent that is taken out of the profit. How much rent Schedule HP has, the warning compares without naming it. */
const outOfProfit = (PropertyDetails: Row[]) => ({
  FilingStatus_SecExemptionClaimed: 'NONE',
  IncRecCredPLOthHeadDtls_HouseProperty: 600001,
  PropertyDetails,
});
const [founder] = trust.answers.AuthorFounderDtls5percent;
/**
 * The same person stands in both rows, so that the name is what differs between the two cases.
 */
const listedTwice = (Name: string) => {
  const person = { ...founder, ...row('AuthorFounderDtls5percent', { Name }) };
  return { AuthorFounderDtls5percent: [person, person] };
};

test.each<[field: string, sample: Scenario, few: Answers, more: Answers]>([
  ['OtherDetailsUs2_15_Temp_PercntAnyTrade', trust, trade(11.3), trade(71.9)],
  ['itr7_schedule_wizard.bbiFlg', trust, unapplied(4000000), unapplied(9000000)],
  ['ScheduleAI.NetConsdrnTrnsfrCapAsst', trust, soldShares(40000), soldShares(5000000)],
  [
    'TempScheduleAI_OthersIncDtls_Temp_TotPTIAmountOfInc',
    units,
    passedThrough(45000),
    passedThrough(4500000),
  ],
  ['ScheduleHP_Temp_sumofHP', club, outOfProfit(club.answers.PropertyDetails), outOfProfit([])],
  ['DummyEntity_RepCount', trust, listedTwice('Meera Joshi'), listedTwice('Abdul-Rahim Khan')],
])(
  '%s: what was called right of a little is asked again of a lot',
  (field, { answers, today }, few, more) => {
    day = today;
    // Prepares and checks a new return at each call. The result is undefined if the field has no
    // warning.
    const saidOf = (given: Answers) =>
      check(prepare({ ...answers, ...given }, state).formData, state).warnings.find(
        (warning) => warning.ErrorValidations_ErrField === field,
      )?.said;
    const { print } = saidOf(few)!;
    // The print of the small case is handed to both returns. It must still fit the small one, and
    // no longer the one with the large amount.
    const saidRight = [print];
    expect(saidOf({ ...few, saidRight })?.isRight).toBe(true);
    expect(saidOf({ ...more, saidRight })?.isRight).toBe(false);
  },
);
