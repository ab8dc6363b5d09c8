import { guarded } from '../../../engine/members';

type Hooks = Record<string, (...args: never[]) => unknown>;

const names = window as unknown as Record<string, unknown>;

/** Shared functions that the page on view has replaced by its own. */
let replaced: Record<string, unknown> = {};

/** Makes the functions of a page script known by their names. What they replace comes back with the next page. */
export function definePageHooks(hooks: Hooks = {}) {
  Object.assign(names, replaced);
  replaced = {};
  for (const [name, hook] of Object.entries(hooks)) {
    if (names[name]) replaced[name] = names[name];
    names[name] = hook;
  }
}

/** Calls the function of that name, when there is one. */
export function callACallbackFunction(name: string | null | undefined, ...args: unknown[]) {
  const hook = name ? names[name] : undefined;
  if (typeof hook === 'function') hook(...args);
}
/** The same, where its failure must not keep the rest. */
export const hook = guarded(undefined, callACallbackFunction);

/** Calls a function of the program that scripts may have replaced. Where theirs fails, the program does its own work. */
export function callOverride(name: string, own: () => unknown, ...args: unknown[]) {
  try {
    callACallbackFunction(name, ...args);
  } catch (error) {
    console.error(error);
    own();
  }
}
