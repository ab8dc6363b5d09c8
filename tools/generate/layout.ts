/** Computes numbers, indentation and columns for the lines of a statement or a grid. */
import {
  infoOf,
  expressionOf,
  type Chapter,
  type Element,
  type Entity,
  type Field,
  type Grid,
  type Line,
  type Sign,
  type Statement,
  type Sum,
  type Test,
  type Text,
} from '../../form/define';
import { allElements } from './exits';
import { namesOf, type Form } from './form';
import { cellOf } from './statements';

export interface LaidLine {
  is: 'line';
  number: string;
  depth: number;
  inner: boolean;
  sign?: Sign;
  sum?: Sum;
  ofInner?: boolean;
  parts?: number;
  source?: Text;
  text?: Text;
  when?: Test;
  field: Field;
}
type Parts = Statement['parts'];
type LaidHeading = Extract<Parts[number], { is: 'heading' }>;

export interface LaidStatement {
  title: Text;
  lines: (LaidLine | LaidHeading | Field)[];
}

/**
 * The earlier lines of the same total. If one of them is a subtotal or is subtracted, the lines after it are labelled
 * "add".
 */
interface Siblings {
  count: number;
  needSign: boolean;
  /** True for the outermost lines of a statement, which are not parts of a total. */
  areApart?: boolean;
}

const isFigure = (of: Field | Entity) => !('kind' in of) || ['amount', 'count', 'rate'].includes(of.kind);

function signOf({ counts, of }: Line<Field | Entity>, siblings: Siblings): Sign | undefined {
  if (!isFigure(of)) return undefined;
  if (counts === 'lessened') return 'less';
  return counts === 'added' && siblings.needSign && !siblings.areApart ? 'add' : undefined;
}

const hasLines = ({ parts }: Line<unknown>) => parts.some(({ is }) => is === 'line' || is === 'group');
const needsSignAfter = (line: Line<unknown>) =>
  line.counts === 'lessened' || (line.counts === 'added' && hasLines(line));

function sumOf(line: Line, isLast: boolean): Sum | undefined {
  if (line.isOutcome) return 'total';
  if (!hasLines(line)) return undefined;
  if (line.first) return 'above';
  return isLast ? 'total' : 'subtotal';
}

const isRoman = (piece: string) => /^[ivx]+$/.test(piece);

/**
 * The full number of a part, from its own number and that of the line around it: "1" in line A is "A 1", and "i" in
 * line 5 c is "5 c i". If the outer number already has a letter or a Roman numeral of the same kind, the part replaces
 * it: "a" in line 5 c is "5 a". Any other number is complete by itself.
 */
function fullNumber(own: string, around: string): string {
  if (/^\d/.test(own) && /^[A-Z]$/.test(around)) return `${around} ${own}`;
  if (!/^[a-z]/.test(own)) return own;
  const before = around.split(' ');
  const kind = isRoman(own.split(' ')[0]);
  const place = before.findIndex((piece) => /^[a-z]/.test(piece) && isRoman(piece) === kind);
  return [...(place < 0 ? before : before.slice(0, place)), own].join(' ').trim();
}

/** Removes the space between digit and letter, as in formulas on the form: 5c, but 2 iii. */
const printed = (number: string) => number.replace(/(\d) ([a-h])(?= |$)/, '$1$2');

/**
 * Arranges the lines of a statement in cards, with amounts in an inner and an outer column. The parts of the first line
 * are in the outer column, like the line itself, because the computation continues from there; parts of other lines are
 * in the inner column.
 */
export function layStatement(
  { title, parts }: Statement,
  sources: (field: Field) => Text | undefined,
): LaidStatement[] {
  const cards: LaidStatement[] = [{ title, lines: [] }];
  const push = (line: LaidStatement['lines'][number]) => cards.at(-1)!.lines.push(line);
  const last = parts.findLast(({ is }) => is === 'line');

  const place = (parts: Parts, around: string, depth: number, inner: boolean, siblings: Siblings) => {
    for (const part of parts) {
      if (part.is === 'group') {
        if (cards.at(-1)!.lines.length > 0) cards.push({ title: part.title, lines: [] });
        else cards.at(-1)!.title = part.title;
        place(part.parts as Parts, around, depth, inner, siblings);
      } else if (part.is !== 'line') push(part);
      else placeLine(part as Line, around, depth, inner, siblings);
    }
  };

  const placeLine = (line: Line, around: string, depth: number, inner: boolean, siblings: Siblings) => {
    const isSum = hasLines(line);
    const number = fullNumber(line.number, around);
    const laid: LaidLine = {
      is: 'line',
      number: printed(number),
      depth,
      inner,
      sign: signOf(line, siblings),
      sum: sumOf(line, line === last),
      source: isSum ? undefined : sources(line.of),
      text: line.text,
      when: line.when,
      field: line.of,
    };
    const isApart = line.first || siblings.count > 0;
    if (laid.sum === 'subtotal' && isApart && !inner) laid.ofInner = true;
    siblings.count++;
    siblings.needSign ||= needsSignAfter(line);
    if (line.first) push(laid);
    const card = cards.at(-1)!;
    const before = card.lines.length;
    const depthInside = isApart ? depth + 1 : depth;
    place(line.parts, number || around, depthInside, inner || isApart, { count: 0, needSign: false });
    if (isSum && card === cards.at(-1)) laid.parts = card.lines.length - before;
    if (!line.first) push(laid);
  };

  place(parts, '', 0, false, { count: 0, needSign: false, areApart: true });
  return cards;
}

