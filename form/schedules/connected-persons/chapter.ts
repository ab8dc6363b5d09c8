import { all, anyRow, chapter, isFilled, notEqual } from '../../define';
import { RELATION, AuthorFounderDtls5percent as NamedInPartA } from '../../general/founder-fields';
import * as Persons from './fields';
import { Applies } from '../../ticks';

const { Relation } = NamedInPartA;

export const scheduleK = chapter('Connected persons', 'जुड़े व्यक्ति', {
  code: ['Schedule K', 'अनुसूची "के"'],
  pages: ['schedule_k_itr7'],
  flag: Applies.persons.key,
  // Not required if Part A names only shareholders, because no table of this schedule asks for them.
  neededWhile: anyRow(NamedInPartA, all(isFilled(Relation), notEqual(Relation, RELATION.shareholder))),
  entities: Object.values(Persons),
});
