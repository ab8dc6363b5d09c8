/** Labels for screen readers in markup that a script has added. The fields of pages have their labels already. */
import type { Row } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { isDrawnByPage, setRows } from '../../return-page/page/element-models';
import { all, inside, textOf, type Target } from '../elements';
import { getFormData } from '../live';
import { focusFirstElementForModal } from '../tables';

const LOWEST = 1000;

/**
 * Gives the label of a row its own id, and lets the values of the row refer to that id. At first, the labels in all
 * rows have the same id, because the rows are made from one template.
 */
export const addAriaLabelData = guarded(undefined, (row: Element) => {
  const [key, ...more] = inside(row, '.arialabelkey');
  const values = inside(row, '.arialabelvalue');
  if (!key || more.length > 0 || values.length === 0) return;
  key.id += LOWEST + Math.floor(Math.random() * 9 * LOWEST);
  values.forEach((value) => value.setAttribute('aria-labelledby', key.id));
});

/** The class of tick boxes with several labels, of which each row shows one. */
const FOLLOWS = 'aria-dynamiclablecheckbox';

/**
 * The element that labels a tick box: the visible one if there are several, otherwise the one whose id the box names.
 */
function labelOf(box: Element, row: Element) {
  if (box.classList.contains(FOLLOWS))
    return inside(row, '.aria-dynamiclable').find((element) => element.checkVisibility());
  const id = CSS.escape(box.getAttribute('aria-labelledby')!);
  return box.classList.contains('aria_defaultchk_box') ? undefined : inside(row, `[id="${id}"]`)[0];
}

export const addAriaLabelToCheckbox = guarded(
  undefined,
  (row: Element) => {
    if (isDrawnByPage(row)) return;
    const boxes = ['[type="checkbox"]', '.cust-checkbox'];
    const [box] = boxes.flatMap((kind) => inside(row, `${kind}[aria-labelledby]`));
    const label = box && labelOf(box, row);
    if (label) box.setAttribute('aria-label', textOf(label));
    if (label && !box.classList.contains(FOLLOWS)) box.removeAttribute('aria-labelledby');
    addAriaLabelData(row);
  },
  'error in addAriaLabelToCheckbox function:',
);

export const aria_checkboxHandler = (table: Element) =>
  inside(table, '.veskselectedelm').forEach(addAriaLabelToCheckbox);

/** Replaces placeholders in labels with values of the row, as in “Delete <<name>>”. */
export const aria_ReplaceAriaLabelText = guarded(undefined, (table: Target, row?: Target) => {
  for (const element of inside(table || row, '.aria_replacelabeltext')) {
    const place = element.closest('.veskselectedelm');
    const valueOf = (id: string) =>
      inside(place, `[id="${CSS.escape(id)}"]`).filter((found) => found.matches('input, label'));
    const label = element.getAttribute('aria-label') ?? '';
    element.setAttribute(
      'aria-label',
      label.replace(/<<(\w*)>>/g, (_, id) => textOf(valueOf(id)[0])),
    );
  }
});

/** Copies answers to the radio buttons that show them, and gives the icons of each row their own alternative text. */
export const copyData_FromActualFieldToRadioField = guarded(undefined, (table: Element) => {
  if (isDrawnByPage(table)) return;
  const written = table.getAttribute('default-data-radiovalues');
  const entity = table.getAttribute('formarrayname') ?? '';
  const rows = getFormData(entity, true) as Row[] | null;
  if (written && rows?.length) {
    const pairs = Object.entries<string>(
      JSON.parse(written[1] === "'" ? written.replaceAll("'", '"') : written),
    );
    const copied = (row: Row) => pairs.flatMap(([from, to]) => (row[from] ? [[to, row[from]]] : []));
    setRows(
      entity,
      rows.map((row) => ({ ...row, ...Object.fromEntries(copied(row)) })),
    );
  }
  const brought = all('.veskselectedelm').filter((row) => !isDrawnByPage(row));
  brought.forEach((row, i) => {
    for (const icon of inside(row, '[popover="true"][aria_alt]')) {
      const texts = [...icon.getAttribute('aria_alt')!.matchAll(/(["'])(.*?)\1/g)];
      if (texts[i]) icon.setAttribute('alt', texts[i][2]);
    }
  });
  aria_checkboxHandler(table);
});

/** The element that had the focus before a pop-up was opened. */
const before = new WeakMap<Element, Element | null>();

/**
 * Wraps a handler for the pop-ups of scripts. The handlers keep screen readers inside an open pop-up, and return the
 * focus when it closes. Dialog elements are skipped, since the browser does that for them.
 */
const onPopUp = (work: (popUp: HTMLElement) => void) => (event: Event) => {
  if (!(event.target instanceof HTMLDialogElement)) work(event.target as HTMLElement);
};
export const ariaOn_ModalShow = onPopUp((popUp) => {
  before.set(popUp, document.activeElement);
  popUp.removeAttribute('aria-hidden');
  popUp.setAttribute('aria-modal', 'true');
  focusFirstElementForModal(popUp);
});
export const ariaBefore_ModalHide = onPopUp((popUp) => {
  if (popUp.contains(document.activeElement)) (document.activeElement as HTMLElement).blur();
});
export const ariaOn_ModalHide = onPopUp((popUp) => {
  popUp.removeAttribute('aria-modal');
  popUp.setAttribute('aria-hidden', 'true');
  (before.get(popUp) as HTMLElement | null)?.focus();
});