interface LaidRow {
  number?: string;
  title: Text;
  cells: (Field | undefined)[];
  sign?: Sign;
  sum?: Sum;
  when?: Test;
  waitsWhile?: Test;
}

export function layGrid({ names, lines }: Grid): LaidRow[] {
  const rows: LaidRow[] = [];
  const place = (parts: Line<Entity>['parts'], around: string, siblings: Siblings) => {
    for (const part of parts) {
      if (part.is === 'heading') rows.push({ number: part.number, title: part.text, cells: [] });
      else if (part.is === 'group') {
        rows.push({ title: part.title, cells: [] });
        place(part.parts, around, siblings);
      } else if (part.is === 'line') {
        const line = part as Line<Entity>;
        const number = fullNumber(line.number, around);
        const isSum = hasLines(line);
        const row: LaidRow = {
          number: number || undefined,
          title: line.text ?? infoOf(line.of).fields[0].label,
          cells: names.map((name) => cellOf(line.of, name)),
          sign: signOf(line, siblings),
          sum: isSum ? (line.first ? 'above' : 'subtotal') : undefined,
          when: line.when,
          waitsWhile: line.waitsWhile,
        };
        siblings.needSign ||= needsSignAfter(line);
        if (line.first) rows.push(row);
        place(line.parts, number, { count: 0, needSign: false });
        if (!line.first) rows.push(row);
      }
    }
  };
  place(lines, '', { count: 0, needSign: false });
  return rows;
}

/** The fields of a page in order, without those in tables. */
export const fieldsOn = (elements: Element[]): Field[] =>
  allElements(elements).flatMap((element) => {
    if (element.is === 'field') return [element];
    if (element.is === 'lookUp') return [element.field];
    if (element.is === 'statement') return fieldsOfParts(element.parts);
    if (element.is === 'grid') return layGrid(element).flatMap(({ cells }) => cells.filter((cell) => !!cell));
    return [];
  });

const fieldsOfParts = (parts: Statement['parts']): Field[] =>
  parts.flatMap((part) => {
    if (part.is === 'field') return [part];
    if (part.is === 'group') return fieldsOfParts(part.parts as Statement['parts']);
    return part.is === 'line' ? [(part as Line).of, ...fieldsOfParts((part as Line).parts)] : [];
  });

const FORMULA = /\((?:if )?\d.* (?:[-+]|than) .*\)/;

/**
 * Returns a function that tells whether the text of some line refers to a line number, as "Income to be applied (2 + 3
 * - 4a)" refers to 2, 3 and 4a. Lines that are referred to are shown even if they are empty.
 */
export function namedIn(elements: Element[]): (number?: string) => boolean {
  const named = allElements(elements)
    .flatMap((element) => (element.is === 'statement' ? layStatement(element, () => undefined) : []))
    .flatMap(({ lines }) =>
      lines.flatMap((line) => (line.is === 'line' ? [line.text ?? line.field.label] : [])),
    )
    .flatMap(([english]) => FORMULA.exec(english)?.[0].match(/\d+(?:[a-z]\b| ?[ivx]+\b)?/g) ?? [])
    .map((number) => number.replace(' ', ''));
  return (number = '') => named.includes(number.replace(' ', ''));
}

const REFERENCE = /@\{([^}.@]+)/g;

/**
 * Returns a function that finds the schedule from which a figure is taken. It finds one only if the figure comes mostly
 * from a single other schedule, and neither the label nor the chapter names that schedule already.
 */
export function sourcesIn({ rules, contents }: Form) {
  const chapters = new Map<string, Chapter>(
    contents.flatMap((chapter) => chapter.entities.flatMap(namesOf).map((name) => [name, chapter])),
  );
  const formulas = new Map(
    rules.flatMap((rule) => (rule.is === 'compute' ? [[rule.field, expressionOf(rule.formula)]] : [])),
  );
  return (field: Field, around?: Chapter): Text | undefined => {
    const own = chapters.get(field.entity || field.key);
    const read = [...(formulas.get(field) ?? '').matchAll(REFERENCE)].map(([, name]) => chapters.get(name));
    const others = read.filter((chapter) => chapter && chapter !== own);
    const isMostlyOwn = read.filter((chapter) => chapter === own).length > others.length;
    const source = new Set(others).size === 1 && !isMostlyOwn ? others[0]! : undefined;
    // Chapters with the same title are alternatives, of which a return has only one.
    if (!source?.code || source.title[0] === around?.title[0]) return undefined;
    return field.label[0].includes(source.code[0]) ? undefined : source.code;
  };
}
