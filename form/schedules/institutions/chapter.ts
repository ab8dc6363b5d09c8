/*
 * Describes the four income and expenditure schedules as chapters that share a title and differ in
 * code. Each ties its page and its entities to the flag of one answer in `Applies`.
 */
import { chapter } from '../../define';
import { Applies } from '../../ticks';
import { ScheduleIEIIIDtls } from './ie-3-fields';
import { ScheduleIE_I, ScheduleIE_II } from './ie-1-2-fields';
import { ScheduleIE_IV, ScheduleIEIVDtls } from './ie-4-fields';

export const scheduleIE1 = chapter('Income and expenditure', 'आय और व्यय', {
  code: ['Schedule IE-1', 'अनुसूची आईई-1'],
  pages: ['schedule_ie_1_itr7'],
  flag: Applies.outright.key,
  entities: [ScheduleIE_I],
});

/**
 * `TaxableHeads` is not among the entities, so the rules for its answers need their own condition
 * on this flag.
 */
export const scheduleIE2 = chapter('Income and expenditure', 'आय और व्यय', {
  code: ['Schedule IE-2', 'अनुसूची आईई-2'],
  pages: ['schedule_ie_2_itr7'],
  flag: Applies.associations.key,
  entities: [ScheduleIE_II],
});

export const scheduleIE3 = chapter('Income and expenditure', 'आय और व्यय', {
  code: ['Schedule IE-3', 'अनुसूची आईई-3'],
  pages: ['schedule_ie_3_itr7'],
  flag: Applies.stateFinanced.key,
  entities: [ScheduleIEIIIDtls],
});

/**
 * Lists the table of institutions and also the entity that holds their total.
 */
export const scheduleIE4 = chapter('Income and expenditure', 'आय और व्यय', {
  code: ['Schedule IE-4', 'अनुसूची आईई-4'],
  pages: ['schedule_ie_4_itr7'],
  flag: Applies.smallInstitutions.key,
  entities: [ScheduleIEIVDtls, ScheduleIE_IV],
});
