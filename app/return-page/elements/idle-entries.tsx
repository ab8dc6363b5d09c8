/*
 * Offers to empty a schedule and does so only after a confirmation. The changes are worked out
 * first, then written, settled on the page and announced, and last the focus moves to the tick.
 */
import type { ElementData } from '../../../form/define';
import { ask } from '../../brenn-core/dialogs/ask';
import { whileHere } from '../../brenn-core/platform/while-here';
import { write } from '../../brenn-core/return/place';
import { returnChanged } from '../../brenn-core/return/return-state';
import { changesIfCleared } from '../../brenn-core/return/schedules';
import { t } from '../../brenn-core/texts/translate';
import { usePage, useSheet } from '../page/context';
import { focusOn } from '../page/focus';

const QUESTION = {
  title: 'Delete all entries of this schedule?',
  text: '{schedule}: its entries do not count. Deleted ones cannot be brought back once this page is saved.',
  action: 'Delete the entries',
};

/**
 * A button that deletes the entries of a schedule that is not ticked. `elements` contains the tick of that schedule.
 */
export function IdleEntries({ elements: [tick] }: { elements: ElementData[] }) {
  const page = usePage();
  const sheet = useSheet();
  if (tick.is !== 'values') return null;
  // Only the first field counts: its key selects what is cleared, its label names the schedule in
  // the question.
  const [{ key, label }] = tick.fields;
  const drop = async () => {
    if (!(await whileHere(ask(QUESTION, { schedule: t(label) })))) return;
    // The result is kept because its keys tell `settle` exactly which values were written.
    const changed = changesIfCleared(key);
    write(changed);
    page.settle(Object.keys(changed));
    returnChanged();
    void focusOn(() => sheet.control(key)?.nativeElement);
  };
  return (
    <button type="button" class="btn btn-outline-secondary btn-sm" onClick={() => void drop()}>
      {t(QUESTION.action)}
    </button>
  );
}
