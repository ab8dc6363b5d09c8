import type { FormData } from '../../engine/context';
import { faultOf, newReturn, type OpeningFault, type Sources } from '../../engine/open-return';
import { ruleState } from '../../engine/rules/state';
import { errorAlert } from './gateway/alerts';
import { jVersion } from './platform/environment';
import { evaluate } from './return/evaluate';
import { loadRules } from './return/rules';
import { formDataService } from './services';
import { t } from './texts/translate';

ruleState.loadJson = (path) => new Promise((found) => formDataService.loadJsonChecker(`/${path}`, found));
ruleState.download = (fileName, address) =>
  Object.assign(document.createElement('a'), { href: address, download: fileName }).click();
ruleState.jsonMapper.functionNamed = (name) => evaluate(name);

const FAULTS: Record<OpeningFault, string> = {
  template: 'A data file of the form is missing. Please install the program again.',
  constants: 'A data file of the form is missing. Please install the program again.',
  computation: 'The return could not be computed and was not opened. Your stored data are unharmed.',
};

/** The rules and the script version from which a new return is computed. */
export const sources: Sources = {
  rules: ruleState,
  scriptVersion: jVersion,
  loadPdmTemplate: loadRules,
};

export const openingFailed = (fault: OpeningFault) => errorAlert(false, t(FAULTS[fault]));

/** Computes a new return of a form with the given answers. If that fails, the user is told why. */
export async function computeNewReturn(form: string, answers: FormData): Promise<FormData | undefined> {
  try {
    return await newReturn(sources, form, answers);
  } catch (failure) {
    console.error(failure);
    openingFailed(faultOf(failure));
  }
}
