import * as arrays from './arrays';
import { get_PlatForm_Name } from './browser';
import type { ReturnContext } from './context';
import * as dates from './dates';
import * as formData from './form-data';
import { bindTo } from './members';
import * as numbers from './numbers';

/** The object `Arrays` of formulas: what they ask of a whole table. */
export const createArrays = (context: ReturnContext) => bindTo(context, arrays);

/** The object `DateUtils` of formulas. */
export const createDateUtils = (context: ReturnContext) => bindTo(context, dates);

/** The functions that formulas and page scripts call without naming an object. */
export function createFreeFunctions(context: ReturnContext) {
  const { getFormData, setLocalFormData, replaceDynamicValue, changeExpWithDynamicVal, age } = formData;
  const { getBrowserName, _prepareDate2 } = dates;
  const { parseValueByType, searchAndGetFormData, _prepareDate } = formData;
  const { percent, percentage, roundDown, roundUp, sumOf } = numbers;
  return {
    ...bindTo(context, { getFormData, setLocalFormData, replaceDynamicValue, changeExpWithDynamicVal, age }),
    ...bindTo(context, { getBrowserName, get_PlatForm_Name, _prepareDate2 }),
    ...{ parseValueByType, searchAndGetFormData, _prepareDate },
    ...{ percent, percentage, roundDown, roundUp, addUp: (...amounts: number[]) => sumOf(amounts) },
  };
}
