import { isAnswered, isZero, type FormData, type Grid, type Line, type Statement } from './outline';
import { markup, shown, texts, titleRow, type Paper } from './printed-text';

/** Figures stand closer than words; beside more of them there is no room for what a line says. */
const figuresAcross = 118;
const figuresBesideLines = 60;
/** No column is narrower, however short its figures. */
const narrowest = 9;

const isPrinted = ({ ifAnswered }: Line, data: FormData, ...keys: (string | null | undefined)[]) =>
  !ifAnswered || keys.some((key) => key && isAnswered(data[key]) && !isZero(data[key]));

/** A line begins with its number and what it says. */
function lineHead(
  { number = '', label, sign, source }: Line,
  { say, has }: Paper,
  depth = 0,
  columns = 1,
): string {
  const text = [sign && markup`<i>${say(texts[sign])}</i>`, markup`${say(label)}`];
  if (source && has(source)) text.push(markup`<i>${say(source)}</i>`);
  const room = `colspan="${columns}" style="padding-left: ${depth * 4}mm"`;
  return markup`<td class="number">${number}</td>` + `<td ${room}>${text.filter(Boolean).join(' ')}</td>`;
}

const figure = (key: string | null | undefined, paper: Paper) =>
  key ? shown({ type: 'amount' }, paper.data[key], paper) : '';

/**
 * Where its amounts leave no room for the lines, a grid does without the columns that hold nothing; then its lines stand
 * above their amounts, and what is wider than the page goes on in another table.
 */
export function grid(grid: Grid, title: string, paper: Paper): string {
  const { data, say } = paper;
  const { columns, rows } = grid;
  const longestIn = (i: number) =>
    Math.max(
      ...say(columns[i]!)
        .split(' ')
        .map(({ length }) => length),
      ...rows.map(({ keys }) => figure(keys[i], paper).length),
    );
  const widthOf = (places: number[]) => places.length * (1.5 + Math.max(narrowest, ...places.map(longestIn)));
  const all = columns.map((_, i) => i);
  const filled = all.filter((i) => rows.some(({ keys }) => !isZero(data[keys[i] ?? ''] || 0)));
  const places = widthOf(all) > figuresBesideLines ? filled : all;
  if (places.length === 0) return title;
  const isWide = widthOf(places) > figuresBesideLines;
  const size = Math.ceil(places.length / (isWide ? Math.ceil(widthOf(places) / figuresAcross) : 1));
  return places
    .filter((_, i) => i % size === 0)
    .map((_, i) => gridTable(grid, places.slice(i * size, (i + 1) * size), isWide, title, paper))
    .join('');
}

function gridTable(
  { columns, rows }: Grid,
  places: number[],
  isWide: boolean,
  title: string,
  paper: Paper,
): string {
  const { data, say } = paper;
  const body = rows
    .filter((row) => isPrinted(row, data, ...row.keys))
    .map((row) => ({ ...row, hasCells: row.keys.some(Boolean), keys: places.map((i) => row.keys[i]) }))
    .filter(({ hasCells, keys }) => !hasCells || keys.some(Boolean))
    .map((row) => {
      const cells = row.keys.map((key) => markup`<td class="amount">${figure(key, paper)}</td>`).join('');
      const kind = row.hasCells ? (row.sum ?? '') : 'heading';
      if (!isWide) return `<tr class="${kind}">${lineHead(row, paper)}${cells}</tr>`;
      const figures = row.hasCells ? `<tr class="${kind}"><td></td>${cells}</tr>` : '';
      return `<tr class="text ${kind}">${lineHead(row, paper, 0, places.length)}</tr>${figures}`;
    });
  const heads = places.map((i) => markup`<th class="amount">${say(columns[i]!)}</th>`).join('');
  const before = isWide ? 1 : 2;
  return [
    `<table class="lines ${isWide ? 'wide' : ''}"><colgroup><col class="number"></colgroup>`,
    `<thead>${titleRow(title, places.length + before)}<tr>${'<th></th>'.repeat(before)}${heads}</tr></thead>`,
    ...body,
    '</table>',
  ].join('');
}

/** Parts stand in the inner column, what they add up to in the outer one; words take the room of both. */
export function statement({ lines }: Statement, title: string, paper: Paper): string {
  const { data } = paper;
  const answer = ({ key, type = 'text', options, inner, ofInner }: Statement['lines'][number]) => {
    const text = key ? shown({ type, options }, data[key], paper) : '';
    if (type !== 'amount') return markup`<td class="words" colspan="2">${text}</td>`;
    const amount = markup`<td class="amount">${text || '–'}</td>`;
    return inner ? `${amount}<td></td>` : `<td${ofInner ? ' class="parts"' : ''}></td>${amount}`;
  };
  // Words that are not there leave no gap, nor a heading with nothing below it but the sum of what stands above.
  const answered = lines.filter(
    (line) =>
      !line.key || (line.type === 'amount' ? isPrinted(line, data, line.key) : isAnswered(data[line.key])),
  );
  const isSum = ({ sum }: (typeof lines)[number]) => sum === 'subtotal' || sum === 'total';
  const there = answered.filter(({ key }, i) => key || (answered[i + 1]?.key && !isSum(answered[i + 1])));
  const body = there.map((line, i) => {
    // Above the first there is nothing to add it to.
    const { sign, ...first } = line;
    const text = lineHead(i === 0 && sign === 'add' ? first : line, paper, line.depth);
    return `<tr class="${line.key ? (line.sum ?? '') : 'heading'}">${text}${answer(line)}</tr>`;
  });
  return `<table class="lines"><thead>${titleRow(title, 4)}</thead>${body.join('')}</table>`;
}
