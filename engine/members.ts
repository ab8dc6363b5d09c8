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

interface Heard {
  /** The function that scripts get, and call if they extend it. It never leads back to their own function. */
  readonly theirs: unknown;
  /** Where scripts find the function, and may put another in its place. */
  readonly places: [owner: Record<string, unknown>, name: string][];
}
const known = new WeakMap<object, Heard>();

const areSame = (args: unknown[], others: unknown[]) =>
  args.length === others.length && args.every((arg, i) => Object.is(arg, others[i]));

/**
 * Lets scripts replace a function for every caller: the returned function calls the replacement if there is one. If that
 * fails, the error is logged and the program's own function is called. `offer` gives the function to scripts, or
 * `theirs` if they need another.
 *
 * A replacement may call something in the program that calls the same function with the same arguments. That call gets
 * the program's own function, since the replacement would call itself without end.
 */
export function heard<A extends unknown[], R>(
  own: (...args: A) => R,
  theirs: (...args: NoInfer<A>) => NoInfer<R> = own,
): (...args: A) => R {
  const places: Heard['places'] = [];
  /** The calls of replacements that have not returned yet, each with what the program's own function gave meanwhile. */
  const running: { args: A; done?: { result: R } }[] = [];
  const call = (...args: A): R => {
    const place = places.find(([owner, name]) => owner[name] !== theirs && typeof owner[name] === 'function');
    if (!place) return own(...args);
    const around = running.find((other) => areSame(other.args, args));
    if (around) return (around.done = { result: own(...args) }).result;
    const [owner, name] = place as [Record<string, typeof own>, string];
    const current: (typeof running)[number] = { args };
    running.push(current);
    try {
      return owner[name](...args);
    } catch (error) {
      console.error(error);
      return current.done ? current.done.result : own(...args);
    } finally {
      running.splice(running.indexOf(current), 1);
    }
  };
  known.set(call, { theirs, places });
  return call;
}

/** Makes an object the place where scripts find functions, and where they may replace those that are `heard`. */
export function offer<T extends object, M extends object = T>(
  owner: T,
  members = owner as object as M,
): T & M {
  for (const [name, member] of Object.entries(members)) {
    const { theirs = member, places } = known.get(member) ?? {};
    Object.assign(owner, { [name]: theirs });
    places?.push([owner as Record<string, unknown>, name]);
  }
  return owner as T & M;
}

/**
 * Wraps a function so that it never throws. If it fails, the error is logged after the texts in `says`, and `neutral`
 * is returned. Scripts may replace it (`heard`).
 */
export function guarded<A extends unknown[], R>(
  neutral: NoInfer<R>,
  work: (...args: A) => R,
  ...says: string[]
) {
  return heard((...args: A): R => {
    try {
      return work(...args);
    } catch (error) {
      console.error(...says, error);
      return (Array.isArray(neutral) ? [] : neutral) as R;
    }
  });
}

/**
 * Calls a method of an object that is new for each page, which scripts may have replaced. If their replacement fails, the
 * error is logged and the original method is called.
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
