import { computed } from '@preact/signals';
import { chapters, shownChapters } from '../../brenn-core/return/contents';
import { state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';

const escapeForPattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The ways to the schedules by what lines call them, and what finds them in a text. What is not ticked is ticked first. */
const named = computed(() => {
  const ways = new Map(
    chapters.value.flatMap((chapter) => {
      const { code, pages, flag, tick } = chapter;
      const isThere = shownChapters.value.includes(chapter);
      const page = isThere ? pages[0].name : tick;
      return code && page ? [[t(code), { page, field: isThere ? undefined : flag }] as const] : [];
    }),
  );
  const longestFirst = [...ways.keys()].sort((one, other) => other.length - one.length).map(escapeForPattern);
  return { ways, pattern: new RegExp(`(${longestFirst.join('|')})(?![\\p{L}\\p{M}\\p{N}])`, 'u') };
});

/** A text in which a schedule that it names is the way there, and back. The keyboard has the contents for it. */
export function WithSchedules({ text }: { text: string }) {
  const page = usePage();
  const { ways, pattern } = named.value;
  const said = t(text);
  if (page.definition.readOnly || !state.formData.itrType) return <>{said}</>;
  return (
    <>
      {said.split(pattern).map((part, i) => {
        const way = ways.get(part);
        if (!way || way.page === page.definition.name) return part;
        const open = () => page.openPage(way.page, undefined, way.field);
        return (
          // Unlike a real button it stays with the bracket before it.
          <span key={i} role="button" class="to-schedule" tabIndex={-1} onClick={open}>
            {part}
          </span>
        );
      })}
    </>
  );
}
