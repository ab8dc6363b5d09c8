/*
 * Ties the house property page and its two entities to the tick that stands for this income.
 */
import { chapter } from '../../define';
import { Incomes } from '../../ticks';
import { Houses, ScheduleHP } from './fields';

export const scheduleHP = chapter('Income from house property', 'गृह संपत्ति से आय', {
  code: ['Schedule HP', 'अनुसूची एचपी'],
  pages: ['Schedule_House_Property_ITR7'],
  flag: Incomes.house.key,
  entities: [Houses, ScheduleHP],
});
