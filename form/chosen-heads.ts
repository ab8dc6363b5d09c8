import {
  all,
  any,
  check,
  compute,
  equal,
  formula,
  greater,
  ifElse,
  isFilled,
  notEqual,
  required,
  rules,
  section,
  shownWhen,
  type Elements,
  type Field,
  type Formula,
} from './define';

/**
 * Drop-downs for the heads of income of a row. The next one appears once the one before it is filled in, and fields of
 * heads that are not chosen are hidden. `amounts` gives the amount entered under each head. These formulas must read
 * only fields that the user types: a computed field could keep its value after the answers behind it are gone.
 */
export function chosenHeads<Code extends string>(
  choices: readonly [Field<Code>, ...Field<Code>[]],
  amounts: Record<NoInfer<Code>, Formula>,
) {
  const [first, ...others] = choices;

  /**
   * The first head that has an amount but is chosen in no other drop-down. It is filled in for rows imported without
   * heads.
   */
  const entered = (others: Field[]) =>
    Object.entries<Formula>(amounts).reduceRight<Formula | undefined>(
      (next, [head, amount]) =>
        ifElse(all(greater(amount, 0), ...others.map((choice) => notEqual(choice, head))), head, next),
      undefined,
    )!;

  const names = (head: NoInfer<Code>) => any(...choices.map((choice) => equal(choice, head)));

  return {
    names,
    first,
    others: shownWhen(
      any(...choices.map((choice) => isFilled(choice))),
      section(
        'Other heads of income',
        'आय के अन्य शीर्ष',
        ...others.map((choice, i) => shownWhen(any(isFilled(choices[i]), isFilled(choice)), choice)),
      ),
    ),
    under: (head: NoInfer<Code>, ...elements: Elements) => shownWhen(names(head), ...elements),
    rules: rules(
      required(first),
      choices.map((choice, i) =>
        compute(choice, ifElse(isFilled(choice), formula`${choice}`, entered(choices.toSpliced(i, 1))), {
          answerable: true,
          after: choices.slice(i + 1),
        }),
      ),
      others.map((choice, i) =>
        check(choice, {
          when: isFilled(choice),
          brokenWhen: any(...choices.slice(0, i + 1).map((before) => equal(choice, before))),
          says: [
            'This head is chosen already. Choose another one, or none.',
            'यह शीर्ष पहले ही चुना गया है। कोई अन्य चुनें, या कोई न चुनें।',
          ],
        }),
      ),
    ),
  };
}
