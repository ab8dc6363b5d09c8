import { guarded, heard } from '../../../engine/members';

type Hooks = Record<string, (...args: never[]) => unknown>;

const names = window as unknown as Record<string, unknown>;

/** Shared global functions that the script of the shown page has replaced. */
let replaced: Record<string, unknown> = {};

/**
 * Makes the functions of a page script available as globals. The functions that they replace are restored for the next
 * page.
 */
export function definePageHooks(hooks: Hooks = {}) {
  Object.assign(names, replaced);
  replaced = {};
  for (const [name, hook] of Object.entries(hooks)) {
    if (names[name]) replaced[name] = names[name];
    names[name] = hook;
  }
}

/** Calls the global function with the given name, if there is one. */
export const callACallbackFunction = heard((name: string | null | undefined, ...args: unknown[]) => {
  const hook = name ? names[name] : undefined;
  if (typeof hook === 'function') hook(...args);
});
/** Like `callACallbackFunction`, but an error is logged instead of thrown. */
export const hook = guarded(undefined, callACallbackFunction);

/** Calls a function of the program that scripts may have replaced. If the replacement fails, the original runs. */
export function callOverride(name: string, own: () => unknown, ...args: unknown[]) {
  try {
    callACallbackFunction(name, ...args);
  } catch (error) {
    console.error(error);
    own();
  }
}
