import type { FormData } from './context';
import { createFormulaHelpers } from './helpers';
import type { Problem } from './lint';
import type { RuleMetadata } from './rule-data';
import { prepareFormulasJS, type Helpers } from './rules/compile';
import { formulasOf, tablesOf } from './rules/dependencies';
import { READ_BY_HELPERS } from './tax/read-by-helpers';

/** The helper calls in a formula, each as text with its arguments. */
function callsIn(formula: string): string[] {
  return [...formula.matchAll(/KeltoUtills\.\w+\(/g)].map(({ 0: { length }, index }) => {
    let end = index + length;
    for (let open = 1; open > 0 && end < formula.length; end++)
      open += { '(': 1, ')': -1 }[formula[end]] ?? 0;
    return formula.slice(index, end);
  });
}

/**
 * Calls a helper with made-up arguments, only to see which fields it reads. Errors and logs are ignored, since few
 * helpers accept such arguments.
 */
function tryOut(work: () => unknown) {
  const { log, error } = console;
  console.log = console.error = () => {};
  try {
    work();
  } catch {
    // The error does not matter: the fields that the helper read before it are recorded already.
  } finally {
    Object.assign(console, { log, error });
  }
}

/**
 * Reports each field that a helper reads although neither its arguments nor `READ_BY_HELPERS` name the field. When such
 * a field changes, formulas with this helper would not be recomputed. To find these fields, every call is tried on a
 * return that holds only constants and records which other keys are read. Names in `READ_BY_HELPERS` that belong to no
 * field are reported too.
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
