import type { FormData } from '../../engine/context';

let scope: FormData = {};

/** Sets the values that the next conditions name. */
export const prepareEval = (values: FormData) => void (scope = values);

/** The value of a condition of the routing data; one that cannot be computed does not hold. */
export function evalExpression(expression: string): unknown {
  const names = Object.keys(scope).filter((name) => /^[\p{L}_$][\p{L}\d_$]*$/u.test(name));
  try {
    return new Function(...names, `return (${expression})`)(...names.map((name) => scope[name]));
  } catch (error) {
    console.error(`The condition ${expression} cannot be judged`, error);
  }
}
