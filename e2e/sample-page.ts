/**
 * For tests: opens a sample page with the given answers. The page is built by the generator, like the pages of the
 * return.
 */
import '../app/test-globals';
import type { Control } from '../app/brenn-core/return/form';
import { startReturn, state } from '../app/brenn-core/return/return-state';
import { ReturnPage } from '../app/return-page/page/return-page';
import type { Table } from '../app/return-page/page/table';
import { ruleState } from '../engine/rules/state';
import type { Field, Page, Rule } from '../form/define';
import { gather } from '../tools/generate/form';
import { pageData } from '../tools/generate/pages';
import { ruleData } from '../tools/generate/rule-data';
import { askedInReturn } from '../tools/generate/look-ups';
import * as fields from './samples/fy_ITR7/samples/fields';
import rules from './samples/fy_ITR7/samples/rules';

/**
 * Returns the page built from one definition. The rule state and the return are shared by the
 * whole module, so a second call replaces what the first set up, and a test should work with one
 * page at a time.
 */
export function show(definition: Page, formData: object = {}, more: Rule[] = []) {
  const name = definition.id.split('/').at(-1)!;
  // The form is gathered from modules handed over by path, with this page as its only page. Rules
  // on the fields of Many and Computed are dropped, as those entities are not among the fields
  // given here, and a test passes the ones it needs in more.
  const form = gather({
    'contents.ts': { contents: [], entrances: [name] },
    'constants.ts': { constants: {} },
    'samples/fields.ts': fields,
    'samples/rules.ts': {
      default: [
        ...rules.filter(
          (rule) => rule.is !== 'computeRows' && !['Many', 'Computed'].includes(rule.field.entity),
        ),
        ...more,
      ],
    },
    [`${definition.id}.ts`]: { default: definition },
  });
  ruleState.sources.itr7_2024 = {
    metadata: ruleData(form).metadata,
    schedules: {},
    askedWhen: askedInReturn(form),
  };
  Object.assign(ruleState, { _vfGlobalData: {}, dataStore: [] });
  // The given answers come last and can override these defaults.
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', ITR_AllConstants_FormType: 'itr7', ...formData });
  return new ReturnPage(pageData(form.pages[0], form));
}

/**
 * Merges afresh at each call, and local data wins where both have a key.
 */
export const now = () => ({ ...state.formData, ...state.localFormData });
export const control = (page: ReturnPage, { key }: Field) => page.form.controls[key] as Control;
export const table = (page: ReturnPage, name: string) => page.form.controls[name] as Table;
