import { isAnswered, isZero, type FormData, type Grid, type Line, type Statement } from './outline';
import { markup, shown, texts, titleRow, type Paper } from './printed-text';

/** The room for columns of amounts, in characters: across the whole page, and beside the labels of the lines. */
const figuresAcross = 118;
const figuresBesideLines = 60;
/** The least width of a column, in characters. */
const narrowest = 9;

const isPrinted = ({ ifAnswered }: Line, data: FormData, ...keys: (string | null | undefined)[]) =>
  !ifAnswered || keys.some((key) => key && isAnswered(data[key]) && !isZero(data[key]));

/** The HTML of the first two cells of a line: its number and its label. */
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
 * The HTML of a grid. If its columns are too wide for the page, empty ones are left out; if that is not enough, each
 * label gets a row of its own above its amounts, and the columns are split over several tables.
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

/**
 * The HTML of a computation. It has two columns for amounts: the inner one for amounts that are added up, the outer one
 * for their sum. Texts span both columns.
 */
export function statement({ lines }: Statement, title: string, paper: Paper): string {
  const { data } = paper;
  const answer = ({ key, type = 'text', options, inner, ofInner }: Statement['lines'][number]) => {
    const text = key ? shown({ type, options }, data[key], paper) : '';
    if (type !== 'amount') return markup`<td class="words" colspan="2">${text}</td>`;
    const amount = markup`<td class="amount">${text || '–'}</td>`;
    return inner ? `${amount}<td></td>` : `<td${ofInner ? ' class="parts"' : ''}></td>${amount}`;
  };
  // Text lines without an answer are left out. So are headings that are followed by no line, or only by a sum of the
  // lines above them.
  const answered = lines.filter(
    (line) =>
      !line.key || (line.type === 'amount' ? isPrinted(line, data, line.key) : isAnswered(data[line.key])),
  );
  const isSum = ({ sum }: (typeof lines)[number]) => sum === 'subtotal' || sum === 'total';
  const there = answered.filter(({ key }, i) => key || (answered[i + 1]?.key && !isSum(answered[i + 1])));
  const body = there.map((line, i) => {
    // The word "add" is left out in the first line, since there is nothing above to add to.
    const { sign, ...first } = line;
    const text = lineHead(i === 0 && sign === 'add' ? first : line, paper, line.depth);
    return `<tr class="${line.key ? (line.sum ?? '') : 'heading'}">${text}${answer(line)}</tr>`;
  });
  return `<table class="lines"><thead>${titleRow(title, 4)}</thead>${body.join('')}</table>`;
}
