/*
 * Declares the chapter for Part A-BS: its pages, the flag that turns it on, and the condition that
 * makes it required. That condition joins the income of the whole return with two checks taken
 * from application.ts.
 */
import { infoOf, all, any, chapter, greater, isOpen } from '../../define';
import { Applies } from '../../ticks';
import { incomeBeforeExemption } from '../../whole-return';
import { balanceChecks, othersAreStillEmpty } from './application';
import * as BalanceSheet from './fields';

/**
 * The check is found by the field it belongs to, so `balanceChecks` must keep a rule on that
 * field: the `!` silences the compiler, and `isOpen` would otherwise get undefined.
 */
const { rules } = infoOf(balanceChecks);
const isStillEmpty = rules.find(({ field }) => field === balanceChecks.TempEntityPDM2_Temp1)!;

/**
 * With an income of 50,000, one open check of the two is enough to keep the schedule required;
 * with an income of 0 neither matters. `Object.values` takes every export of fields.ts, so export
 * nothing but entities and tables there.
 */
export const partABS = chapter('Balance sheet', 'तुलनपत्र', {
  code: ['Part A-BS', 'भाग क-बीएस'],
  pages: ['Sources_of_Funds_BS_ITR7', 'Application_of_Funds_BS_ITR7', 'PartA_BS_itr7'],
  flag: Applies.balanceSheet.key,
  // The schedule is required if there was income, until the user says that nothing was left.
  neededWhile: all(greater(incomeBeforeExemption, 0), any(isOpen(isStillEmpty), isOpen(othersAreStillEmpty))),
  entities: Object.values(BalanceSheet),
});
