import type { FormData } from './context';
import { createFormulaHelpers } from './helpers';
import type { Problem } from './lint';
import type { RuleMetadata } from './rule-data';
import { prepareFormulasJS, type Helpers } from './rules/compile';
import { formulasOf, tablesOf } from './rules/dependencies';
import { READ_BY_HELPERS } from './tax/read-by-helpers';

/** The calls of helpers in a formula, each with all that it is handed. */
function callsIn(formula: string): string[] {
  return [...formula.matchAll(/KeltoUtills\.\w+\(/g)].map(({ 0: { length }, index }) => {
    let end = index + length;
    for (let open = 1; open > 0 && end < formula.length; end++)
      open += { '(': 1, ')': -1 }[formula[end]] ?? 0;
    return formula.slice(index, end);
  });
}

/** Made-up values suit few helpers: what these say of them concerns nobody. */
function tryOut(work: () => unknown) {
  const { log, error } = console;
  console.log = console.error = () => {};
  try {
    work();
  } catch {
    // What was read by then is noted.
  } finally {
    Object.assign(console, { log, error });
  }
}

/**
 * Finds helpers that read more of the return than formulas hand them and `READ_BY_HELPERS` says: their figures would miss
 * changes. Each call is tried on a return that holds only what never changes, and notes what else it is asked for. Where they
 * read a name that no field has, they would take its answer for none.
 */
export function checkHelpers(metadata: RuleMetadata, settled: FormData): Problem[] {
  const tables = new Set(Object.values(metadata).flatMap(tablesOf));
  const found = new Map<string, Set<string>>();
  let call = '';
  let helper = '';
  const note = (key: string) => {
    const isField = !(key in settled) && (key in metadata || tables.has(key));
    const known = [call.replaceAll('.', '_'), ...(READ_BY_HELPERS.get(helper) ?? [])];
    if (isField && !known.some((text) => text.includes(key)))
      found.set(helper, (found.get(helper) ?? new Set()).add(key));
  };
  const formData = new Proxy(settled, {
    get: (_, key) => (note(String(key)), settled[String(key)]),
    getOwnPropertyDescriptor: (_, key) => (note(String(key)), Reflect.getOwnPropertyDescriptor(settled, key)),
  });
  const { KeltoUtills, ...others } = createFormulaHelpers({
    formData,
    localFormData: {},
    now: () => new Date(),
  });
  const noted = Object.entries({ ...KeltoUtills } as Helpers).map(([name, member]) => [
    name,
    typeof member === 'function' ? (...given: unknown[]) => ((helper = name), member(...given)) : member,
  ]);

  const calls = new Set(Object.values(metadata).flatMap(formulasOf).flatMap(callsIn));
  const records = [...calls].map((formula) => [formula, { computationInfo: { formula } }]);
  const compiled = prepareFormulasJS(Object.fromEntries(records), {
    ...others,
    KeltoUtills: Object.fromEntries(noted),
  });
  for (const [text, { compFunc }] of Object.entries(compiled)) {
    call = text;
    const { func, argsList, args = {} } = compFunc!;
    tryOut(() => func(...argsList.map((name) => (tables.has(args[name]) ? [] : 1))));
  }

  const fields = new Set(Object.entries(metadata).map(([id, { key = id }]) => key));
  const namesOfNone = [...READ_BY_HELPERS].flatMap(([helper, keys]) => {
    const isCalled = [...calls].some((formula) => formula.startsWith(`KeltoUtills.${helper}(`));
    const unknown = isCalled ? keys.filter((key) => !fields.has(key)) : [];
    return unknown.map((key) => `${helper} reads ${key}, which is no field; correct the name in engine/tax.`);
  });
  const unnamed = [...found].map(
    ([helper, keys]) =>
      `${helper} reads ${[...keys].join(', ')} by itself; name that here, so that its formulas follow.`,
  );
  return [...namesOfNone, ...unnamed].map((message) => ({ key: 'engine/tax/read-by-helpers.ts', message }));
}
