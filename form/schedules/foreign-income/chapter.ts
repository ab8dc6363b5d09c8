/*
 * Registers two chapters under the same foreign-income tick, one for the table of countries and
 * one for the relief claimed on them.
 */
import { chapter } from '../../define';
import * as Relief from './relief-fields';
import { Incomes } from '../../ticks';
import { IncomeByCountry } from './fields';

export const scheduleFSI = chapter('Income from outside India', 'भारत के बाहर से आय', {
  code: ['Schedule FSI', 'अनुसूची एफएसआई'],
  pages: ['schedule_FSI_itr7'],
  flag: Incomes.foreign.key,
  entities: [IncomeByCountry],
});

/**
 * Takes every export of relief-fields.ts as an entity, so an export added there joins this
 * chapter.
 */
export const scheduleTR = chapter('Relief for tax paid abroad', 'विदेश में चुकाए गए कर की राहत', {
  code: ['Schedule TR', 'अनुसूची टीआर'],
  pages: ['schedule_TR_itr7'],
  flag: Incomes.foreign.key,
  entities: Object.values(Relief),
});
