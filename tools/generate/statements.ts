import {
  infoOf,
  formula,
  total,
  expressionOf,
  type Entity,
  type Field,
  type Formula,
  type Grid,
  type Line,
  type Page,
  type Rule,
  type Statement,
} from '../../form/define';
import { withEditors } from './exits';
import type { Misfits } from './form';

type Lines<Of> = Line<Of>['parts'];

/** The lines that are added or subtracted in a total, including those in groups. */
const counted = <Of>(parts: Lines<Of>): Line<Of>[] =>
  parts.flatMap((part) => {
    if (part.is === 'line') return part.counts === 'not' ? [] : [part as Line<Of>];
    return part.is === 'group' ? counted(part.parts as Lines<Of>) : [];
  });

/** All lines, including nested ones. */
const linesIn = <Of>(parts: Lines<Of>): Line<Of>[] =>
  parts.flatMap((part) => {
    if (part.is === 'line') return [part as Line<Of>, ...linesIn((part as Line<Of>).parts)];
    return part.is === 'group' ? linesIn(part.parts as Lines<Of>) : [];
  });

/** The field of a grid line in the column with this name. */
export const cellOf = (line: Entity, name: string): Field | undefined =>
  infoOf(line).fields.find((field) => field.name === name);

const isFigure = ({ kind }: Field) => kind === 'amount' || kind === 'count' || kind === 'rate';

/** The formula for the sum of a line's parts; `amountOf` finds the field of a part. */
function sumOfParts<Of>(line: Line<Of>, amountOf: (of: Of) => Field | undefined): Formula | undefined {
  const terms = counted(line.parts).flatMap((part) => {
    const field = amountOf(part.of);
    return field && isFigure(field) ? [{ field, isTakenOff: part.counts === 'lessened' }] : [];
  });
  if (terms.length === 0) return undefined;
  const [first, ...rest] = terms;
  const sum = rest.reduce(
    (sum, { field, isTakenOff }) => ({
      formula: `${sum.formula} ${isTakenOff ? '-' : '+'} ${formula`${field}`.formula}`,
    }),
    formula`${first.field}`,
  );
  return line.through ? line.through(sum) : sum;
}

const sumAt = ({ place }: Line<unknown>, field: Field, formula: Formula): Rule => ({
  is: 'compute',
  field,
  formula,
  place,
  isSum: true,
});

const ofStatement = ({ parts }: Statement): Rule[] =>
  linesIn<Field>(parts).flatMap((line) => {
    const sum = sumOfParts(line, (field) => field);
    return sum ? [sumAt(line, line.of, sum)] : [];
  });

function ofGrid({ names, across, lines }: Grid): Rule[] {
  return linesIn<Entity>(lines).flatMap((line) =>
    names.flatMap((name) => {
      const cell = cellOf(line.of, name);
      if (!cell) return [];
      if (name === across) {
        const others = names.flatMap((other) => (other === across ? [] : (cellOf(line.of, other) ?? [])));
        return others.length > 0 ? [sumAt(line, cell, total(...others))] : [];
      }
      const sum = sumOfParts(line, (entity) => cellOf(entity, name));
      return sum ? [sumAt(line, cell, sum)] : [];
    }),
  );
}

/**
 * Derives the rules for all lines that are sums of their parts. Such a line must not have a formula of its own. Only a
 * cell of a grid may have one, which then replaces the sum.
 */
export function rulesOfLines(pages: Page[], rules: Rule[], misfits: Misfits): Rule[] {
  const own = new Set(rules.flatMap((rule) => (rule.is === 'compute' ? [rule.field] : [])));
  const found = new Map<Field, Rule & { is: 'compute' }>();
  for (const page of pages)
    for (const element of withEditors(page.body)) {
      const made =
        element.is === 'statement' ? ofStatement(element) : element.is === 'grid' ? ofGrid(element) : [];
      for (const rule of made) {
        if (rule.is !== 'compute') continue;
        if (own.has(rule.field)) {
          if (element.is === 'statement')
            misfits.add(`${rule.field.ref} has parts here and a formula of its own; keep one of them.`, page);
          continue;
        }
        const other = found.get(rule.field);
        if (other && expressionOf(other.formula) !== expressionOf(rule.formula))
          misfits.add(`${rule.field.ref} has other parts here than on another page; give it the same.`, page);
        found.set(rule.field, rule);
      }
    }
  return [...found.values()];
}
