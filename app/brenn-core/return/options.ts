import type { FieldData, OptionList } from '../../../form/define';
import { loadOnce } from '../platform/assets';
import { inEnglish, inHindi, language, t } from '../texts/translate';

type Option = OptionList['options'][number];
let lists: Record<string, Option[]> = {};

export interface Security {
  isin_cd: string;
  isin_desc: string;
}

/**
 * Tables that map the first characters of PIN codes to states, and those of IFSC codes to banks. The user can replace
 * them by files of his own, like the list of securities.
 */
export const codeTables = { pin_codes: {} as Record<string, string>, banks: {} as Record<string, string> };

/** Loads the option lists of all pages and the tables of codes. Pages also work without the tables. */
export async function loadOptions() {
  const loadTable = async (name: keyof typeof codeTables) =>
    (codeTables[name] = await loadOnce<Record<string, string>>(`json/${name}.json`).catch(() => ({})));
  const [listed, securities] = await Promise.all([
    loadOnce<typeof lists>('json/options.json'),
    loadOnce<Security[]>('json/isin.json'),
    loadTable('pin_codes'),
    loadTable('banks'),
  ]);
  lists = {
    ...listed,
    securities: securities.map(({ isin_cd, isin_desc }) => [isin_cd, isin_desc, isin_desc]),
  };
}

export interface ShownOption {
  valueField: string;
  displayField: string;
  /**
   * Further search terms: everyday words and the English name, since section numbers are typed in Latin letters in
   * Hindi too.
   */
  alsoFoundBy?: string;
  /** Search words for which the final "other" option is not offered. */
  notFor?: string;
}

const listOf = (name = '') => lists[name] ?? [];
const find = (name: string | undefined, code: unknown) => {
  const text = String(code);
  return listOf(name).find(([own]) => own === text);
};

/** The options of a drop-down or choice in the user's language. */
export const optionsOf = (list: string | undefined): ShownOption[] =>
  listOf(list).map(([valueField, english, hindi, words = '']) => ({
    valueField,
    displayField: language.value === 'hi' ? hindi : english,
    alsoFoundBy: `${english} ${words}`,
  }));

/** The options that are offered last, whatever the user searches for, except for the words in `notFor`. */
export const lastOptionsOf = (list: string | undefined): ShownOption[] =>
  listOf(`${list} otherwise`).map(([valueField, english, hindi, notFor]) => ({
    valueField,
    displayField: language.value === 'hi' ? hindi : english,
    notFor,
  }));

export const answersTo = ({ kind, options }: Pick<FieldData, 'kind' | 'options'>): ShownOption[] =>
  kind === 'yesNo'
    ? [
        { valueField: 'Y', displayField: t('Yes') },
        { valueField: 'N', displayField: t('No') },
      ]
    : optionsOf(options);

/** The names of each answer in both languages, and the everyday words for it. */
export const namesOfAnswers = ({ kind, options }: Parameters<typeof answersTo>[0]) => {
  const answers: Option[] =
    kind === 'yesNo'
      ? [
          ['Y', inEnglish('Yes'), inHindi('Yes')],
          ['N', inEnglish('No'), inHindi('No')],
        ]
      : listOf(options);
  return answers.map(([code, english, hindi, words]) => ({
    code,
    names: [english, hindi],
    said: words?.split(';') ?? [],
  }));
};

/**
 * Some files have true or false where the form asks Yes or No, for example for the refund account, so these are read as
 * Y and N.
 */
const TICKS: Record<string, string> = { true: 'Y', false: 'N' };

/**
 * The option code for a value from a file. Spreadsheets drop leading zeros, so codes are also compared without them.
 */
export function codeFromFile(field: Parameters<typeof answersTo>[0], value: unknown): string | undefined {
  const codes = answersTo(field).map(({ valueField }) => valueField);
  const text = TICKS[String(value)] ?? String(value);
  return codes.find((code) => code === text) ?? codes.find((code) => code.replace(/^0+(?=.)/, '') === text);
}

export const englishText = (list: string | undefined, code: unknown) => find(list, code)?.[1];
export const optionText = (list: string | undefined, code: unknown) =>
  find(list, code)?.[language.value === 'hi' ? 2 : 1];
