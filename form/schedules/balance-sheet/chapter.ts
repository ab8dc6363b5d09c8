import { chapter } from '../../define';
import * as BalanceSheet from './fields';
import { Applies } from '../../ticks';

export const partABS = chapter('Balance sheet', 'तुलनपत्र', {
  code: ['Part A-BS', 'भाग क-बीएस'],
  pages: ['Sources_of_Funds_BS_ITR7', 'Application_of_Funds_BS_ITR7', 'PartA_BS_itr7'],
  flag: Applies.balanceSheet.key,
  entities: Object.values(BalanceSheet),
});
