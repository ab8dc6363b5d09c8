import { recordOf } from '../../../engine/rule-data';
import { rulesOf } from '../../../engine/rules/state';
import type { WarningStatus } from '../../../engine/said-right';
import { state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { withAmounts } from '../../brenn-core/texts/with-amounts';
import { loadPlaces, wayToKey } from '../page/follow-error';
import { usePage } from '../page/context';
import { focusOn } from '../page/focus';
import { inputOf } from '../page/sheet';

interface WarningCausesProps {
  causes: WarningStatus['causes'];
  /** Opens the row of the warning at a field. Without it, the row is open already. */
  openRow?: (key: string) => void;
}

/** The possible causes of a warning, each with a link to the field where it is corrected. */
export function WarningCauses({ causes, openRow }: WarningCausesProps) {
  const page = usePage();
  const focusField = (key: string) => focusOn(() => inputOf(page.form.controls[key]));
  const follow = async (key: string) => {
    if (recordOf(rulesOf(state.formData)._fci, key)?.isArray) return (openRow ?? focusField)(key);
    const way = wayToKey(key, await loadPlaces());
    if (way.page === page.definition.name) return focusField(way.key);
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
