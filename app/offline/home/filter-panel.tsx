/*
 * Renders the filter form of one list and keeps its choices in the list's own `chosen` signal.
 * Apply hands complete choices to the list, which fetches the matching records; Cancel empties
 * them and loads everything again.
 */
import { useSignal } from '@preact/signals';
import { whileBusy } from '../../brenn-core/dialogs/busy';
import { t } from '../../brenn-core/texts/translate';
import { LabelledControl } from '../labelled-control';
import type { RecordList } from './lists';

/** The panel for filtering a list by year and, for drafts, by tax form. */
export function FilterPanel({ list }: { list: RecordList }) {
  const { chosen } = list;
  const submitted = useSignal(false);

  async function apply(event: Event) {
    event.preventDefault();
    submitted.value = true;
    // An untouched field is undefined and one set back to "Select" is '', and both stop the
    // request. With a year but no form chosen for drafts, only the form field then shows its
    // message.
    if (!list.fields.every(({ control }) => chosen.value[control])) return;
    await whileBusy(() => list.apply(chosen.value));
  }

  return (
    <form class="filters" name={list.form} noValidate onSubmit={apply}>
      {list.fields.map(({ control, label, options, missing }) => {
        // The form name keeps ids unique when both lists show a panel, since both have an
        // Assessment_Year field: `Filter_Draft_Form-Assessment_Year` and
        // `Filter_Prefill_Form-Assessment_Year`.
        const id = `${list.form}-${control}`;
        const isMissing = submitted.value && !chosen.value[control];
        return (
          <LabelledControl key={control} id={id} label={label} message={isMissing ? missing : undefined}>
            <select
              id={id}
              class="form-select"
              aria-invalid={isMissing}
              aria-describedby={`${id}-message`}
              value={chosen.value[control] ?? ''}
              onChange={({ currentTarget }) =>
                (chosen.value = { ...chosen.value, [control]: currentTarget.value })
              }
            >
              <option value="">{t('Select')}</option>
              {options.map(([value, text]) => (
                <option key={value} value={value}>
                  {text}
                </option>
              ))}
            </select>
          </LabelledControl>
        );
      })}
      <button type="submit" class="btn btn-primary">
        {t('Apply')}
      </button>
      <button
        type="button"
        class="btn btn-outline-secondary"
        onClick={() => {
          // Loading does not touch `chosen`, so without this the old choices would still be
          // selected in the panel.
          chosen.value = {};
          void list.load();
        }}
      >
        {t('Cancel')}
      </button>
    </form>
  );
}
