/*
 * Draws the page controls of a table: a choice of page size, two arrow buttons and the position
 * among the pages. It keeps no state of its own. It reads the values of the Pagination it is given
 * and passes each action back to it.
 */
import { Icon, IconButton } from '../../brenn-core/dialogs/icons';
import { t } from '../../brenn-core/texts/translate';
import type { Pagination } from '../page/pagination';

/**
 * The id ties the label to its drop-down, so it must be unique on the page.
 */
export function Paging({ parts, id }: { parts: Pagination; id: string }) {
  if (!parts.isNeeded) return null;
  // Pages count from 0 inside and from 1 on the screen: with 3 pages, the last has current 2 and
  // shows as 3.
  const { current, count, size, sizes } = parts;
  return (
    <nav class="paging" aria-label={t('Pages of the table')}>
      <label class="veskPaginationTitle" for={id}>
        {t('Items per page')}
      </label>
      <select
        id={id}
        class="form-select form-select-sm rep-page-select"
        value={size.value}
        onChange={({ currentTarget }) => parts.showAtOnce(Number(currentTarget.value))}
      >
        {sizes.map((size) => (
          <option key={size} value={size}>
            {size}
          </option>
        ))}
      </select>
      <IconButton
        label="Previous page"
        class="veskRepPageDecr"
        disabled={current.value === 0}
        onClick={() => parts.turnTo(current.value - 1)}
      >
        <Icon name="previous" />
      </IconButton>
      <span>
        <span class="repCurrentPage">{current.value + 1}</span> {t('of')}{' '}
        <span class="maxRepPageCount">{count.value}</span>
      </span>
      <IconButton
        label="Next page"
        class="veskRepPageIncr"
        disabled={current.value === count.value - 1}
        onClick={() => parts.turnTo(current.value + 1)}
      >
        <Icon name="next" />
      </IconButton>
    </nav>
  );
}
