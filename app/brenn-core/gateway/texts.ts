import { loadAsset } from '../platform/assets';
import type { Language } from '../texts/translate';
import { gateway } from './state';

/** Loads the common texts in a language; when they cannot be had, the ones before stay. */
export async function translateCommonData(lang: Language) {
  const texts = loadAsset<Record<string, string>>(`i18n/external/other_keys/${lang}.json`);
  gateway.otherKeys = await texts.catch(() => gateway.otherKeys);
}
