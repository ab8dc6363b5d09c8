import { chapter } from '../../define';
import * as Persons from './fields';
import { Applies } from '../../ticks';

export const scheduleK = chapter('Connected persons', 'जुड़े व्यक्ति', {
  code: ['Schedule K', 'अनुसूची "के"'],
  pages: ['schedule_k_itr7'],
  flag: Applies.persons.key,
  entities: Object.values(Persons),
});
