/*
 * Shows one month as a grid of days and lets the user pick one by mouse or keyboard. Days are
 * handled as ISO texts such as '2024-05-01' and turned into dates only to calculate or to name
 * them. The signal `active` holds the day that can receive the focus, and its month is the one on
 * display. Keys, buttons and drop-downs change it through `within`, which keeps it inside the
 * bounds.
 */
import { useSignal } from '@preact/signals';
import { useEffect, useRef } from 'preact/hooks';
import { Icon, IconButton } from '../../brenn-core/dialogs/icons';
import { dateText, isoDay } from '../../brenn-core/texts/dates';
import { language, t } from '../../brenn-core/texts/translate';
import { keepUnder } from './popover';

const DAY = 86_400_000;
const WEEK = [0, 1, 2, 3, 4, 5, 6];
const MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];

/**
 * Days are read and written in UTC throughout. In local time, a change of the clocks could make
 * adding whole days land on the wrong date.
 */
const at = (day: string) => new Date(`${day}T00:00Z`);
const dayOf = (date: Date) => date.toISOString().slice(0, 10);
/**
 * For example, '2024-02-28' plus 2 days is '2024-03-01'.
 */
const plus = (day: string, days: number) => dayOf(new Date(+at(day) + days * DAY));
/** The same day some months later, or the last day of that month if it is shorter. */
const inMonth = (day: string, months: number) => {
  // `month` counts from 1 but `Date.UTC` counts from 0, and day 0 is the last day of the month
  // before, so `last` ends the target month. For '2024-01-31' and 1 month it is 29 February, and
  // the smaller of 31 and 29 gives '2024-02-29'.
  const [year, month, date] = day.split('-').map(Number);
  const last = new Date(Date.UTC(year, month + months, 0));
  return dayOf(
    new Date(Date.UTC(last.getUTCFullYear(), last.getUTCMonth(), Math.min(date, last.getUTCDate()))),
  );
};
/** The name of a day or month in the user's language. */
const named = (day: string, part: Intl.DateTimeFormatOptions) =>
  at(day).toLocaleDateString(language.value === 'hi' ? 'hi-IN' : 'en-IN', { ...part, timeZone: 'UTC' });

interface Props {
  field: HTMLElement;
  value: string;
  today: Date;
  /** The first and the last day that can be picked; an empty text means no bound. */
  min: string;
  max: string;
  onPick: (day: string) => void;
  onClose: () => void;
}

/** A calendar below its date field. The arrow keys move by days and weeks, the page keys by months. */
export function Calendar({ field, value, today, min, max, onPick, onClose }: Props) {
  const element = useRef<HTMLDivElement>(null);
  // ISO texts sort in the order of their dates, so comparing them as texts is enough.
  const within = (day: string) => (min && day < min ? min : max && day > max ? max : day);
  const active = useSignal(within(value || isoDay(today)));
  const first = `${active.value.slice(0, 8)}01`;
  // The grid begins on the Monday on or before the first of the month. 1 May 2024 is a Wednesday,
  // `getUTCDay` 3, and (3 + 6) % 7 = 2 days back is 29 April. A Sunday, 0, goes back 6 days.
  const start = plus(first, -((at(first).getUTCDay() + 6) % 7));

  useEffect(() => keepUnder(field, element.current!), []);
  const focus = () => element.current?.querySelector<HTMLElement>('td [tabindex="0"]')?.focus();
  useEffect(focus, []);
  const moveTo = (day: string) => {
    active.value = within(day);
    // The new active day gets `tabIndex` 0 only when the calendar has rendered again, so the focus
    // has to wait for that.
    setTimeout(focus);
  };
  // Unlike `moveTo`, this leaves the focus alone, so that it stays on the button or drop-down in
  // use.
  const turn = (months: number) => (active.value = within(inMonth(active.value, months)));

  const steps: Record<string, () => string> = {
    ArrowLeft: () => plus(active.value, -1),
    ArrowRight: () => plus(active.value, 1),
    ArrowUp: () => plus(active.value, -7),
    ArrowDown: () => plus(active.value, 7),
    PageUp: () => inMonth(active.value, -1),
    PageDown: () => inMonth(active.value, 1),
  };

  return (
    <div
      ref={element}
      popover="manual"
      role="dialog"
      aria-label={t('Calendar')}
      class="calendar"
      onKeyDown={(event) => {
        const { key } = event;
        const isDay = !!(event.target as Element).closest('td');
        // Escape works everywhere in the calendar. The other keys count only on a day, because the
        // drop-downs and buttons in the head need them for themselves.
        if (key !== 'Escape' && !(isDay && (key === 'Enter' || key in steps))) return;
        // Without this, Enter would also click the focused button and pick the day twice, and the
        // arrow keys could scroll the page.
        event.preventDefault();
        event.stopPropagation();
        if (key === 'Escape') onClose();
        else if (key === 'Enter') onPick(active.value);
        else moveTo(steps[key]());
      }}
      onFocusOut={({ relatedTarget }) => {
        // `relatedTarget` is null when the focus goes to no other element, for instance when the
        // window loses it, and the calendar then stays open.
        if (relatedTarget && !element.current?.contains(relatedTarget as Node)) onClose();
      }}
    >
      <Head day={active.value} turn={turn} />
      <table>
        <thead>
          <tr>
            {WEEK.map((day) => (
              <th key={day} scope="col">
                {named(plus(start, day), { weekday: 'short' })}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {WEEK.slice(0, 6).map((week) => (
            <tr key={week}>
              {WEEK.map((weekday) => {
                // Six weeks are needed when a 31-day month starts on a Sunday: 6 blank cells and
                // 31 days make 37, more than five weeks hold.
                const day = plus(start, week * 7 + weekday);
                if (!day.startsWith(first.slice(0, 7))) return <td key={weekday} />;
                return (
                  <td key={weekday}>
                    <button
                      type="button"
                      tabIndex={day === active.value ? 0 : -1}
                      aria-label={dateText(day)}
                      aria-pressed={day === value}
                      aria-current={day === isoDay(today) ? 'date' : undefined}
                      disabled={within(day) !== day}
                      onClick={() => onPick(day)}
                    >
                      {Number(day.slice(8))}
                    </button>
                  </td>
                );
              })}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}

/** The month and year on display, with buttons and drop-downs to change them. */
function Head({ day, turn }: { day: string; turn: (months: number) => void }) {
  const [year, month] = day.split('-').map(Number);
  // The list reaches ten years either way from the year on display, so 2024 offers 2014 to 2034,
  // and it moves along with each choice.
  const years = Array.from({ length: 21 }, (_, i) => year - 10 + i);
  return (
    <div class="calendar-head">
      <IconButton label="Previous month" onClick={() => turn(-1)}>
        <Icon name="previous" />
      </IconButton>
      <select
        class="form-select form-select-sm"
        aria-label={t('Month')}
        value={month}
        onChange={({ currentTarget }) => turn(Number(currentTarget.value) - month)}
      >
        {MONTHS.map((month) => (
          <option key={month} value={month}>
            {named(`2024-${String(month).padStart(2, '0')}-01`, { month: 'long' })}
          </option>
        ))}
      </select>
      <select
        class="form-select form-select-sm"
        aria-label={t('Year')}
        value={year}
        onChange={({ currentTarget }) => turn(12 * (Number(currentTarget.value) - year))}
      >
        {years.map((year) => (
          <option key={year} value={year}>
            {year}
          </option>
        ))}
      </select>
      <IconButton label="Next month" onClick={() => turn(1)}>
        <Icon name="next" />
      </IconButton>
    </div>
  );
}
