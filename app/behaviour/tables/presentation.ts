/** How rows are shown and named to screen readers. */
import { guarded } from '../../../engine/members';
import { currentRows, write } from '../../brenn-core/place';
import { all, inside, setShown, textOf } from '../elements';
import { editHandler, paginationHandler, removeHandler } from './rows';

/** Names the tick box of a row by the text that it points to, which may be the same in every row. */
export const addAriaLabelToCheckbox = guarded(
  undefined,
  (row: Element) => {
    const [box] = [
      ...inside(row, '[type="checkbox"][aria-labelledby]'),
      ...inside(row, '.cust-checkbox[aria-labelledby]'),
    ];
    if (box?.classList.contains('aria-dynamiclablecheckbox')) {
      const label = inside(row, '.aria-dynamiclable').find((element) => element.checkVisibility());
      if (label) box.setAttribute('aria-label', textOf(label));
    } else if (box && !box.classList.contains('aria_defaultchk_box')) {
      const [label] = inside(row, `#${CSS.escape(box.getAttribute('aria-labelledby')!)}`);
      box.setAttribute('aria-label', textOf(label));
      box.removeAttribute('aria-labelledby');
    }
    addAriaLabelData(row);
  },
  'error in addAriaLabelToCheckbox function:',
);

/** Gives the label of a row an id of its own, and lets what it names point to it. */
export const addAriaLabelData = guarded(undefined, (row: Element) => {
  const labels = inside(row, '.arialabelkey');
  const named = inside(row, '.arialabelvalue');
  if (labels.length !== 1 || named.length === 0) return;
  labels[0].id += 1000 + Math.floor(Math.random() * 9000);
  named.forEach((element) => element.setAttribute('aria-labelledby', labels[0].id));
});

export const aria_checkboxHandler = (table: Element) =>
  inside(table, '.veskselectedelm').forEach(addAriaLabelToCheckbox);

/** Copies answers into the radio fields that mirror them, and gives the rows their own picture texts. */
export const copyData_FromActualFieldToRadioField = guarded(undefined, (table: Element) => {
  const said = table.getAttribute('default-data-radiovalues');
  if (said) {
    const copies: Record<string, string> = JSON.parse(said[1] === "'" ? said.replaceAll("'", '"') : said);
    const entity = table.getAttribute('formarrayname')!;
    const rows = currentRows(entity);
    const copied = (row: (typeof rows)[0]) =>
      Object.fromEntries(
        Object.entries(copies)
          .filter(([from]) => row[from])
          .map(([from, to]) => [to, row[from]]),
      );
    if (rows.length > 0) write({ [entity]: rows.map((row) => ({ ...row, ...copied(row) })) });
  }
  all('.veskselectedelm').forEach(
    guarded(undefined, (row: HTMLElement, i: number) => {
      for (const element of inside(row, '[popover="true"][aria_alt]')) {
        const texts = element.getAttribute('aria_alt')!.match(/(["']).*?\1/g) ?? [];
        if (texts[i]) element.setAttribute('alt', texts[i].slice(1, -1));
      }
    }),
  );
  aria_checkboxHandler(table);
});

/** Fills the names that stand as <<id>> in the labels of rows by what the row shows there. */
export const aria_ReplaceAriaLabelText = guarded(
  undefined,
  (table: Element | null | undefined, row?: Element) => {
    for (const element of inside(table ?? row, '.aria_replacelabeltext')) {
      const own = element.closest('.veskselectedelm');
      const label = (element.getAttribute('aria-label') ?? '').replace(/<<(\w*)>>/g, (_, id: string) => {
        const [shown] = id ? inside(own, `#${CSS.escape(id)}`) : [];
        return shown?.matches('input, label') ? textOf(shown) : '';
      });
      element.setAttribute('aria-label', label);
    }
  },
);

const FOCUSABLE = 'input, select, textarea, button, a[href], [tabindex="0"], .invalid-feedback';

/** The first field of a dialog gets the focus; of a date it is the one that is typed into. */
export function focusFirstElementForModal(popUp: Element) {
  setTimeout(() => {
    const first = inside(popUp, FOCUSABLE).find((element) => !element.matches(':disabled'));
    const date = first?.closest('.date');
    (date ? inside(date, 'input')[1] : first)?.focus();
  });
}

/** Makes the controls of drawn rows work. One that names a dialog asks there first. */
export const assignFunctons = guarded(undefined, (table: Element) => {
  const wire = (selector: string, act: (control: HTMLElement) => void) => {
    for (const control of inside(table, selector)) control.onclick = () => act(control);
  };
  wire('.vesk_repetative_delete:not([data-target])', removeHandler);
  wire('.vesk_repetative_edit:not(.without_handler)', editHandler);
  wire('.vesk_repetative_prev', (control) => paginationHandler(control, 'prev'));
  wire('.vesk_repetative_next', (control) => paginationHandler(control, 'next'));
});

/** Shows the rows from the first position up to the end, and hides the others. */
export const showCurrentPageRows = guarded(undefined, (first: number, end: number, table: Element) => {
  if (table.hasAttribute('initialempty')) return;
  const body = table.querySelector('.vesk_table_repeatative > tbody') ?? table;
  Array.from(body.children).forEach((row, i) => setShown(row, i >= first && i < end));
});
