import { useSignal } from '@preact/signals';
import { useEffect, useLayoutEffect, useRef } from 'preact/hooks';
import { otherwiseIn, type ShownOption } from '../../brenn-core/return/options';
import { asWritten, finds } from '../../brenn-core/texts/as-written';
import { t } from '../../brenn-core/texts/translate';
import type { InputProps } from './input';
import { useOffer } from './offer';
import { keepUnder } from './popover';

/** The options that hold every typed word: first those that begin as typed, then those in which a word does. */
export function search(options: ShownOption[], text: string) {
  const typed = asWritten(text).trim();
  const words = typed.split(/\s+/);
  const isFound = finds(text);
  const rank = (whole: string) =>
    whole.startsWith(` ${typed}`) ? 0 : words.some((word) => whole.includes(` ${word}`)) ? 1 : 2;
  return options
    .flatMap((option) => {
      const whole = ` ${option.displayField} ${option.valueField} ${option.alsoFoundBy ?? ''}`;
      return isFound(whole) ? { option, rank: rank(asWritten(whole)) } : [];
    })
    .sort((one, other) => one.rank - other.rank)
    .map(({ option }) => option);
}

/** As many as anybody looks through; the others are found by typing. */
const MOST = 300;

/** The option that a text names in full, or the only one that it leaves. */
const meant = (text: string, options: ShownOption[]) =>
  options.find(({ displayField }) => asWritten(displayField) === asWritten(text.trim())) ??
  (options.length === 1 ? options[0] : undefined);

/** A long drop-down that is searched by typing. */
export function Combobox({ control, common }: InputProps) {
  const list = useRef<HTMLUListElement>(null);
  /** What is typed to search; null while nobody searches. */
  const typed = useSignal<string | null>(null);
  const open = useSignal(false);
  const active = useSignal(0);
  /** Whether the arrow keys have led to the active option: then leaving the field chooses it, as in every list. */
  const pointed = useRef(false);

  const options = useOffer(control);
  const chosen = options.find(({ valueField }) => valueField === String(control.value));
  /** Asked anew with each key: a quick hand is ahead of what is drawn. */
  const matching = () => (typed.value ? search(options, typed.value) : options);
  const otherwise = otherwiseIn(control.field.options);
  const isOffered = ({ valueField }: ShownOption) => options.some((other) => other.valueField === valueField);
  const offered = (found = matching()) => (found.length > 0 ? found : otherwise.filter(isOffered));
  const matched = matching();
  const found = offered(matched);
  const isMatched = matched.length > 0;
  const fixed = common.disabled || control.computed;
  const listId = `${common.id}-options`;

  const show = () => {
    if (open.value || fixed) return;
    open.value = true;
    active.value = Math.max(0, chosen ? found.indexOf(chosen) : 0);
  };
  const close = () => {
    open.value = false;
    typed.value = null;
    pointed.current = false;
  };
  const point = (to: number) => {
    if (!open.value) return show();
    active.value = Math.max(0, Math.min(to, offered().length - 1, MOST - 1));
    pointed.current = true;
  };
  const take = (option?: ShownOption) => {
    if (!option) return;
    control.type(option.valueField);
    // What follows from the choice is there at once.
    common.onBlur();
  };
  const choose = (option?: ShownOption) => {
    take(option);
    close();
  };
  control.take = () => {
    if (pointed.current) take(offered()[active.value]);
    else if (typed.value?.trim() === '') control.type('select');
    else if (typed.value) take(meant(typed.value, matching()));
  };
  const leave = () => {
    control.take();
    close();
    common.onBlur();
  };

  const keys: Record<string, () => void> = {
    ArrowDown: () => point(active.value + 1),
    ArrowUp: () => point(active.value - 1),
    Enter: () => choose(offered()[active.value]),
    Escape: close,
  };

  // A text that was chosen is selected: who types replaces it. What he types himself he may go on with.
  useLayoutEffect(() => {
    const field = control.nativeElement as HTMLInputElement;
    if (typed.value === null && field === document.activeElement) field.select();
  }, [control.value, typed.value === null]);
  // Asked for the list itself: a quick hand has opened or closed it since it was drawn.
  useEffect(() => {
    if (!list.current) return;
    list.current.style.minWidth = `${control.nativeElement!.offsetWidth}px`;
    return keepUnder(control.nativeElement!, list.current);
  }, [open.value]);
  useEffect(() => {
    list.current?.children[active.value]?.scrollIntoView({ block: 'nearest' });
  });

  return (
    <>
      <input
        {...common}
        type="text"
        role="combobox"
        class={`form-select ${common.class}`}
        readOnly={control.computed}
        aria-expanded={open.value}
        aria-controls={listId}
        aria-autocomplete="list"
        aria-activedescendant={open.value && found.length > 0 ? `${listId}-${active.value}` : undefined}
        placeholder={t('Select')}
        value={typed.value ?? chosen?.displayField ?? ''}
        onClick={show}
        onFocus={({ currentTarget }) => currentTarget.select()}
        onInput={({ currentTarget }) => {
          typed.value = currentTarget.value;
          active.value = 0;
          pointed.current = false;
          open.value = true;
        }}
        onKeyDown={(event) => {
          const isOwn = open.value || event.key.startsWith('Arrow');
          if (!isOwn || !(event.key in keys)) return;
          event.preventDefault();
          event.stopPropagation();
          keys[event.key]();
        }}
        onBlur={leave}
      />
      <span class="visually-hidden" role="status">
        {open.value &&
          !isMatched &&
          [t('Nothing found'), ...otherwise.map(({ displayField }) => displayField)].join('. ')}
      </span>
      {open.value && (
        <ul
          ref={list}
          id={listId}
          role="listbox"
          popover="manual"
          class="options"
          aria-label={t('Options')}
          // Chromium lets the Tab key stop at what scrolls.
          tabIndex={-1}
        >
          {found.slice(0, MOST).map((option, i) => (
            <li
              key={option.valueField}
              id={`${listId}-${i}`}
              role="option"
              aria-selected={option === chosen}
              class={i === active.value ? 'active' : ''}
              // The field keeps the focus.
              onMouseDown={(event) => event.preventDefault()}
              onClick={() => choose(option)}
            >
              {option.displayField}
            </li>
          ))}
          {found.length === 0 && <li class="none">{t('Nothing found')}</li>}
          {!isMatched &&
            otherwise
              .filter(({ valueField }) => !valueField)
              .map(({ displayField }) => (
                <li key={displayField} class="none">
                  {displayField}
                </li>
              ))}
          {found.length > MOST && <li class="none">{t('Type to find more')}</li>}
        </ul>
      )}
    </>
  );
}
