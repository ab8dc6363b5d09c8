import { useSignal } from '@preact/signals';
import { useRef } from 'preact/hooks';
import { splitLongText } from '../../brenn-core/texts/long-texts';
import { inEnglish, t } from '../../brenn-core/texts/translate';
import { drawn } from '../page/focus';

/**
 * A long text with its rest behind a “More” button. Screen readers read only the first part as the description of a
 * field. The browser's search finds and opens the rest, and print includes it.
 */
export function LongText({ text, id }: { text: string; id?: string }) {
  const isOpen = useSignal(false);
  const rest = useRef<HTMLSpanElement>(null);
  const [first, more] = splitLongText(t(text), inEnglish(text));
  const open = () => void (isOpen.value = true);
  const readOn = async (event: Event) => {
    // The button may be inside the label of a field. Its click would then also move the focus to that field.
    event.preventDefault();
    event.stopPropagation();
    open();
    await drawn();
    rest.current?.focus();
  };
  return (
    <>
      <span id={id}>{first}</span>
      {more && !isOpen.value && (
        <span
          role="button"
          class="to-schedule read-on"
          tabIndex={0}
          aria-describedby={id}
          onClick={readOn}
          onKeyDown={(event) => ['Enter', ' '].includes(event.key) && void readOn(event)}
        >
          {t('More')}
        </span>
      )}
      {more && (
        <span
          ref={rest}
          class="rest"
          tabIndex={-1}
          hidden={isOpen.value ? false : ('until-found' as never)}
          onBeforeMatch={open}
        >
          {more}
        </span>
      )}
    </>
  );
}
