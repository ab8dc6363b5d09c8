import { useEffect, useRef } from 'preact/hooks';
import { inFront } from '../../../engine/check/error-records';
import { chapters } from '../../brenn-core/return/contents';
import { found } from '../../brenn-core/return/findings';
import { state, type ErrorRecord } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import { inPageOrder, showOnArrival, wayTo, type Places, type Way } from './follow-error';

interface FindingsProps {
  kind: keyof typeof kinds;
  records: ErrorRecord[];
  places: Places;
  /** What messages that do not name their fields are about, by the places of the findings. */
  labels: Record<string, string>;
}

const kinds = {
  errors: {
    title: 'To be corrected before the return can be filed',
    frame: 'error_rep_parent_div upload_level_main_div',
    count: 'errorCount',
    entity: 'ErrorValidations',
  },
  warnings: {
    title: 'Worth a second look',
    frame: 'warnings_div',
    count: 'warningCount',
    entity: undefined,
  },
};

/** The field to go on with: the next of those that the user works off, and after the last an error that is left. */
function nextToMend(kind: keyof typeof kinds, fields: string[]) {
  const { toMend } = state;
  if (!toMend) return undefined;
  const left = found.value[toMend.kind].map(({ ErrorValidations_ErrField }) => ErrorValidations_ErrField);
  const next = toMend.fields.find((field) => left.includes(field));
  if (next) return kind === toMend.kind ? next : undefined;
  return kind === 'errors' ? fields[0] : undefined;
}

/** Findings by page, in the order of the return. The focus is at the one after that which was mended last. */
export function Findings({ kind, records, places, labels }: FindingsProps) {
  const page = usePage();
  if (records.length === 0) return null;
  const { title, frame, count, entity } = kinds[kind];
  const pages = chapters.value.flatMap(({ linked = [] }) => linked);
  const placeOf = (name?: string) => pages.findIndex((page) => page.name === name) + 1 || Infinity;
  const inOrder = inPageOrder(records, places.pages);
  const ways = new Map(inOrder.map((record) => [record, wayTo(record, places.pages)]));
  const groups = [...new Set([...ways.values()].map(({ page }) => page))]
    .sort((one, other) => (placeOf(one) < placeOf(other) ? -1 : 1))
    .map((name) => ({ name, records: inOrder.filter((record) => ways.get(record)!.page === name) }));
  const list = groups.flatMap(({ records }) => records);
  const fields = list.map(({ ErrorValidations_ErrField }) => ErrorValidations_ErrField);
  const next = list[fields.indexOf(nextToMend(kind, fields) ?? '')];
  const follow = (record: ErrorRecord, name: string) => {
    const from = list.indexOf(record);
    state.toMend = { kind, fields: [...fields.slice(from), ...fields.slice(0, from)] };
    showOnArrival(ways.get(record)!, record.ErrorValidations_ErrDescription);
    page.openPage(name);
  };
  return (
    <section class={`card findings ${frame}`} aria-labelledby={`${kind}-title`}>
      <header class="card-header">
        <h2 id={`${kind}-title`}>{t(title)}</h2>
        <span class={`findings-count ${kind}_count_div`}>
          <span id={count}>{records.length}</span>
        </span>
      </header>
      {kind === 'errors' && (
        <p class="findings-help">
          {t(
            'Choose one to go to its place. Enter takes you from there back to this list, and on to the next one.',
          )}
        </p>
      )}
      <div class={`${kind}_repetative`} {...{ entityname: entity }}>
        {groups.map(({ name, records }) => (
          <section key={name}>
            <h3>{t(pages.find((page) => page.name === name)?.title ?? 'Elsewhere in the return')}</h3>
            <ul>
              {records.map((record, i) => (
                <li key={i} class="veskselectedelm">
                  <Finding
                    record={record}
                    way={ways.get(record)!}
                    tables={places.tables}
                    label={labels[record.ErrorValidations_ErrField]}
                    isNext={record === next}
                    follow={name ? () => follow(record, name) : undefined}
                  />
                </li>
              ))}
            </ul>
          </section>
        ))}
      </div>
    </section>
  );
}

interface FindingProps {
  record: ErrorRecord;
  way: Way;
  tables: Places['tables'];
  label?: string;
  isNext: boolean;
  /** Goes to its place; what no page asks for has none. */
  follow?: () => void;
}

function Finding({ record, way, tables, label, isNext, follow }: FindingProps) {
  const { ErrorValidations_ErrDescription: text, ErrorValidations_ErrSuggestion: mending } = record;
  const button = useRef<HTMLButtonElement>(null);
  useEffect(() => {
    if (!isNext) return;
    button.current?.focus({ preventScroll: true });
    button.current?.scrollIntoView({ block: 'center' });
  }, []);
  const rows = way.rows.map(({ table, index }) =>
    t('{table}, row {row}', { table: t(tables[table]), row: index + 1 }),
  );
  const place = way.schedule ? t(way.schedule) : rows.join(' › ');
  const content = (
    <>
      <span>
        {label && inFront(t(label))}
        {t(text)}
        {place && <span class="finding-row"> ({place})</span>}
      </span>
      {mending && <span class="field-help">{t(mending)}</span>}
    </>
  );
  if (!follow) return <div class="finding">{content}</div>;
  return (
    <button ref={button} type="button" class="finding" onClick={follow}>
      {content}
    </button>
  );
}
