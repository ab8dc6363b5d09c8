import type { FormData } from '../../../engine/context';

/** The value of an expression of the page data, over named values and all global names. A bad one throws. */
export function evaluate(expression: string, values: FormData = {}): unknown {
  const names = Object.keys(values).filter((name) => /^[\p{L}_$][\p{L}\d_$]*$/u.test(name));
  return new Function(...names, `return (${expression})`)(...names.map((name) => values[name]));
}
