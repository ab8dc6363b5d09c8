import { about, all, any, chapter, greater, isSaidRight, isYes, not } from '../../define';
import { ScheduleAI } from '../aggregate-income/fields';
import { ScheduleVC } from '../contributions/fields';
import { Applies } from '../../ticks';
import { balanceChecks } from './application';
import * as BalanceSheet from './fields';

const { rules } = about(balanceChecks);
const isStillEmpty = rules.find(({ field }) => field === balanceChecks.TempEntityPDM2_Temp1)!;

export const partABS = chapter('Balance sheet', 'तुलनपत्र', {
  code: ['Part A-BS', 'भाग क-बीएस'],
  pages: ['Sources_of_Funds_BS_ITR7', 'Application_of_Funds_BS_ITR7', 'PartA_BS_itr7'],
  flag: Applies.balanceSheet.key,
  // Whoever had income has something left of it, or says that he has not.
  neededWhile: all(
    any(greater(ScheduleAI.TotalofAggregateIncomes, 0), greater(ScheduleVC.TotalContribution, 0)),
    not(any(isYes(BalanceSheet.Agreement.IsNothingLeft), isSaidRight(isStillEmpty))),
  ),
  entities: Object.values(BalanceSheet),
});
