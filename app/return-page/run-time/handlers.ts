import { onAddedInTable } from './add-buttons';
import { onRowChoice } from './options';
import { onReveal, onSelectAll } from './ticks';

/** What tables do by themselves on the controls of their rows, by event and selector. */
export const tableHandlers = {
  click: {
    '.vesk_repetative_add': onAddedInTable,
    '.vesk_repChkAll': onSelectAll,
    '.veskselectedelm:has(.vesk_hidden_row_form) [type="checkbox"]:not(.vesk_hidden_row_form *)': onReveal,
  },
  change: { '.veskselectedelm select': onRowChoice },
};
