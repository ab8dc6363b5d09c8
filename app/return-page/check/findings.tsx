import { useEffect, useMemo, useRef } from 'preact/hooks';
import { labelPrefix } from '../../../engine/check/error-records';
import { chapters } from '../../brenn-core/return/contents';
import { findings } from '../../brenn-core/return/findings';
import { state, type ErrorRecord } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { WarningCauses } from '../inputs/warning-causes';
import { Paging } from '../inputs/paging';
import { usePage } from '../page/context';
import { focusOn, ignoreHeldKey } from '../page/focus';
import { Pagination } from '../page/pagination';
import {
  inPageOrder,
  showOnArrival,
  waysElsewhere,
  wayTo,
  type Places,
  type Way,
} from '../page/follow-error';
import { LiveRegion } from './live-region';

interface FindingsProps {
  kind: keyof typeof kinds;
  records: ErrorRecord[];
  places: Places;
  /** The labels for messages that do not name their field, by the path of the field. */
  labels: Record<string, string>;
  /** Dismisses warnings, or shows dismissed ones again. */
  say?: (records: ErrorRecord[]) => Promise<void>;
}

const kinds = {
  errors: {
    title: 'To be corrected before the return can be filed',
    look: 'error_rep_parent_div upload_level_main_div',
    count: 'errorCount',
    entity: 'ErrorValidations',
    says: undefined,
  },
  warnings: {
    title: 'Worth a second look',
    look: 'warnings_div',
    count: 'warningCount',
    entity: undefined,
    says: 'Leave it as entered',
  },
  right: {
    title: 'Left as entered',
    look: 'section right_div',
    count: 'rightCount',
    entity: undefined,
    says: 'Ask again',
  },
};

type Ways = Map<ErrorRecord, Way>;

const linkedPages = () => chapters.value.flatMap(({ linked = [] }) => linked);

/** The errors as texts for the printed draft, in page order. An error that occurs in several rows is listed once. */
export function findingsInWords(records: ErrorRecord[], places: Places, labels: FindingsProps['labels']) {
  const titles = new Map(linkedPages().map(({ name, title }) => [name, title]));
  const said = inPageOrder(records, places).map((record) => {
    const { ErrorValidations_ErrField: field, ErrorValidations_ErrDescription: text } = record;
    const title = titles.get(wayTo(record, places).page ?? '') ?? 'Elsewhere in the return';
    return `${t(title)} › ${labels[field] ? labelPrefix(t(labels[field])) : ''}${t(text)}`;
  });
  return [...new Set(said)];
}

/** Groups findings that are the same in several rows of a table into one entry. */
function entriesOf(records: ErrorRecord[], ways: Ways, labels: FindingsProps['labels']): ErrorRecord[][] {
  const entries = new Map<string, ErrorRecord[]>();
  for (const record of records) {
    const { ErrorValidations_ErrField: field, ErrorValidations_ErrDescription: text } = record;
    const { key, rows, schedule } = ways.get(record)!;
    const said = JSON.stringify([text, labels[field], key, schedule, rows.map(({ table }) => table)]);
    const entry = entries.get(said);
    if (entry) entry.push(record);
    else entries.set(said, [record]);
  }
  return [...entries.values()];
}

/**
 * Returns the field of the next finding in the list that the user is working through. After the last one, it is the
 * field of the first remaining error.
 */
function nextToMend(kind: keyof typeof kinds, fields: string[]) {
  const { toMend } = state;
  if (!toMend) return undefined;
  const left = new Set(
    findings.value[toMend.kind].map(({ ErrorValidations_ErrField }) => ErrorValidations_ErrField),
  );
  const next = toMend.fields.find((field) => left.has(field));
  if (next) return kind === toMend.kind ? next : undefined;
  return kind === 'errors' ? fields[0] : undefined;
}

/**
 * The findings grouped by page, in the order of the return, and a function that opens the page of a finding at its
 * field.
 */
