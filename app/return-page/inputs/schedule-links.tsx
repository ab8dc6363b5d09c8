import { computed } from '@preact/signals';
import { chapters, shownChapters } from '../../brenn-core/return/contents';
import { state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';

const escapeForPattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/**
 * Finds the names of schedules in texts, and the page that each name links to. For a schedule that is not in the
 * return, this is the page where the user can tick it.
 */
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

/**
 * A text in which the names of schedules are links. The Tab key skips them, as the table of contents has the same
 * links.
 */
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
          // A span instead of a button, since a line break could separate a button from the bracket before it.
          <span key={i} role="button" class="to-schedule" tabIndex={-1} onClick={open}>
            {part}
          </span>
        );
      })}
    </>
  );
}
