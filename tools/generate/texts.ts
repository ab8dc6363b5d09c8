import { SCHEMA_MESSAGES } from '../../engine/check/error-records';
import { about, type Element, type Text } from '../../form/define';
import { SOLUTION } from './editions';
import { Misfit, within, type Form } from './form';
import type { Message } from './rule-data';

const textsOf = (elements: Element[]): Text[] =>
  elements
    .flatMap((element): (Text | undefined)[] => {
      switch (element.is) {
        case 'field':
          return [element.label, element.help];
        case 'lookUp':
          return textsOf([element.field]);
        case 'section':
          return [element.title, ...textsOf(element.elements)];
        case 'block':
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
            ...element.rows.flatMap(({ title, cells }) => [
              title,
              ...textsOf(cells.filter((cell) => !!cell)),
            ]),
          ];
        case 'rows':
          return [
            element.title,
            ...textsOf(within(element.table).flatMap((entity) => about(entity).fields)),
            ...textsOf(element.totals ?? []),
            ...(element.entry.by === 'editor' ? textsOf(element.entry.elements) : []),
          ];
        case 'piece':
          return [];
      }
    })
    .filter((text) => text !== undefined);

/** The translations by folder: one for each page module, for the shell and for the messages of the rules. */
function translations(form: Form, messages: Message[]): Record<string, { en: object; hi: object }> {
  const folders: Record<string, Text[]> = {
    ...Object.fromEntries(Object.entries(form.texts).map(([folder, texts]) => [folder, [...texts]])),
    contents: form.contents.flatMap(({ title, pages }) => [
      title,
      ...form.pages.filter(({ name }) => pages.includes(name)).map((page) => page.title),
    ]),
    messages: messages.map(({ text }) => text),
  };
  for (const { module, title, help, body, leave } of form.pages)
    (folders[module] ??= []).push(
      title,
      ...(help ? [help] : []),
      ...Object.values(leave).map(({ text }) => text),
      ...textsOf(body),
    );

  const hindi = new Map<string, string>();
  for (const [folder, texts] of Object.entries(folders))
    for (const [en, hi] of texts) {
      if (!en) continue;
      if (!hi) throw new Misfit(`${folder}: "${en}" has no Hindi text.`);
      const other = hindi.get(en);
      if (other !== undefined && other !== hi)
        throw new Misfit(`${folder}: "${en}" has two Hindi texts, "${other}" and "${hi}"; use one.`);
      hindi.set(en, hi);
    }
  return Object.fromEntries(
    Object.entries(folders).map(([folder, texts]) => {
      const said = texts.filter(([en]) => en);
      return [folder, { en: Object.fromEntries(said.map(([en]) => [en, en])), hi: Object.fromEntries(said) }];
    }),
  );
}

/** The messages of the error list in one language, by the keys of the rules and of what breaks the schema. */
const listTexts = (messages: Message[], language: 0 | 1) =>
  Object.fromEntries([
    ...messages.map(({ i18nkey, listText }) => [i18nkey, listText[language]]),
    ...Object.entries(SCHEMA_MESSAGES).map(([fault, text]) => [`schema.${fault}`, text[language]]),
  ]);

/** Translation files by folder, and the messages of the error list. */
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
