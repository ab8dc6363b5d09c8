import { useSignal } from '@preact/signals';
import { useEffect, useLayoutEffect, useRef } from 'preact/hooks';
import { lastOptionsOf, type ShownOption } from '../../brenn-core/return/options';
import { normaliseText, textMatcher } from '../../brenn-core/texts/text-search';
import { t } from '../../brenn-core/texts/translate';
import type { InputProps } from './input';
import { useOffer } from './offer';
import { keepUnder } from './popover';

/**
 * Finds options by the beginnings of their words: “mut fu” finds “Mutual fund”. Options that begin with the whole text
 * come first.
 */
function search(options: ShownOption[], text: string, as: 'beginning' | 'word' = 'beginning') {
  // A typed plural also finds the singular: “Mutual funds” finds “Mutual fund”.
  const isFound = textMatcher(text.replace(/(?<=[a-z]{3}[^\Ws])s\b/gi, ''), as);
  const typed = normaliseText(text).trim();
  const begins = ({ displayField }: ShownOption) => normaliseText(displayField).startsWith(typed);
  const found = options.filter(({ displayField, valueField, alsoFoundBy }) =>
    isFound(`${displayField} ${valueField} ${alsoFoundBy ?? ''}`),
  );
  return [...found.filter(begins), ...found.filter((option) => !begins(option))];
}

const sameIn = (options: ShownOption[], { valueField }: ShownOption) =>
  options.find((option) => option.valueField === valueField);

/**
 * The options offered for a typed text. In a list that ends with an “other” option, beginnings of words count only if
 * no option has the typed words as a whole: “parish” does not find “parishad” if there is a “parish”.
 */
export function offers(options: ShownOption[], text: string, otherwise: ShownOption[]) {
  const whole = otherwise.length > 0 ? search(options, text, 'word') : [];
  const found = whole.length > 0 ? whole : search(options, text);
  const isNamed = (word: string) => textMatcher(word, 'word')(text);
  const last = otherwise
    .filter((offer) => sameIn(options, offer) && !offer.notFor?.split(' ').some(isNamed))
    .map((offer) => sameIn(found, offer) ?? offer);
  return [...found.filter((option) => !last.includes(option)), ...last];
}

/** The number of options that are shown; the others are found by typing. */
const MOST = 300;

/** A drop-down with many options, which is searched by typing. */
export function Combobox({ control, common }: InputProps) {
  const list = useRef<HTMLUListElement>(null);
  /** The search text, or null while the user is not searching. */
  const typed = useSignal<string | null>(null);
  const open = useSignal(false);
  const active = useSignal(0);
  /**
   * Whether the user has moved to the active option with the arrow keys. Leaving the field then selects this option, as
   * in every drop-down.
   */
  const pointed = useRef(false);

  const options = useOffer(control);
  const chosen = options.find(({ valueField }) => valueField === String(control.value));
  const otherwise = lastOptionsOf(control.field.options);
  /**
   * The options that match the text as it is now. They are computed at each call, because fast typing is ahead of the
   * last render.
   */
  const offered = () => (typed.value ? offers(options, typed.value, otherwise) : options);
  const found = offered();
  const isMatched = found.some((option) => !otherwise.includes(option));
  /**
   * The index of the option that is active at first. A list that ends with an “other” option has none, so that Enter
   * does not select an option that only resembles the typed name.
   */
  const first = otherwise.length > 0 ? -1 : 0;
  const fixed = common.disabled || control.computed;
  const listId = `${common.id}-options`;

  const show = () => {
    if (open.value || fixed) return;
    open.value = true;
    active.value = chosen ? Math.max(first, found.indexOf(chosen)) : first;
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
    // Treats the choice as if the user had left the field, so that everything that depends on it is updated at once.
    common.onBlur();
  };
  const choose = (option?: ShownOption) => {
    take(option);
    close();
  };
  /**
   * The option whose text was typed in full or, in a list without an “other” option, the only one that still matches.
   */
  const typedOption = (text: string) => {
    const left = offered();
    const full = left.find(({ displayField }) => normaliseText(displayField) === normaliseText(text.trim()));
    return full ?? (otherwise.length === 0 && left.length === 1 ? left[0] : undefined);
  };
  control.commit = () => {
    if (pointed.current) take(offered()[active.value]);
    else if (typed.value?.trim() === '') control.type('select');
    else if (typed.value) take(typedOption(typed.value));
  };
  const leave = () => {
    control.commit();
    close();
    common.onBlur();
  };

  const keys: Record<string, () => void> = {
    ArrowDown: () => point(active.value + 1),
    ArrowUp: () => point(active.value - 1),
    Enter: () => {
      const option = offered()[active.value] ?? typedOption(typed.value ?? '');
      if (option || !typed.value) choose(option);
    },
    Escape: close,
  };

  // The text of a chosen option is selected, so that typing replaces it. A search text is not, so that the user can go
  // on typing.
  useLayoutEffect(() => {
    const field = control.nativeElement as HTMLInputElement;
    if (typed.value === null && field === document.activeElement) field.select();
  }, [control.value, typed.value === null]);
  // Checks the element itself, because fast key presses may have opened or closed the list since the last render.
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
        aria-activedescendant={open.value && found[active.value] ? `${listId}-${active.value}` : undefined}
        placeholder={t('Select')}
        value={typed.value ?? chosen?.displayField ?? ''}
        onClick={show}
        onFocus={({ currentTarget }) => currentTarget.select()}
        onInput={({ currentTarget }) => {
          typed.value = currentTarget.value;
          active.value = first;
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
          // Chromium would otherwise let the Tab key stop at a scrollable list.
          tabIndex={-1}
        >
          {found.slice(0, MOST).map((option, i) => (
            <li
              key={option.valueField}
              id={`${listId}-${i}`}
              role="option"
              aria-selected={option === chosen}
              class={`${i === active.value ? 'active' : ''} ${typed.value && sameIn(otherwise, option) ? 'last' : ''}`}
              // Prevents the click from taking the focus out of the field.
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
