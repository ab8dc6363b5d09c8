import { checkForm } from './check-form';
import { gather, type FormModules } from './form';
import { pageFiles } from './pages';
import { ruleFiles } from './rule-files';
import { tableFiles } from './tables';
import { textFiles } from './texts';
import { ruleData } from './rule-data';

/** Generates all data files that the program reads at run time, by their path in the assets folder. */
export function generate(modules: FormModules): Record<string, unknown> {
  const form = gather(modules);
  checkForm(form);
  const { metadata, messages } = ruleData(form);
  const files = {
    ...ruleFiles(form, metadata, messages),
    ...pageFiles(form),
    ...textFiles(form, messages),
    ...tableFiles(modules, form),
  };
  form.misfits.throwAny();
  return files;
}
