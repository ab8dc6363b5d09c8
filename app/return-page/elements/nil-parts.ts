import type { LineData, StatementData } from '../../../form/define';
import type { Sheet } from '../page/sheet';

type Elements = StatementData['elements'];

const rangeOf = ({ sum, parts = 0 }: LineData, place: number) =>
  sum === 'above' ? [place + 1, place + 1 + parts] : [place - parts, place];

/**
 * Finds the sums whose lines can be folded away, because all of them are nil and the user has typed none. Returns the
 * positions of these sums, without those that are part of another one.
 */
export function nilSums(elements: Elements, sheet: Sheet): number[] {
  const isNil = (element: Elements[number]) =>
    element.is !== 'line' ||
    (sheet.control(element.elements[0].key)?.computed !== false &&
      !Number(sheet.read(element.elements[0].key)));
  const sums = elements.flatMap((element, place) => {
    if (element.is !== 'line' || !element.parts || !isNil(element)) return [];
    const [from, to] = rangeOf(element, place);
    return elements.slice(from, to).every(isNil) ? [{ place, from, to }] : [];
  });
  const isInside = ({ place }: (typeof sums)[number]) =>
    sums.some(({ from, to }) => place >= from && place < to);
  return sums.filter((sum) => !isInside(sum)).map(({ place }) => place);
}

export const partsOf = (elements: Elements, sums: number[]): Set<Elements[number]> =>
  new Set(sums.flatMap((place) => elements.slice(...rangeOf(elements[place] as LineData, place))));
