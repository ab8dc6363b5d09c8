import type { FormData, Row } from '../../../engine/context';
import { JsonObjectCreator } from '../../../engine/mapper/json-object-creator';
import { beforeBrackets, insideBrackets, nameOf, split } from '../../../engine/mapper/paths';
import { isEmptyAnswer } from '../../../engine/not-asked';
import { round } from '../../../engine/numbers';
import type { Answers, RuleRecord } from '../../../engine/rule-data';
import type { OfflineLoginContext } from '../../brenn-core/gateway/state';
import { codeFromFile } from '../../brenn-core/return/options';
import { readText, type TextForm, withZeros } from '../../brenn-core/texts/codes';
import { readWrittenDate } from '../../brenn-core/texts/dates';
import { hasLostLetters } from '../../return-page/table-files/csv';
import { REFUND_INTEREST, withoutUntaxed } from './prefill-derived';
import { amountOf, checkIdentity, drawable, isRecord, type Json, Unusable, valueAt } from './read-json';

/** The places of the data in a file of pre-filled data, as declared in form/tables/prefill.ts. */
export interface PrefillMapping {
  identity: { form: string; year: string; pan: string };
  banks: string[];
  /** The possible answers at a place, if only certain answers are allowed there. */
  answers: Record<string, Answers | undefined>;
  /** The format of a code at a place. */
  codes: Record<string, (TextForm & { pattern: string }) | undefined>;
  mappingTemplate: Record<string, string>;
  /** The parts of this mapping that are different for a file with an address outside India. */
  abroad?: Pick<PrefillMapping, 'answers' | 'codes' | 'mappingTemplate'> & { country: string };
}

function mappingFor(prefillData: unknown, mapping: PrefillMapping): PrefillMapping {
  const { abroad, answers } = mapping;
  const country = abroad && valueAt(prefillData, abroad.country);
  const code = country && codeFromFile(answers[abroad.country]!, country);
  return code && code !== '91' ? { ...mapping, ...abroad } : mapping;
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

/** The PAN in pre-filled data. Throws if they are for another form, year or PAN than the wanted one. */
const holderOf = (
  prefillData: Json,
  { identity: { form, year, pan } }: PrefillMapping,
  wanted: Parameters<typeof checkIdentity>[1],
) =>
  checkIdentity(
    { form: valueAt(prefillData, form), year: valueAt(prefillData, year), pan: valueAt(prefillData, pan) },
    wanted,
  );

/** The form data with which a return begins from pre-filled data. Throws if these are for another form, year or PAN. */
export function formDataOf(
  prefillData: Json,
  mapping: PrefillMapping,
  { pan, assessmentYear }: OfflineLoginContext,
): FormData {
  const { banks, mappingTemplate } = mappingFor(prefillData, mapping);
  if ('ITRForm7' in prefillData)
    throw new Unusable(
      'This file holds a return, not pre-filled data. Go back and choose “Import a draft filled on the portal”.',
    );
  const holder = holderOf(prefillData, mapping, { year: assessmentYear, pan });
  const { known } = readPrefill(prefillData, mapping);
  mergeBanks(known, banks);
  return {
    ...withoutUntaxed(drawable(new JsonObjectCreator().pull(known, mappingTemplate))),
    OrgFirmInfo_PAN: holder,
    PersonalInfo_PAN: holder,
    ITR_Form_Ass_Year: assessmentYear,
  };
}

type Expected = Pick<RuleRecord, 'type' | 'answers'> & { code?: PrefillMapping['codes'][string] };

/**
 * The places in a file from which data are read, each with the kind of value that is expected there. In a place, “[]”
 * stands for any row of a list.
 */
function placesOf(mapping: PrefillMapping): Map<string, Expected> {
  const { identity, banks, answers, codes, mappingTemplate } = mapping;
  const at = (place: string, key: string): [string, Expected] => [
    place,
    { type: nameOf(key).directive?.type ?? 'string', answers: answers[place], code: codes[place] },
  ];
  const fields = Object.entries(mappingTemplate).flatMap(([key, target]) => {
    const members = insideBrackets(target);
    if (members === undefined) return [at(target, key)];
    const keys = split(insideBrackets(key), ',');
    return split(members, ',').map((member, i) => at(`${beforeBrackets(target)}[].${member}`, keys[i]));
  });
  const accounts = fields.filter(([place]) => place.startsWith(`${banks[0]}[]`));
  return new Map([
    ...fields,
    ...banks.flatMap((list) =>
      accounts.map(([place, expected]) => [place.replace(banks[0], list), expected] as const),
    ),
    ...Object.values(identity).map((place) => [place, { type: 'string' }] as const),
    [`${REFUND_INTEREST}[].othSrcOthAmount`, { type: 'number' }],
  ]);
}

/** Reads a code and restores leading zeros that a spreadsheet has removed, as for imported tables. */
function readCode(text: string, form: NonNullable<Expected['code']>) {
  const isRight = (code: string) => new RegExp(`^(${form.pattern})$`).test(code);
  const code = readText(text, form);
  return code && withZeros(code, form, isRight);
}

/** Converts a value to the type that its field expects; undefined if the value is not valid there. */
function readValue(value: unknown, { type, answers, code }: Expected): unknown {
  if (typeof value === 'object' || hasLostLetters(String(value))) return undefined;
  if (answers) return codeFromFile(answers, value);
  if (code) return readCode(String(value), code);
  if (type === 'date') return readWrittenDate(String(value));
  if (type !== 'integer' && type !== 'number') return value;
  const amount = amountOf(value) ?? -1;
  if (amount < 0) return undefined;
  return type === 'integer' ? round(amount) : amount;
}

/**
 * A value that the return does not take over from pre-filled data: its place is unknown, or its text is not valid in
 * its field.
 */
export interface NotTaken {
  place: string;
  text?: string;
}

/** Divides pre-filled data into what the return takes over and what the user has to enter. */
export function readPrefill(
  prefillData: unknown,
  mapping: PrefillMapping,
): { known: Json; left: NotTaken[] } {
  const places = placesOf(mappingFor(prefillData, mapping));
  const holds = (beginning: string) => [...places.keys()].some((place) => place.startsWith(beginning));
  const left: NotTaken[] = [];
  const read = (value: unknown, place: string): unknown => {
    if (isEmptyAnswer(value)) return undefined;
    if (Array.isArray(value) && holds(`${place}[]`))
      return value.flatMap((row) => read(row, `${place}[]`) ?? []);
    if (isRecord(value) && (!place || holds(`${place}.`)))
      return Object.fromEntries(
        Object.entries(value).map(([name, inner]) => [name, read(inner, place ? `${place}.${name}` : name)]),
      );
    const expected = places.get(place);
    const known = expected && readValue(value, expected);
    if (known === undefined)
      left.push({
        place: place.replaceAll('[]', ''),
        ...(expected && !isRecord(value) && { text: String(value).slice(0, 40) }),
      });
    return known;
  };
  return { known: (read(prefillData, '') ?? {}) as Json, left };
}

/** Files have bank accounts in several places. Moves them all to the first of these places. */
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
