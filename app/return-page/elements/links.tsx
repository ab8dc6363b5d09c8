/*
 * Lists subpages as buttons, leaves out those whose condition does not hold, and can show a value
 * beside the title. A click goes to `openPage`.
 */
import type { LinksData } from '../../../form/define';
import { rowView } from '../../brenn-core/return/place';
import { holds } from '../../brenn-core/return/rules';
import { t } from '../../brenn-core/texts/translate';
import { Value } from '../inputs/value';
import { usePage, useSheet } from '../page/context';

/** Links to the subpages of this page. Following one saves the answers on this page. */
export function Links({ links }: LinksData) {
  const page = usePage();
  const sheet = useSheet();
  const view = page.view.value;
  // Conditions may refer to the row at the sheet's place. Where there is no such row, an empty one
  // is used.
  const isThere = ({ when }: LinksData['links'][number]) =>
    !when || holds(when, view, rowView(view, sheet.place) ?? {}, []);
  // A field key is passed on only if the link has both `toLine` and a shown value.
  return (
    <ul class="links">
      {links.filter(isThere).map(({ page: target, title, shows, toLine, adds }) => (
        <li key={title}>
          <button
            type="button"
            class="link"
            onClick={() =>
              page.openPage(target, adds ? { table: adds, index: -1 } : undefined, toLine && shows?.key)
            }
          >
            <span class="link-title">{t(title)}</span>
            {shows && <Value field={shows} value={sheet.read(shows.key)} />}
          </button>
        </li>
      ))}
    </ul>
  );
}
