import { heard } from '../../../engine/members';
import { loadAsset } from '../platform/assets';
import { environment } from '../platform/environment';
import { isBuiltForPortal } from '../platform/where';
import type { Language } from '../texts/translate';
import { gateway } from './state';

/** Loads the common texts in a language; if that fails, the previous texts are kept. */
export const translateCommonData = heard(async (lang: Language) => {
  const year = isBuiltForPortal() ? `${environment.assessmentYear}/` : '';
  const texts = loadAsset<Record<string, string>>(`${year}i18n/external/other_keys/${lang}.json`);
  gateway.otherKeys = await texts.catch(() => gateway.otherKeys);
});
