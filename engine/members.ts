type Bound<M> = {
  [K in keyof M]: M[K] extends (context: never, ...args: infer A) => infer R ? (...args: A) => R : M[K];
};

type Member<C> = (context: C, ...args: never[]) => unknown;

/** The functions of a module as formulas call them: by name, without the context. */
export function bindTo<C, M extends Record<keyof M, Member<C>>>(context: C, members: M): Bound<M> {
  const bound = Object.entries<Member<C>>(members).map(([name, member]) => [
    name,
    member.bind(null, context),
  ]);
  return Object.fromEntries(bound);
}

/** A helper must not stop the page: its failure is logged, after what it says of itself, and answered by a neutral value. */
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
 * Calls a method of an object that scripts share: what they have put in its place is heard. Where theirs fails, that is logged,
 * and the program's own does the work.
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
