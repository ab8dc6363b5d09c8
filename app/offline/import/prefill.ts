import { JsonObjectCreator } from '../../../engine/mapper/json-object-creator';
import type { FormData, Row } from '../../../engine/context';
import type { OfflineLoginContext } from '../../brenn-core/gateway/state';
import { checkIdentity, drawable, isRecord, type Json, valueAt } from './read-json';

/** Where a file of pre-filled data holds what; form/tables/prefill.ts says it. */
export interface PrefillMapping {
  identity: { form: string; year: string; pan: string };
  banks: string[];
  mappingTemplate: Record<string, string>;
}

/** Joins lists of bank accounts into one that holds every account number once. */
export function removeDuplicateBanks(lists: (Row | Row[])[] = []): Row[] {
  const numbers = new Set<unknown>();
  return lists.flat().filter(({ bankAccountNo }) => {
    const isNew = !numbers.has(bankAccountNo);
    numbers.add(bankAccountNo);
    return isNew;
  });
}

/** The PAN of pre-filled data, once they are what is wanted. */
const holderOf = (
  prefillData: Json,
  { identity: { form, year, pan } }: PrefillMapping,
  wanted: Parameters<typeof checkIdentity>[1],
) =>
  checkIdentity(
    { form: valueAt(prefillData, form), year: valueAt(prefillData, year), pan: valueAt(prefillData, pan) },
    wanted,
  );

/** The form data with which a return begins from pre-filled data, once these are what was asked for. */
export function formDataOf(
  prefillData: Json,
  mapping: PrefillMapping,
  { pan, assessmentYear }: OfflineLoginContext,
): FormData {
  const { banks, mappingTemplate } = mapping;
  const holder = holderOf(prefillData, mapping, { year: assessmentYear, pan });
  mergeBanks(prefillData, banks);
  return {
    ...drawable(new JsonObjectCreator().pull(prefillData, mappingTemplate)),
    OrgFirmInfo_PAN: holder,
    PersonalInfo_PAN: holder,
    ITR_Form_Ass_Year: assessmentYear,
  };
}

/** All accounts of the file at the first of the places. */
function mergeBanks(prefillData: Json, places: string[]) {
  const lists = places.map((place) => valueAt(prefillData, place)).filter((list) => Array.isArray(list));
  const [section, name] = splitPlace(places[0]);
  const parent = section ? valueAt(prefillData, section) : prefillData;
  if (isRecord(parent)) parent[name] = removeDuplicateBanks(lists.map((list) => list.filter(isRecord)));
}

const splitPlace = (place: string) => {
  const dot = place.lastIndexOf('.');
  return [place.slice(0, Math.max(dot, 0)), place.slice(dot + 1)];
};
