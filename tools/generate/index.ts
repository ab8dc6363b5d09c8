import { about } from '../../form/define';
import { gather, type Form, type FormModules, Misfit } from './form';
import { mappingTemplate, returnSchema } from './mapping';
import { pageData, pagePaths, pagesOfEntities, routing, unreachable } from './pages';
import type { Prefill } from '../../form/tables/prefill';
import { prefillMapping } from './prefill';
import { previewOutline } from './preview';
import { ruleData, type Message } from './rule-data';
import { translations } from './texts';

const FORM = 'itr7';
const YEAR = 2024;
const SOLUTION = 3045751;

/** Every data file that the program reads at run time, by its path below the assets. */
export function generate(modules: FormModules): Record<string, unknown> {
  const form = gather(modules);
  const { metadata, messages } = ruleData(form);
  const lost = unreachable(form);
  if (lost.length > 0)
    throw new Misfit(
      `No page and no chapter of form/contents.ts leads to ${lost.join(', ')}; add a way there.`,
    );

  return {
    [`json/sol_pdms_data/${FORM}_pdm_info_${SOLUTION}.json`]: metadata,
    [`json/sol_pdms_data/constants/${FORM}_all_constants.json`]: form.constants,
    [`js/upload${FORM}_${YEAR}.json`]: { mappingTemplate: mappingTemplate(form) },
    [`js/schema_${FORM}_${YEAR}.json`]: returnSchema(form),
    [`js/UploadValidationMsgs_${FORM}_${YEAR}.json`]: uploadMessages(messages),
    [`js/schedule_entities_mapping_${FORM}_${YEAR}.json`]: scheduleEntities(form),
    [`js/prefill_${FORM}_${YEAR}.json`]: prefillMapping(modules['tables/prefill.ts'].prefill as Prefill),
    'js/dataStore.json': dataStore(form),
    'json/MetaData.json': { default: routing(form) },
    'json/pages_path_info.json': pagePaths(form),
    'json/entity_pages.json': pagesOfEntities(form),
    'json/contents.json': form.contents.map(({ title, pages, flag }) => ({
      title: title[0],
      flag,
      pages: pages.map((name) => ({ name, title: form.pages.find((page) => page.name === name)?.title[0] })),
    })),
    'json/options.json': optionLists(form),
    'json/missing_error_keys.json': {
      [SOLUTION]: {
        en: Object.fromEntries(messages.map(({ i18nkey, listText }) => [i18nkey, listText[0]])),
        hi: Object.fromEntries(messages.map(({ i18nkey, listText }) => [i18nkey, listText[1]])),
      },
    },
    'json/preview_itr7.json': previewOutline(form),
    ...Object.fromEntries(form.pages.map((page) => [`json/pages/${page.path}.json`, pageData(page, form)])),
    ...Object.fromEntries(
      Object.entries(translations(form, messages)).flatMap(([folder, { en, hi }]) => [
        [`i18n/${folder}/en.json`, en],
        [`i18n/${folder}/hi.json`, hi],
      ]),
    ),
  };
}

/** What the whole-return check tells of each rule. */
function uploadMessages(messages: Message[]) {
  const byField: Record<string, object> = {};
  for (const { key, i18nkey, listText, mend, warns } of messages)
    byField[key] = {
      ...byField[key],
      [i18nkey]: { actualMsg: listText[0], suggestion: mend?.[0] ?? '', category: warns ? 'D' : 'A' },
    };
  return byField;
}

const scheduleEntities = ({ contents }: Form) =>
  Object.fromEntries(
    contents.flatMap(({ flag, entities }) =>
      flag ? [[flag, entities.map((entity) => about(entity).name)]] : [],
    ),
  );

/** How shown texts follow from the values beside them. */
const dataStore = ({ fields }: Form) =>
  fields
    .filter(({ shows }) => shows)
    .map((twin) => {
      const value = fields.find(({ entity, name }) => entity === twin.entity && name === twin.shows);
      if (!value) throw new Misfit(`${twin.ref} shows ${twin.shows}, which its entity does not have.`);
      const place = (key: string) => twin.tables.reduceRight((inner, table) => `${table}[${inner}]`, key);
      return {
        valueFieldKey: [place(value.key)],
        displayFieldKey: [place(twin.key)],
        itrType: [FORM],
        ...(value.kind === 'date'
          ? { type: 'date', inputFormat: 'yyyy-mm-dd', outputFormat: 'dd/mm/yyyy' }
          : {
              data: value.options?.options.map(([valueField, displayField]) => ({
                valueField,
                displayField,
              })),
            }),
      };
    });

function optionLists({ fields }: Form) {
  const lists: Record<string, unknown> = {};
  for (const { ref, options } of fields) {
    if (!options) continue;
    if (lists[options.name] && lists[options.name] !== options.options)
      throw new Misfit(`${ref}: two option lists are called "${options.name}"; give one another name.`);
    lists[options.name] = options.options;
  }
  return lists;
}
