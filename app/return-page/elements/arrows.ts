const STEPS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };
const columnOf = (element: Element) => element.closest('td')?.cellIndex;

/** The arrow keys move up and down between the amounts of a column, as in a spreadsheet. */
export function moveByArrows(event: KeyboardEvent & { currentTarget: HTMLElement }) {
  const { target, currentTarget, key } = event;
  if (!(key in STEPS) || !(target instanceof HTMLInputElement) || !target.matches('.amount')) return;
  const inputs = currentTarget.querySelectorAll<HTMLInputElement>('input.amount:enabled:not([readonly])');
  const column = [...inputs].filter((input) => columnOf(input) === columnOf(target));
  const next = column[column.indexOf(target) + STEPS[key]];
  if (!next) return;
  event.preventDefault();
  next.focus();
  next.select();
}
