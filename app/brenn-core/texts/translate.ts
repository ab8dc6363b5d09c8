import { signal } from '@preact/signals';
import { loadAsset } from '../platform/assets';

export type Language = 'en' | 'hi';

const LANGUAGE = 'language';
export const language = signal<Language>(localStorage.getItem(LANGUAGE) === 'hi' ? 'hi' : 'en');

type Texts = Record<string, string>;
/** The loaded Hindi texts, by their English originals. */
const hindi = signal<Texts>({});
const loaded: Record<string, Promise<void>> = {};

/** Loads the translations of a page or of a part of the shell once. If that fails, the texts stay in English. */
export const loadTexts = (folder: string) =>
  (loaded[folder] ??= loadAsset<Texts>(`i18n/${folder}/hi.json`)
    .then((texts) => void (hindi.value = { ...hindi.value, ...texts }))
    .catch(() => void delete loaded[folder]));

export const isTranslated = (english: string) => english in hindi.value;

/** The English text without the suffix that distinguishes two meanings of the same text. */
export const inEnglish = (text: string) => text.split('\u2060', 1)[0];
export const inHindi = (english: string) => hindi.value[english] || inEnglish(english);

/** Prevents a line break between a number and its ₹ or % sign. */
const unbroken = (text: string) => text.replace(/(?<=₹) (?=\d)|(?<=\d) (?=%)/g, '\u00a0');

/** Translates an English text into the user's language; `{name}` is replaced by the value of that name. */
export function t(english: string, values: Record<string, string | number> = {}): string {
  const text = (language.value === 'hi' ? inHindi : inEnglish)(english);
  return unbroken(text.replace(/\{(\w+)\}/g, (whole, name) => String(values[name] ?? whole)));
}

export function setLanguage(next: Language) {
  localStorage.setItem(LANGUAGE, next);
  language.value = next;
  document.documentElement.lang = next;
}
