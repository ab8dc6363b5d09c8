// @vitest-environment happy-dom
/// <reference types="vite/client" />
import { afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { draftOf, partsLeftOut } from '../app/offline/import/draft';
import { readPrefill, type PrefillMapping } from '../app/offline/import/prefill';
import { optionsFrom } from '../app/test-options';
import { filedReturn } from '../engine/check/filed-return';
import { isGiven } from '../engine/form-data';
import { JsonObjectCreator } from '../engine/mapper/json-object-creator';
import { validateWithSchema } from '../engine/mapper/schema';
import { recompute } from '../engine/rules/computing';
import { compileExpression } from '../engine/rules/condition';
import { rulesOf } from '../engine/rules/state';
import { infoOf, type ElementData, type Expression, type PageData } from '../form/define';
import { Wizard } from '../form/choice/fields';
import { AccretedIncome } from '../form/schedules/accreted-income/fields';
import { ASSESSMENT_YEAR } from '../law/year';
import { EDITION } from '../tools/generate/editions';
import { files, info, prepare, stateOn } from './prepare';
import type { Scenario } from './scenario';

/**
 * Each sample in this folder is found by itself, so a new one is tested without being listed here.
 * Modules without a titled default export are filtered out below.
 */
const scenarios = import.meta.glob<Scenario>(['./*.ts', '!./*.test.ts'], { eager: true, import: 'default' });

/** Questions that only help to choose the schedules, and are not part of the return. */
const choosing = infoOf(Wizard).fields.flatMap(({ key, kind }) => (kind === 'yesNo' ? key : []));

beforeAll(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  return optionsFrom(files);
});
// A pause after each test: the test runner gives up on a file that doesn't respond for a minute.
afterEach(() => new Promise<void>((next) => setTimeout(next)));

/** The test titles contain the file name, so that a failing return can be found. */
const returns = Object.entries(scenarios)
  .filter(([, scenario]) => scenario?.title)
  .map(([file, scenario]) => ({ file: file.replace('./', 'scenarios/'), ...scenario }));

describe.each(returns)('$file: $title', ({ today, answers, expected, mistakes }) => {
  // The tests of one sample share this state, and with it the day on which the return is prepared.
  const state = stateOn(today);

  test('is complete, and its figures are right', () => {
    const { formData, errors } = prepare(answers, state);
    // Soft expectations report all wrong figures of a sample in one run. The value is wrapped in
    // an object because toMatchObject takes no bare numbers; it also lets an expected table row
    // name just some of its columns.
    for (const [key, value] of Object.entries(expected))
      expect.soft({ [key]: formData[key] }, key).toMatchObject({ [key]: value });
    expect(errors).toEqual([]);
  });

  test('comes back whole from its return JSON', () => {
    const { formData, json } = prepare(answers, state);
    expect(validateWithSchema(info.schemaValidator, json)).toBeNull();
    const draft = draftOf(json, info, String(ASSESSMENT_YEAR));
    // Nothing of the JSON may be lost on the way to a draft, and the draft, prepared again, must
    // give the same JSON without errors.
    expect(partsLeftOut(json, draft, info.template)).toEqual([]);
    const again = prepare(draft, state);
    expect(again).toMatchObject({ json, errors: [] });
    const filed = filedReturn(rulesOf(formData, state), formData);
    // The return JSON has no place for these answers.
    const asked = [...choosing, AccretedIncome.Event.key];
    // Compared are the answers that can come back: not empty, not false, still present in the
    // filed return, and not among the questions that the JSON can't hold.
    const given = Object.entries(answers).filter(
      ([key, value]) => isGiven(value) && value !== false && isGiven(filed[key]) && !asked.includes(key),
    );
    expect(again.formData).toMatchObject(Object.fromEntries(given));
  });

  test('bears the same tax whatever is answered to those who look for their schedules', () => {
    const { formData } = prepare(answers, state);
    const rules = rulesOf(formData, state);
    // Read anew at each call, because recompute changes formData in place.
    const due = () => [formData.TaxPaid_BalTaxPayable, formData.Refund_RefundDue];
    const before = due();
    for (const question of choosing)
      for (const answer of ['N', 'Y', 'N']) {
        formData[question] = answer;
        recompute(rules, formData, [question]);
        expect.soft(due(), `${question}: ${answer}`).toEqual(before);
      }
  });

  test('is taken without a word as form data, and as far as these go as pre-filled data', () => {
    const { formData } = prepare(answers, state);
    // Copying through JSON gives plain data as it would be read from a stored file, without
    // undefined values.
    const content = JSON.parse(JSON.stringify(formData));
    expect(draftOf(content, info, String(ASSESSMENT_YEAR))).toMatchObject({ itrType: 'itr7' });
    const mapping: PrefillMapping = files[`js/prefill_${EDITION}.json`];
    const prefill = new JsonObjectCreator().push(content, mapping.mappingTemplate);
    expect(readPrefill(prefill, mapping).left).toEqual([]);
  });

  test.each(mistakes)('$title', (mistake) => {
    const { errors, warnings } = prepare({ ...answers, ...mistake.answers }, state);
    // Errors must match exactly, including how often a field is named, but in any order. The
    // expected list is copied because sort would reorder the sample itself. Warnings need only
    // include the expected ones, since a sample may have others.
    expect(errors.sort()).toEqual([...mistake.errors].sort());
    expect(warnings).toEqual(expect.arrayContaining(mistake.warnings ?? []));
  });
});

test.each(returns.filter(({ links }) => links))(
  '$file leads to the pages that it needs',
  ({ today, answers, links }) => {
    const state = stateOn(today);
    const { formData } = prepare(answers, state);
    const rules = rulesOf(formData, state);
    // An element without a condition is always shown; otherwise its condition is evaluated on the
    // prepared answers.
    const holds = (when?: Expression) => !when || compileExpression(rules, when)(formData);
    const linked = (elements: ElementData[]): string[] =>
      elements.flatMap((element) => {
        if (element.is === 'links')
          return element.links.flatMap(({ page, when }) => (holds(when) ? page : []));
        // A hidden block hides the links inside it, so its elements aren't searched.
        if (element.is === 'block' && !holds(element.shownWhen)) return [];
        return 'elements' in element ? linked(element.elements) : [];
      });
    const pages = Object.entries<PageData>(files).filter(([file]) => file.startsWith('json/pages/fy_ITR7/'));
    // The links are gathered from the bodies of all ITR-7 pages. Further links are allowed; each
    // one that the sample names must be there.
    expect(pages.flatMap(([, { body }]) => linked(body))).toEqual(expect.arrayContaining(links!));
  },
);

test('a key that the form does not know is refused, also in a row', () => {
  // The second case has the unknown column inside a row, so it fails if just the outer keys are
  // looked at.
  for (const answers of [{ ScheduleAI_Rnt: 1 }, { TaxPayment: [{ TaxPayment_Amount: 1 }] }])
    expect(() => prepare(answers, stateOn('2024-07-20'))).toThrow('does not ask for');
});
