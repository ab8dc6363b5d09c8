import { computed } from '@preact/signals';
import { shownChapters } from '../../brenn-core/return/contents';
import { state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';

const plain = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The schedules of the return by what lines call them, and what finds them in a text. */
const named = computed(() => {
  const pages = new Map(
    shownChapters.value.flatMap(({ code, pages }) => (code ? [[t(code), pages[0].name] as const] : [])),
  );
  const longestFirst = [...pages.keys()].sort((one, other) => other.length - one.length).map(plain);
  return { pages, pattern: new RegExp(`(${longestFirst.join('|')})(?![\\p{L}\\p{M}\\p{N}])`, 'u') };
});

/** A text in which a schedule that it names is the way there, and back. The keyboard has the contents for it. */
export function WithSchedules({ text }: { text: string }) {
  const page = usePage();
  const { pages, pattern } = named.value;
  const said = t(text);
  if (page.definition.readOnly || !state.formData.itrType) return <>{said}</>;
  return (
    <>
      {said.split(pattern).map((part, i) => {
        const target = pages.get(part);
        if (!target || target === page.definition.name) return part;
        return (
          // Unlike a real button it stays with the bracket before it.
          <span key={i} role="button" class="to-schedule" tabIndex={-1} onClick={() => page.openPage(target)}>
            {part}
          </span>
        );
      })}
    </>
  );
}
