type Bound<M> = {
  [K in keyof M]: M[K] extends (context: never, ...args: infer A) => infer R ? (...args: A) => R : M[K];
};

type Member<C> = (context: C, ...args: never[]) => unknown;

/** Binds the functions of a module to a context, so that formulas can call them without passing it. */
export function bindTo<C, M extends Record<keyof M, Member<C>>>(context: C, members: M): Bound<M> {
  const bound = Object.entries<Member<C>>(members).map(([name, member]) => [
    name,
    member.bind(null, context),
  ]);
  return Object.fromEntries(bound);
}

/**
 * Wraps a function so that it never throws. If it fails, the error is logged after the texts in `says`, and `neutral`
 * is returned.
 */
export function guarded<A extends unknown[], R>(
  neutral: NoInfer<R>,
  work: (...args: A) => R,
  ...says: string[]
) {
  return (...args: A): R => {
    try {
      return work(...args);
    } catch (error) {
      console.error(...says, error);
      return (Array.isArray(neutral) ? [] : neutral) as R;
    }
  };
}

/**
 * Calls a method that scripts may have replaced. If their replacement fails, the error is logged and the original
 * method is called.
 */
export function callReplaceable<N extends string, A extends unknown[]>(
  owner: Record<N, (...args: A) => unknown>,
  name: N,
  ...args: A
): unknown {
  const own = (Object.getPrototypeOf(owner) as typeof owner)[name];
  if (owner[name] === own) return owner[name](...args);
  try {
    return owner[name](...args);
  } catch (error) {
    console.error(error);
    return own.apply(owner, args);
  }
}
