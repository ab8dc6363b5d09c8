import type { WarningStatus } from '../../../engine/said-right';
import { t } from '../../brenn-core/texts/translate';
import { withAmounts } from '../../brenn-core/texts/with-amounts';
import { loadPlaces, wayToKey } from '../page/follow-error';
import { usePage } from '../page/context';
import { focusOn } from '../page/focus';
import { inputOf } from '../page/sheet';

/** The possible causes of a warning, each with a link to the field where it is corrected. */
export function WarningCauses({ causes }: { causes: WarningStatus['causes'] }) {
  const page = usePage();
  const follow = async (key: string) => {
    const way = wayToKey(key, await loadPlaces());
    if (way.page === page.definition.name) return focusOn(() => inputOf(page.form.controls[way.key]));
    page.openPage(way.page!, undefined, way.key);
  };
  return causes ? (
    <ul class="may-be">
      {causes.map(([text, key]) => (
        <li key={text}>
          <button
            type="button"
            class="to-schedule"
            tabIndex={page.tabIndexInMessages}
            onClick={() => void follow(key)}
          >
            {withAmounts(t(text), page.view.value)}
          </button>
        </li>
      ))}
    </ul>
  ) : null;
}
