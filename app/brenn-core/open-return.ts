import type { FormData } from '../../engine/context';
import type { Screens } from '../../engine/for-scripts/open-return';
import { faultOf, newReturn, type OpeningFault } from '../../engine/open-return';
import { ruleState } from '../../engine/rules/state';
import { mask, unmask } from './dialogs/busy';
import { errorAlert } from './gateway/alerts';
import { jVersion } from './platform/environment';
import { evaluate } from './return/evaluate';
import { state } from './return/return-state';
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

/** What the opening of a return asks of the screens. */
export const screens: Screens = {
  state,
  rules: ruleState,
  scriptVersion: jVersion,
  loadPdmTemplate: loadRules,
  csvMask: mask,
  csvUnMask: unmask,
  clearPreviousPrefillOnLoad: () => {},
  // Whoever has asked for the return takes it over; the program's global names say who.
  navigateItrCaller: () => {},
  openingFailed: (fault) => errorAlert(false, t(FAULTS[fault])),
};

/** A new return of a form over the given answers. When there can be none, the user is told why. */
export async function computeNewReturn(form: string, answers: FormData): Promise<FormData | undefined> {
  try {
    return await newReturn(screens, form, answers);
  } catch (failure) {
    console.error(failure);
    screens.openingFailed(faultOf(failure));
  }
}
