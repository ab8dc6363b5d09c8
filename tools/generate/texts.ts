/*
 * Gathers the form's two-language texts and turns them into the contents of JSON files, keyed by
 * path. textFiles gets its folders from translations, which fills them from the form, its pages
 * and the messages. Page bodies go through textsOf, which descends into nested elements and hands
 * statements to textsOfParts, and that calls back for the element of a line. Missing or
 * conflicting Hindi is added to form.misfits and the run goes on, while a text with a broken name
 * in it throws.
 */
import { SCHEMA_MESSAGES } from '../../engine/check/error-records';
import { infoOf, textKey, type Element, type Line, type Statement, type Text } from '../../form/define';
import { SOLUTION } from './editions';
import { withLinked } from './exits';
import { withNested, type Form } from './form';
import { fieldsOn, layGrid } from './layout';
import { tableTitles } from './pages';
import type { Message } from './rule-data';

/**
 * Cases may list optional texts as they are, because the filter at the end drops the undefined
 * ones. Repeated texts stay in the result and only merge when translations keys them.
 */
export const textsOf = (elements: readonly Element[]): Text[] =>
  elements
    .flatMap((element): (Text | undefined)[] => {
      // There is no default, so under strict null checks the compiler rejects a new kind of
      // element until it has a case here.
      switch (element.is) {
        case 'field':
          return [element.label, element.help];
        case 'lookUp':
          return textsOf([element.field]);
        case 'section':
          return [element.title, ...textsOf(element.elements)];
        case 'block':
        case 'piece':
          return textsOf(element.elements);
        case 'note':
          return [element.text];
        case 'values':
          return textsOf(element.fields);
        case 'person':
          return [element.label];
        case 'grid':
          return [
            ...element.columns,
            element.more,
            ...layGrid(element).map(({ title }) => title),
            ...textsOf(fieldsOn([element])),
          ];
        case 'statement':
          return [element.title, ...textsOfParts(element.parts)];
        case 'links':
          return element.links.map(({ text }) => text);
        case 'rows':
          return [
            element.title,
            element.help,
            element.full?.says,
            ...withNested(element.table).flatMap((entity) => [
              infoOf(entity).title,
              ...textsOf(infoOf(entity).fields),
            ]),
            ...textsOf(element.totals ?? []),
            ...(element.entry.by === 'editor' ? textsOf(element.entry.elements) : []),
          ];
      }
    })
    .filter((text) => text !== undefined);

const textsOfParts = (parts: Statement['parts']): (Text | undefined)[] =>
  parts.flatMap((part) => {
    if (part.is === 'field') return [];
    if (part.is === 'heading') return [part.text];
    if (part.is === 'group') return [part.title, ...textsOfParts(part.parts as Statement['parts'])];
    // Whatever is left counts as a line. The cast hides a new kind of part from the compiler, so
    // such a part needs its own branch above.
    const line = part as Line;
    return [line.text, ...textsOf([line.of]), ...textsOfParts(line.parts)];
  });

/**
 * The translations, sorted into folders: one for each page module, one for the shell of the program and one for the
 * messages of the rules.
 */
function translations(form: Form, messages: Message[]): Record<string, { en: object; hi: object }> {
  // The three fixed folders come after the spread, so they would replace folders of the same name
  // in form.texts. The lists are copied because the loop below pushes into them and would
  // otherwise change the form.
  const folders: Record<string, Text[]> = {
    ...Object.fromEntries(Object.entries(form.texts).map(([folder, texts]) => [folder, [...texts]])),
    contents: form.contents.flatMap(({ title, under, code, pages }) => [
      ...(under ? [under] : []),
      title,
      ...(code ? [code] : []),
      ...withLinked(pages, form).map((page) => page.title),
    ]),
    messages: messages.flatMap(({ text, mend, causes = [] }) => [text, ...(mend ? [mend] : []), ...causes]),
    tables: tableTitles(form).map(([, title]) => title),
  };
  // Pages that share a module add to the same folder, which may already hold texts from
  // form.texts.
  for (const { module, title, help, body, leave } of form.pages)
    (folders[module] ??= []).push(
      title,
      ...(help ? [help] : []),
      ...Object.values(leave).map(({ text }) => text),
      ...textsOf(body),
    );

  // One map serves all folders, so a key must have the same Hindi wherever it occurs.
  const hindi = new Map<string, string>();
  for (const [folder, texts] of Object.entries(folders))
    for (const text of texts) {
      const [english, hi] = text;
      if (!english) continue;
      if (!hi) {
        form.misfits.add(`${folder}: "${english}" has no Hindi text; write it.`);
        continue;
      }
      // Catches texts built from a missing value: a template such as `Part ${x}` with x undefined
      // gives "Part undefined". The word boundaries let longer words that merely contain these
      // letters pass.
      if (/\b(undefined|NaN)\b/.test(`${english} ${hi}`))
        throw new TypeError(`${folder}: "${english}" names what does not exist; correct the name.`);
      const other = hindi.get(textKey(text));
      if (other !== undefined && other !== hi)
        form.misfits.add(
          `${folder}: "${english}" has two Hindi texts, "${other}" and "${hi}"; use one, or tell the sense of the second as its third text.`,
        );
      // The latest Hindi becomes the one to compare with, even after a conflict: A, B, B is
      // reported once, but A, B, A twice.
      hindi.set(textKey(text), hi);
    }
  return Object.fromEntries(
    Object.entries(folders).map(([folder, texts]) => {
      // Leaves out texts with empty English, as the check above does. Of texts with the same key
      // in a folder, the last one wins.
      const said = texts.filter(([english]) => english);
      return [
        folder,
        {
          en: Object.fromEntries(said.map((text) => [textKey(text), text[0]])),
          hi: Object.fromEntries(said.map((text) => [textKey(text), text[1]])),
        },
      ];
    }),
  );
}

/** The messages of the error list in one language, for rules and for violations of the schema. */
const listTexts = (messages: Message[], language: 0 | 1) =>
  Object.fromEntries([
    ...messages.map(({ i18nkey, listText }) => [i18nkey, listText[language]]),
    ...Object.entries(SCHEMA_MESSAGES).map(([fault, text]) => [`schema.${fault}`, text[language]]),
  ]);

/**
 * A folder named "tables" becomes i18n/tables/en.json and i18n/tables/hi.json.
 */
export const textFiles = (form: Form, messages: Message[]): Record<string, unknown> => ({
  'json/missing_error_keys.json': {
    [SOLUTION]: { en: listTexts(messages, 0), hi: listTexts(messages, 1) },
  },
  ...Object.fromEntries(
    Object.entries(translations(form, messages)).flatMap(([folder, { en, hi }]) => [
      [`i18n/${folder}/en.json`, en],
      [`i18n/${folder}/hi.json`, hi],
    ]),
  ),
});