function useInOrder({ kind, records, places, labels }: FindingsProps) {
  const page = usePage();
  const pages = linkedPages();
  const placeOf = (name?: string) => pages.findIndex((page) => page.name === name) + 1 || Infinity;
  const inOrder = inPageOrder(records, places);
  const ways = new Map(inOrder.map((record) => [record, wayTo(record, places)]));
  const groups = [...new Set([...ways.values()].map(({ page }) => page))]
    .sort((one, other) => (placeOf(one) < placeOf(other) ? -1 : 1))
    .map((name) => {
      const there = inOrder.filter((record) => ways.get(record)!.page === name);
      return { name, entries: entriesOf(there, ways, labels) };
    });
  const list = groups.flatMap(({ entries }) => entries.flat());
  const fields = list.map(({ ErrorValidations_ErrField }) => ErrorValidations_ErrField);
  const follow = (record: ErrorRecord, way = ways.get(record)!) => {
    const from = list.indexOf(record);
    state.toMend = { kind, fields: [...fields.slice(from), ...fields.slice(0, from)] };
    showOnArrival(way, record);
    page.openPage(way.page!);
  };
  return { pages, ways, groups, list, fields, follow };
}

/** The line above the result that says how many errors prevent the filing, with a button to the first of them. */
export function WayToFirst(findings: FindingsProps) {
  const { ways, list, follow } = useInOrder(findings);
  const first = list.find((record) => ways.get(record)!.page);
  return (
    <div class="alert alert-warning d-flex flex-wrap align-items-center justify-content-between gap-3">
      <LiveRegion>
        {t('The return cannot be filed yet. To be filled in or corrected: {count}', { count: list.length })}
      </LiveRegion>
      {first && (
        <button type="button" class="btn btn-primary" onClick={() => follow(first)}>
          {t('Go to the first')}
        </button>
      )}
    </div>
  );
}

/** A list of findings. The next one to correct receives the focus. */
export function Findings(findings: FindingsProps) {
  const { kind, records, places, labels, say } = findings;
  const { pages, ways, groups, list, fields, follow } = useInOrder(findings);
  if (records.length === 0) return null;
  const { title, look, count, entity, says } = kinds[kind];
  const next = list[fields.indexOf(nextToMend(kind, fields) ?? '')];
  const titleOf = (name?: string) => pages.find((page) => page.name === name)?.title;
  /** Dismisses or restores a warning, then moves the focus to the next one. */
  const sayOf = async (records: ErrorRecord[], button: HTMLElement) => {
    const buttons = () => [
      ...document.querySelectorAll<HTMLElement>(`.${kind}_repetative .leave-as-entered`),
    ];
    const place = buttons().indexOf(button);
    await say!(records);
    await focusOn(() => buttons()[place] ?? buttons().at(-1) ?? document.querySelector('h1'));
  };
  const [Frame, Header] =
    kind === 'right' ? (['details', 'summary'] as const) : (['section', 'header'] as const);
  return (
    <Frame class={`card findings ${look}`} aria-labelledby={`${kind}-title`}>
      <Header class="card-header">
        <h2 id={`${kind}-title`}>{t(title)}</h2>
        <span class={`findings-count ${kind}_count_div`}>
          <span id={count}>{records.length}</span>
        </span>
      </Header>
      {kind === 'errors' && (
        <p class="findings-help">
          {t(
            'Choose one to go to its place. Enter takes you from there back to this list, and on to the next one.',
          )}
        </p>
      )}
      <div class={`${kind}_repetative`} {...{ entityname: entity }}>
        {groups.map(({ name, entries }) => (
          <section key={name}>
            <h3>{t(titleOf(name) ?? 'Elsewhere in the return')}</h3>
            <ul>
              {entries.map((records, i) => (
                <li key={i} class="veskselectedelm">
                  <Finding
                    records={records}
                    ways={ways}
                    tables={places.tables}
                    id={`${kind}-${name}-${i}`}
                    label={labels[records[0].ErrorValidations_ErrField]}
                    next={next}
                    follow={name ? (record) => follow(record) : undefined}
                  />
                  <Elsewhere
                    ways={waysElsewhere(records[0], places)}
                    titleOf={titleOf}
                    follow={(way) => follow(records[0], way)}
                  />
                  <WarningCauses
                    causes={records[0].said?.causes}
                    openRow={(key) => follow(records[0], { ...ways.get(records[0])!, key })}
                  />
                  {says && (
                    <button
                      type="button"
                      class="leave-as-entered"
                      aria-describedby={`${kind}-${name}-${i}`}
                      onKeyDown={ignoreHeldKey}
                      onClick={({ currentTarget }) => void sayOf(records, currentTarget)}
                    >
                      {t(says)}
                    </button>
                  )}
                </li>
              ))}
            </ul>
          </section>
        ))}
      </div>
    </Frame>
  );
}

