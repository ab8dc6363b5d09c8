import { loadOptions } from './brenn-core/return/options';
import { answerRequests } from './brenn-core/test-requests';

/** For tests: loads the option lists from generated files, as the program does from its data files. */
export async function optionsFrom(files: Record<string, unknown>) {
  answerRequests(({ address }) => files[address.replace(/^\/assets\/|\?.*$/g, '')]);
  await loadOptions();
}
