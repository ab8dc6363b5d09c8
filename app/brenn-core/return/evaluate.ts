import type { FormData } from '../../../engine/context';

/**
 * Evaluates a JavaScript expression from the page data over the given values and all global names. An invalid
 * expression throws.
 */
export function evaluate(expression: string, values: FormData = {}): unknown {
  const names = Object.keys(values).filter((name) => /^[\p{L}_$][\p{L}\d_$]*$/u.test(name));
  return new Function(...names, `return (${expression})`)(...names.map((name) => values[name]));
}
