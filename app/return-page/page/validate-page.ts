import type { FormData, Row } from '../../../engine/context';
import { Control, type ControlError } from '../../brenn-core/return/form';
import { rowView, type Place } from '../../brenn-core/return/place';
import { judgingOver } from '../../brenn-core/return/rules';
import { firstFault, focusOn } from './focus';
import type { ReturnPage } from './return-page';
import type { Table } from './table';

export function validatePage(page: ReturnPage, view: FormData) {
  const rows = new Map<Place | undefined, Row | undefined>();
  judgingOver(view, () => {
    for (const control of page.controls) {
      const { place } = control;
      if (!rows.has(place)) rows.set(place, rowView(view, place));
      control.updateValueAndValidity(rows.get(place), view);
    }
  });
  markConcerned(page);
}

/** Marks as invalid all answers that a failed check compares. One of them also shows the message of the check. */
function markConcerned({ sheets, controls }: ReturnPage) {
  const concerns = new Map<Control, ControlError & { before: Control[] }>();
  for (const sheet of sheets)
    for (const { field, errors } of sheet.controls) {
      if (!field.at || !errors) continue;
      const marked = field.at
        .map((key) => sheet.members[key])
        .filter((member) => member instanceof Control)
        .filter(({ notAsked }) => !notAsked);
      marked.forEach((control, i) => {
        // A message that has its own place on the page is shown only when the user goes on. Until then, the answers are
        // not marked red either.
        const error = field.apart ? { ...errors, msg: '', asksForMore: true } : errors;
        if (!concerns.has(control)) concerns.set(control, { ...error, before: marked.slice(0, i) });
      });
    }
  for (const control of controls) {
    const concern = concerns.get(control);
    const { msg, before } = control.concern.peek() ?? {};
    if (msg !== concern?.msg || before?.length !== concern?.before.length) control.concern.value = concern;
  }
}

/**
 * Focuses the first invalid answer. If it is in a part of a long table that is not shown, the table turns to that part
 * first.
 */
export async function showFault(tables: Table[], controls: () => Control[]) {
  const fault = firstFault(controls());
  if (fault) return focusOn(() => fault);
  const table = tables.find((table) => table.faultOutOfView() !== -1);
  table?.parts.reveal(table.faultOutOfView());
  controls().forEach((control) => control.markAsTouched());
  await focusOn(() => firstFault(controls()));
}
