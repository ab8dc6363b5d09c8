/*
 * Offers the bilingual choices for bookkeeping and stock valuation.
 */
import { optionList } from '../define';

export const ACCOUNTING_METHODS = optionList('accountingMethods', [
  ['1', 'Mercantile', 'व्यापारिक'],
  ['2', 'Cash', 'नकद'],
]);
/**
 * This code is written out separately from the list, so change both together.
 */
export const ACCOUNTING_METHOD = { mercantile: '1' } as const;

export const STOCK_VALUATIONS = optionList('stockValuations', [
  ['1', 'Cost or market rate, whichever is less', 'लागत या बाज़ार दर, जो भी कम हो'],
  ['2', 'Cost', 'लागत'],
  ['3', 'Market rate', 'बाज़ार दर'],
]);
