/*
 * Loads the JSON table by which pre-filled data are read, for the environment's assessment year.
 */
import { environment, jVersion } from '../../brenn-core/environment';
import type { PrefillMapping } from './prefill';

export async function loadPrefillMapping(): Promise<PrefillMapping> {
  const reply = await fetch(`/assets/js/prefill_itr7_${environment.assessmentYear}.json?v=${jVersion}`);
  return reply.json();
}
