import type { FormData } from '../../../engine/context';
import { isGiven, isPlaceholder } from '../../../engine/form-data';
import { JsonObjectCreator } from '../../../engine/mapper/json-object-creator';
import type { Template } from '../../../engine/mapper/json-writer';
import { own } from '../../../engine/mapper/values';
import { round } from '../../../engine/numbers';
import { recordOf, type RuleMetadata, type RuleRecord } from '../../../engine/rule-data';
import { schedulesByEntity, schedulesOf, type ScheduleEntities } from '../../../engine/rules/schedules';
import { codeFromFile } from '../../brenn-core/return/options';
import { readWrittenDate } from '../../brenn-core/texts/dates';
import { amountOf, checkIdentity, drawable, isRecord, type Json, Unusable } from './read-json';

/** Other programs write a tick as 1 or Y, too. */
const tickFor = (text: string) =>
  /^(true|1|y)$/i.test(text) || (/^(false|0|n)$/i.test(text) ? false : undefined);

/**
 * A value in the form that its field expects: codes as text, dates as yyyy-mm-dd and amounts as numbers, most of them
 * in whole rupees.
 */
function valueFor({ type, decimals, answers, fieldName }: RuleRecord, value: unknown): unknown {
  if (!isGiven(value)) return value;
  const text = String(value).slice(0, 40);
  if (type === 'boolean' || (answers && !isPlaceholder(value))) {
    const answer = answers ? codeFromFile(answers, value) : tickFor(text);
    if (answer !== undefined) return answer;
    throw new Unusable('The file holds “{text}” in {field}, where the form has no such answer.', {
      text,
      field: fieldName,
    });
  }
  if (type === 'string') return String(value);
  if (type === 'date') {
    const day = readWrittenDate(text);
    if (!day) throw new Unusable('The file holds “{text}” where a date belongs.', { text });
    return day;
  }
  if (!['integer', 'number'].includes(type)) return value;
  const number = amountOf(value);
  if (number === undefined) throw new Unusable('The file holds “{text}” where an amount belongs.', { text });
  if (type === 'integer') return round(number);
  return decimals === undefined ? number : Number(number.toFixed(decimals));
}

/**
 * Keeps only the form data that the return knows: an unknown key could control the program, and a wrong type could
 * break it.
 */
function knownData(content: Json, metadata: RuleMetadata): FormData {
  const tables = new Set(Object.values(metadata).flatMap(({ parent = [] }) => parent));
  const known = (data: Json): FormData =>
    Object.fromEntries(
      Object.entries(data).flatMap(([key, value]) => {
        if (Array.isArray(value)) return tables.has(key) ? [[key, value.filter(isRecord).map(known)]] : [];
        const record = recordOf(metadata, key);
        return record && !isRecord(value) ? [[key, valueFor(record, value)]] : [];
      }),
    );
  return known(content);
}

/**
 * Ticks the schedules for which a return JSON has data. The file does not contain the ticks themselves, and the figures
 * of a schedule without a tick do not count.
 */
function withTicks(formData: FormData, schedules: ScheduleEntities): FormData {
  const byEntity = schedulesByEntity(schedules);
  const flags = Object.keys(formData).flatMap((key) => schedulesOf(key, byEntity));
  return { ...Object.fromEntries(flags.map((flag) => [flag, true])), ...formData };
}

interface FormFiles {
  template: Template;
  metadata: RuleMetadata;
  schedules: ScheduleEntities;
}

/** Converts the file of another program, a return JSON or plain form data, to the form data of a draft. */
export function draftOf(content: Json, { template, metadata, schedules }: FormFiles, year: string): FormData {
  if ('personalInfo' in content)
    throw new Unusable(
      'This file holds pre-filled data, not a return. Go back and choose “Import pre-filled data from a file”.',
    );
  const isReturnJson = 'ITRForm7' in content;
  const formData = isReturnJson
    ? withTicks(knownData(new JsonObjectCreator().pull(content, template), metadata), schedules)
    : knownData(content, metadata);
  const pan = checkIdentity(
    {
      form: isReturnJson ? 'ITR-7' : content.itrType,
      year: formData.ITR_Form_Ass_Year,
      pan: formData.OrgFirmInfo_PAN || formData.PersonalInfo_PAN,
    },
    { year },
  );
  return {
    ...drawable(formData),
    itrType: 'itr7',
    ITR_Form_Ass_Year: year,
    OrgFirmInfo_PAN: pan,
    PersonalInfo_PAN: pan,
  };
}

/** Whether a value holds an answer that a copy of it lacks. */
function lacks(copy: unknown, value: unknown): boolean {
  if (!isRecord(value) && !Array.isArray(value)) return !!value && !isGiven(copy);
  return Object.entries(value).some(([name, member]) => lacks(own(copy, name), member));
}

/** The name of a part on the form, such as “Schedule OS” or “Part B-TTI”. */
const titleOf = (part: string) =>
  part.replace(/^Schedule_?/, 'Schedule ').replace(/^Part_?([AB])_?/, 'Part $1-');

/**
 * The parts of a return JSON with answers that are missing in the form data, because this program does not support
 * them yet.
 */
export function partsLeftOut({ ITRForm7: parts }: Json, formData: FormData, template: Template): string[] {
  const taken = new JsonObjectCreator().push(formData, template).ITRForm7;
  return Object.entries(isRecord(parts) ? parts : {})
    .filter(([name, part]) => /^(Part|Schedule)/.test(name) && lacks(own(taken, name), part))
    .map(([name]) => titleOf(name));
}
