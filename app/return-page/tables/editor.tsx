/*
 * Shows the row held by table.editor as a form, either in a modal dialog or as a group within the
 * page, with the same content and buttons. Every way out runs through end, which performs an
 * action on the editor and, unless that returns false, moves the user on. Cancel and, in the
 * dialog, Escape first ask for consent if there are unsaved changes.
 */
import { useEffect, useLayoutEffect, useRef } from 'preact/hooks';
import { ask } from '../../brenn-core/dialogs/ask';
import { t } from '../../brenn-core/texts/translate';
import { callOverride } from '../../brenn-core/pages/page-hooks';
import { SheetProvider, useElements } from '../page/context';
import { showsRow } from '../page/element-models';
import { firstInput, focusOn, saveByEnter } from '../page/focus';
import { Heading } from '../page/heading';
import { editorAttributes, editorId } from '../page/markup';
import type { Table } from '../page/table';

const LEAVE = {
  title: 'Leave this row without saving?',
  text: 'What you have changed in it will be lost.',
  action: 'Leave without saving',
  otherwise: 'Stay in this row',
};

/** The form in which one row is added or changed, below its table or in a pop-up. */
export function Editor({ table }: { table: Table }) {
  const Elements = useElements();
  // Rows renders this component only while table.editor has a value. It also uses the editor as
  // the key, so another editor mounts a new component and the effects with empty dependency lists
  // run again.
  const { place, isNew, sheet } = table.editor.value!;
  const editor = table.editor.value!;
  const isPopUp = table.entry.by === 'editor' && table.entry.popUp;
  const element = useRef<HTMLElement | null>(null);
  const titleId = `${editorId(table)}-title`;

  // Nothing in the dialog can receive the focus before it is open.
  useLayoutEffect(() => {
    if (isPopUp) (element.current as HTMLDialogElement).showModal();
  }, []);
  // Runs after the layout effect, so a pop-up is already open when its first input is focused.
  useEffect(() => {
    // A user who comes from the list of mistakes is taken to the field with the mistake instead.
    if (!editor.isMending) void focusOn(() => firstInput(element.current!));
  }, []);
  // Only an explicit false keeps the user in the form; an action that returns nothing counts as
  // done.
  const end = (action: () => boolean | void) => () => {
    if (action() === false) return;
    if (editor.isMending) table.page.toMistakes();
    else void (isNew ? table.focusOnAdd() : table.focusOnRow(place.index));
  };
  const save = end(() => editor.save());
  // The result of callOverride is not used. If table.editor still holds this editor afterwards,
  // the row was not accepted, and the resulting false leaves the focus in the form.
  const add = (event: Event) =>
    end(() => {
      callOverride('updateRepOnAdd', () => editor.save(), event);
      return table.editor.peek() !== editor;
    })();
  const drop = end(() => editor.cancel());
  const cancel = async () => {
    if (!editor.dirty || (await ask(LEAVE))) drop();
  };
  const enter = (event: KeyboardEvent) => saveByEnter(event, save, editor.isMending);

  const content = (
    <SheetProvider value={sheet}>
      <div class="editor-head">
        {isPopUp && <p>{t(table.definition.title)}</p>}
        <Heading id={titleId} text={t(isNew ? 'New row {row}' : 'Row {row}', { row: place.index + 1 })} />
      </div>
      <div class="modal-body fields">
        <Elements elements={sheet.elements} />
      </div>
      <div class="editor-exits">
        <button type="button" class="btn btn-primary" onClick={add}>
          {t(isNew ? 'Add this row' : 'Keep the changes')}
        </button>
        <button type="button" class="btn btn-outline-secondary" onClick={cancel}>
          {t('Cancel')}
        </button>
      </div>
    </SheetProvider>
  );
  const ref = (shown: HTMLElement | null) => {
    element.current = shown;
    showsRow(shown, place);
  };
  return isPopUp ? (
    <dialog
      {...editorAttributes(table)}
      ref={ref}
      class="modal row-editor"
      aria-labelledby={`${table.name}-title ${titleId}`}
      // The browser would otherwise close the dialog at the second Escape, and the entries would be lost.
      closedby="none"
      onCancel={(event) => event.preventDefault()}
      onKeyDown={(event) => {
        enter(event);
        if (event.key !== 'Escape') return;
        event.preventDefault();
        // Keeps the key press from handlers on elements around the dialog.
        event.stopPropagation();
        void cancel();
      }}
    >
      {content}
    </dialog>
  ) : (
    <div
      {...editorAttributes(table)}
      ref={ref}
      class="modal row-editor"
      role="group"
      aria-labelledby={`${table.labelledBy} ${titleId}`}
      onKeyDown={enter}
    >
      {content}
    </div>
  );
}
