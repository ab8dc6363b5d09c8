import type { FormData, Row } from '../../../engine/context';
import { Control, type ControlError } from '../../brenn-core/return/form';
import { rowView, type Place } from '../../brenn-core/return/place';
import { judgingOver } from '../../brenn-core/return/rules';
import { firstFault, focusOn } from './focus';
import type { ReturnPage } from './return-page';
import type { Table } from './table';

/** Validates all controls of a page over the return as it is now. */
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

/** Marks the answers that a failing check compares; one of them shows its message too. */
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
        // A message in a place of its own is shown only once the user goes on: no answer is red before that.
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

/** Takes the user to the first invalid answer. One in a part of a long table that is not shown is brought up first. */
export async function showFault(tables: Table[], controls: () => Control[]) {
  const fault = firstFault(controls());
  if (fault) return focusOn(() => fault);
  const table = tables.find((table) => table.faultOutOfView() !== -1);
  table?.parts.reveal(table.faultOutOfView());
  controls().forEach((control) => control.markAsTouched());
  await focusOn(() => firstFault(controls()));
}
