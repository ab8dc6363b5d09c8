import { sumOf } from '../../../engine/numbers';
import { normaliseText } from '../../brenn-core/texts/text-search';
import { amountIn, readAmount } from '../page/amount';
import type { cellsIn } from './csv';

type Lines = ReturnType<typeof cellsIn>;

const TOTAL =
  /^(((grand|sub)[ -]?)?total|(कुल |महा|उप[ -])?(योग|जोड)|(total|कुल)( (amount|income|राशि|आय))?):?$/;
/**
 * A name that only contains a word for “total”, such as “Total Gas Ltd”, may belong to an ordinary row. Such a line,
 * like one without a name, counts as a total only if its amounts add up.
 */
const LIKE_TOTAL = /(?<![\p{L}\p{M}])((sub)?totals?|(महा)?योग|जोड|कुल)(?![\p{L}\p{M}])/u;

const amountOf = (cell = '') => readAmount(amountIn(cell) ?? '') ?? 0;

/**
 * Finds the lines that are totals of other lines. If they were imported as rows, their amounts would be counted twice.
 */
export function sumsIn([head, ...lines]: Lines): Lines {
  const rows: number[][] = [];
  let lastSum = 0;
  return lines.filter(({ cells }) => {
    const name = normaliseText(cells.find((cell) => cell.trim())!.trim());
    const amounts = head.cells.map((_, i) => amountOf(cells[i]));
    // A spreadsheet may have rounded each amount by itself, so small differences are allowed.
    const addsUp = (others: number[][]) =>
      others.length > 1 &&
      amounts.every((sum, i) => !sum || Math.abs(sum - sumOf(others.map((row) => row[i]))) < others.length);
    const isUnnamed = cells.every((cell) => !cell.trim() || amountOf(cell));
    const isSum =
      (lines.length > 1 && TOTAL.test(name)) ||
      ((LIKE_TOTAL.test(name) || isUnnamed) &&
        amounts.some(Boolean) &&
        [rows, rows.slice(lastSum)].some(addsUp));
    if (isSum) lastSum = rows.length;
    else rows.push(amounts);
    return isSum;
  });
}
