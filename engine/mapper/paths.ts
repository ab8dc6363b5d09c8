/**
 * The grammar of the mapping template. Keys name places in the form data (`Table[Table_A,Inner[Inner_X]]`),
 * values places in the return JSON (`Root.List[A,Sub[X]]`); a name may carry a directive: `A$$(integer|0|required)$$`.
 */
export type MappingTemplate = Record<string, string>;

/** In template files the entries are either at the top level or under `mappingTemplate`. */
export const unwrap = (template: MappingTemplate | { mappingTemplate: MappingTemplate }): MappingTemplate =>
  typeof template.mappingTemplate === 'object' ? template.mappingTemplate : (template as MappingTemplate);

export interface Directive {
  type: string;
  default: string;
  flag: string;
}

const DIRECTIVES = /\$\$\(\w+\|[^$]*\|\w*\)\$\$/g;

export const withoutDirectives = (path: string): string => path.replace(DIRECTIVES, '');

const unescaped = (text: string) => text.replaceAll('&dot;', '.').replaceAll('&comma;', ',');

function readName(written: string): { name: string; directive?: Directive } {
  const start = written.indexOf('$$(');
  const end = written.lastIndexOf(')$$');
  if (start === -1 || end < start) return { name: written };
  const name = written.slice(0, start) + written.slice(end + 3);
  const parts = written.slice(start + 3, end).split('|');
  if (parts.length !== 3) return { name };
  return { name, directive: { type: parts[0], default: unescaped(parts[1]), flag: parts[2] } };
}

const names = new Map<string, ReturnType<typeof readName>>();

/**
 * Splits a name in the template, such as `A$$(integer|0|required)$$`, into the name in the data (`A`) and its
 * directive.
 */
export function nameOf(written: string): { name: string; directive?: Directive } {
  const known = names.get(written) ?? readName(written);
  names.set(written, known);
  return known;
}

/** Where a value is within an object: the names of the members that contain it, its own name, and its directive. */
export type Place = { parents: string[] } & ReturnType<typeof readName>;

export function placeAt(way: string[] | string): Place {
  const names = [way].flat();
  return { parents: names.slice(0, -1), ...nameOf(names.at(-1) ?? '') };
}

/** Splits a text at a delimiter, except within brackets. */
export function split(text = '', delimiter: string): string[] {
  const pieces: string[] = [];
  let depth = 0;
  let start = 0;
  for (let at = 0; at < text.length; at++) {
    if ('[{'.includes(text[at])) depth++;
    else if (']}'.includes(text[at])) depth--;
    else if (text[at] === delimiter && depth === 0) {
      pieces.push(text.slice(start, at));
      start = at + 1;
    }
  }
  return start < text.length ? [...pieces, text.slice(start)] : pieces;
}

export function replaceFirstAndLastBrackets(path: string): string {
  const open = path.indexOf('{');
  const close = path.lastIndexOf('}');
  const square = path.indexOf('[');
  if (open === -1 || close < open || (square !== -1 && square < open)) return path;
  return `${path.slice(0, open)}[${path.slice(open + 1, close)}]${path.slice(close + 1)}`;
}

/** The text within the outermost brackets of a path; undefined if it has none. */
export function insideBrackets(path: string): string | undefined {
  const start = path.search(/[[{]/);
  if (start === -1) return undefined;
  return path.slice(start + 1, path.lastIndexOf(path[start] === '[' ? ']' : '}'));
}

export const beforeBrackets = (path: string): string => path.split(/[[{]/, 1)[0];

/**
 * With "push", returns the first path without its members. With "pull", returns the second path, its members paired
 * with those of the first: `R.L[A,B]` and `E[X,Y]` give `E[A/X,B/Y]`.
 */
export function getRestructuredPath(first: string, second: string, mode: string): string {
  if (mode !== 'pull') {
    const start = beforeBrackets(first);
    return first[start.length] === '[' ? `${start}[]` : start;
  }
  const [own, other] = [first, second].map(replaceFirstAndLastBrackets);
  const members = insideBrackets(other);
  if (!members) return other;
  const [ownMembers, otherMembers] = [insideBrackets(own), members].map((inside) => split(inside, ','));
  const pairs =
    ownMembers.length === otherMembers.length
      ? ownMembers.map((member, i) => `${member}/${otherMembers[i]}`)
      : [];
  return `${beforeBrackets(other)}[${pairs}]`;
}

/** Splits the value of a template entry into single paths: `P,Q{A,B}` gives `P{A,B}` and `Q{A,B}`. */
export function getMultipleSources(value: string): string[] {
  const start = beforeBrackets(value);
  const brackets = value.slice(start.length);
  return start.includes(',') ? start.split(',').map((target) => target + brackets) : [value];
}
