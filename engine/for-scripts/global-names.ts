/*
 * Builds the object of names through which scripts call the engine. Some functions are bound to
 * the open return and some to the screens, while those that need neither are passed on unchanged.
 * `prepareFormulasJS` and the `pdmFunctions` accessors share one variable, so a script's latest
 * compilation replaces what later reads of `pdmFunctions` give.
 */
import { _prepareDate3, _prepareDate4, convertSysDate_1 } from '../browser';
import type { FormData, ReturnContext } from '../context';
import { vfSetDynamicDefaultValues } from '../default-values';
import { createFormulaHelpers } from '../helpers';
import { JsonObjectCreator } from '../mapper/json-object-creator';
import { bindTo } from '../members';
import type { ConditionTree, RuleMetadata } from '../rule-data';
import { getConditionFunctionData, getFunc, prepareFormulasJS, type PdmFunctions } from '../rules/compile';
import { getOperator123, parseValue123, prepareCondExp } from '../rules/condition-text';
import { compiledRules, editionOf } from '../rules/state';
import { validators } from '../rules/validate';
import { getArrayEntitiesFromTemplate } from './mapping-paths';
import { _initiateITR, initiateITR, pull, type Screens } from './open-return';
import { getFieldValidations, validate } from './validate';
import { VFCompute } from './vf-compute';

/** The functions of the engine that scripts call by a global name, in addition to those of formulas. */
export function createGlobalNames(context: ReturnContext, screens: Screens) {
  const { rules } = screens;
  let compiled: PdmFunctions | undefined;
  return {
    ...bindTo(context, { validate, ...validators, _prepareDate3, _prepareDate4, convertSysDate_1 }),
    ...bindTo(screens, { initiateITR, _initiateITR, pull }),
    getArrayEntitiesFromTemplate,
    getFieldValidations,
    getFunc,
    getOperator123,
    parseValue123,
    // The wrapper passes on the tree alone, so further arguments from a script have no effect.
    prepareCondExp: (tree: ConditionTree) => prepareCondExp(tree),
    getConditionFunctionData: (tree: ConditionTree, field: string) => getConditionFunctionData(tree, field),
    prepareFormulasJS: (metadata: RuleMetadata) =>
      (compiled = prepareFormulasJS(metadata, createFormulaHelpers(context))),
    // The script names the form, but the year comes from the open return: "itr7" with 2024 selects
    // `itr7_2024`. If no rules are found, the data comes back without defaults.
    vfSetDynamicDefaultValues: (form: string, data: FormData) =>
      vfSetDynamicDefaultValues(
        compiledRules(editionOf({ ...context.formData, itrType: form }), rules),
        data,
      ),
    VFCompute,
    JsonObjectCreator,
    /** The compiled formulas of the open return, or those that a script compiled last. */
    get pdmFunctions() {
      // Evaluated at each read, so copying this object with a spread would freeze the value.
      // Setting undefined brings back the formulas of the open return.
      return compiled ?? rules._vf?.pdmFunctions;
    },
    set pdmFunctions(own) {
      compiled = own;
    },
  };
}
