/*
 * Assembles the objects and functions that formulas and page scripts can call, and ties them to
 * one return. Functions that need the return are passed through `bindTo` with its context, so that
 * callers leave the context out; functions that work on their arguments alone, such as
 * `parseValueByType`, are added as they are. `createFormulaHelpers` joins the groups by name, and
 * each call builds a new set with its own store for intermediate results.
 */
import { _prepareDate2, get_PlatForm_Name, getBrowserName } from './browser';
import * as Checks from './check-digits';
import type { ReturnContext } from './context';
import { countLike, sumOfAlike, sumOfRows } from './counts';
import { splitDateString } from './date-reader';
import * as dates from './dates';
import * as arrays from './for-scripts/arrays';
import {
  _prepareDate,
  age,
  changeExpWithDynamicVal,
  parseValueByType,
  replaceDynamicValue,
  setLocalFormData,
} from './for-scripts/form-data';
import * as tablesForScripts from './for-scripts/tables';
import { getFormData, searchAndGetFormData } from './form-data';
import { bindTo } from './members';
import { isSaidRight } from './said-right';
import { getNumber, percent, percentage, round, roundDown, roundUp, sumOf } from './numbers';
import { isNamedIn, isNamedInPartA } from './persons';
import * as tables from './tables';
import * as accretedIncome from './tax/accreted-income';
import * as capitalGains from './tax/capital-gains';
import * as certificates from './tax/certificates';
import * as taxDates from './tax/dates';
import * as filing from './tax/filing';
import * as forScripts from './tax/for-scripts';
import * as gainsByPeriod from './tax/gains-by-period';
import * as incomeTax from './tax/income-tax';
import * as interest from './tax/interest';
import * as interest234C from './tax/interest-234c';
import * as presence from './tax/presence';
import { emptyScratch, type TaxContext } from './tax/for-scripts/scratch';
import * as setOff from './tax/set-off';
import * as specialRates from './tax/special-rates';
import * as status from './tax/status';
import * as surcharges from './tax/surcharge';
import * as treatyRelief from './tax/treaty-relief';
import * as values from './tax/values';

/** The object `Arrays` of formulas: functions over a whole table. */
export const createArrays = (context: ReturnContext) => bindTo(context, arrays);

/**
 * `splitDateString` is added outside `bindTo`, so it gets no context. As it comes last, it would
 * win over a function of the same name in `dates`.
 */
export const createDateUtils = (context: ReturnContext) => ({ ...bindTo(context, dates), splitDateString });

/** The functions that formulas and page scripts call without naming an object. */
export const createFreeFunctions = (context: ReturnContext) => ({
  ...bindTo(context, {
    getFormData,
    setLocalFormData,
    replaceDynamicValue,
    changeExpWithDynamicVal,
    age,
    getBrowserName,
    get_PlatForm_Name,
    _prepareDate2,
    countLike,
    sumOfRows,
    sumOfAlike,
    isNamedInPartA,
  }),
  parseValueByType,
  searchAndGetFormData,
  _prepareDate,
  percent,
  percentage,
  roundDown,
  roundUp,
  isNamedIn,
  isSaidRight,
  /** Adds amounts that may have paise, for which "+" is not exact. */
  addUp: (...amounts: number[]) => sumOf(amounts),
});

/**
 * The object `KeltoUtills` of formulas: functions for tax, for interest and for checks of tables. Formulas also store
 * intermediate results on this object.
 */
export function createTaxHelpers(context: ReturnContext) {
  // One object serves both sides: formulas store their intermediate results on it, and the tax
  // functions reach the same values as `scratch` in their context. A second object on either side
  // would break that link.
  const scratch = emptyScratch();
  // The context becomes the prototype instead of being copied, so form data that are replaced on
  // it later are still seen here. `scratch` itself lands on the derived object, and the shared
  // context does not get it.
  const taxContext: TaxContext = Object.assign(Object.create(context), { scratch });
  // The functions are added to `scratch` itself, which is also what is returned; spreading it into
  // a new object would separate what formulas store from what the tax functions read. If two
  // modules export the same name, the later one in the list wins, also over the three functions at
  // the top.
  return Object.assign(scratch, {
    getNumber,
    round,
    percentage,
    ...bindTo(taxContext, {
      ...tables,
      ...tablesForScripts,
      ...values,
      ...presence,
      ...status,
      ...taxDates,
      ...filing,
      ...incomeTax,
      ...surcharges,
      ...specialRates,
      ...setOff,
      ...interest,
      ...interest234C,
      ...accretedIncome,
      ...treatyRelief,
      ...capitalGains,
      ...certificates,
      ...gainsByPeriod,
      ...forScripts,
    }),
  });
}

/** All objects and functions that formulas can use, by name. */
export const createFormulaHelpers = (context: ReturnContext) => ({
  KeltoUtills: createTaxHelpers(context),
  Arrays: createArrays(context),
  DateUtils: createDateUtils(context),
  Checks,
  ...createFreeFunctions(context),
});
