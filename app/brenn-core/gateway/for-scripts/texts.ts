import { loadAsset } from '../../platform/assets';
import { missingErrorPdmKeys } from '../../return/check';
import { isTranslated, language, t } from '../../texts/translate';
import { errorAlert } from '../alerts';
import { gateway } from '../state';

/** A common text in which the first occurrence of each placeholder is filled. */
export function replaceOtherKeys(key: string, names?: string[], values?: string[]): string {
  const text = gateway.otherKeys[key] || key;
  if (!names || !values) return text;
  return names.reduce((filled, name, i) => filled.replace(`{${name}}`, () => values[i]), text);
}

/**
 * Shows the English text for a key as a warning. Each pair consists of a part of the text and its replacement. If the
 * texts can't be loaded, the fallback is shown.
 */
export async function getLanguageValueforTheKey(key: string, fallback: string, ...pairs: string[]) {
  try {
    const texts = await loadAsset<Record<string, string>>('i18n/external/en.json');
    let text = texts[key] || fallback;
    for (let i = 0; i < pairs.length; i += 2) if (pairs[i]) text = text.replace(pairs[i], () => pairs[i + 1]);
    errorAlert(false, text);
  } catch {
    errorAlert(false, fallback);
  }
}

/** A text in the current language, or undefined if there is none. Texts that a script has added take precedence. */
export const getExternalKey = ({ key }: { key: string }) =>
  missingErrorPdmKeys.external?.[language.value]?.[key] ?? (isTranslated(key) ? t(key) : undefined);

/** The text in the current language, or exactly as it was given if there is no translation. */
export const translateBreadcrumb = (text: string) => (isTranslated(text) ? t(text) : text);

/** Enables or disables the page's button for printing or downloading. */
export function enabelDisableBtn(disable: boolean, print?: boolean): HTMLButtonElement | '' {
  const button = Array.from(document.querySelectorAll('button')).find((button) =>
    button.textContent.includes(t(print ? 'Print' : 'Download')),
  );
  if (!button) return '';
  button.disabled = disable;
  return button;
}