interface FindingProps {
  /** One finding, which may occur in several rows. */
  records: ErrorRecord[];
  ways: Ways;
  tables: Places['tables'];
  /** The id of the element with the message. */
  id: string;
  label?: string;
  next?: ErrorRecord;
  /** Opens the place of the finding; undefined if no page has its field. */
  follow?: (record: ErrorRecord) => void;
}

function Finding({ records, ways, tables, id, label, next, follow }: FindingProps) {
  const isNext = !!next && records.includes(next);
  const record = isNext ? next : records[0];
  const { ErrorValidations_ErrDescription: text, ErrorValidations_ErrSuggestion: mending } = record;
  const button = useRef<HTMLButtonElement>(null);
  useEffect(() => {
    if (!isNext) return;
    button.current?.focus({ preventScroll: true });
    button.current?.scrollIntoView({ block: 'center' });
  }, []);
  const { schedule, rows } = ways.get(record)!;
  const rowOf = (record: ErrorRecord) =>
    ways
      .get(record)!
      .rows.map(({ table, index }) => t('{table}, row {row}', { table: t(tables[table]), row: index + 1 }))
      .join(' › ');
  const place = schedule ? t(schedule) : rowOf(record);
  const content = (
    <>
      <span id={id}>
        {label && labelPrefix(t(label))}
        {t(text)}
        {place && <span class="finding-row"> ({place})</span>}
      </span>
      {mending && <span class="field-help">{t(mending)}</span>}
    </>
  );
  return (
    <>
      {follow ? (
        <button ref={button} type="button" class="finding" onClick={() => follow(record)}>
          {content}
        </button>
      ) : (
        <div class="finding">{content}</div>
      )}
      {records.length > 1 && rows.length > 0 && (
        <OtherRows records={records.filter((other) => other !== record)} {...{ ways, rowOf, follow }} />
      )}
    </>
  );
}

interface ElsewhereProps {
  ways: Way[];
  titleOf: (page?: string) => string | undefined;
  follow: (way: Way) => void;
}

/** Links to the other places where the form asks for the same answer, since any of them can be the wrong one. */
function Elsewhere({ ways, titleOf, follow }: ElsewhereProps) {
  if (ways.length === 0) return null;
  return (
    <div class="other-rows">
      <span>{t('Also asked in:')}</span>
      {ways.map((way) => (
        <button key={way.key} type="button" class="to-schedule" onClick={() => follow(way)}>
          {/* The page “Help me choose” has no title here, as it is the only one outside the contents. */}
          {t(way.schedule ?? titleOf(way.page) ?? 'Help me choose')}
        </button>
      ))}
    </div>
  );
}

interface OtherRowsProps {
  records: ErrorRecord[];
  ways: Ways;
  rowOf: (record: ErrorRecord) => string;
  follow?: (record: ErrorRecord) => void;
}

/** Links to the other rows with the same finding. They are paged, so that thousands take no more room than a few. */
function OtherRows({ records, ways, rowOf, follow }: OtherRowsProps) {
  const parts = useMemo(() => new Pagination(() => records.length), [records.length]);
  return (
    <div class="other-rows">
      <span>{t('Other rows:')}</span>
      {parts.of(records).map((record) => (
        <button
          key={record}
          type="button"
          class="to-schedule"
          aria-label={rowOf(record)}
          disabled={!follow}
          onClick={() => follow?.(record)}
        >
          {ways
            .get(record)!
            .rows.map(({ index }) => index + 1)
            .join(' › ')}
        </button>
      ))}
      <Paging parts={parts} id={`${records[0].ErrorValidations_ErrField}-page-size`} />
    </div>
  );
}
