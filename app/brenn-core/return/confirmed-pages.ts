import { signal } from '@preact/signals';
import { isProposed } from '../../../engine/proposals';
import { isConfirmed as isConfirmedIn } from '../../../engine/tax/presence';
import { emptyChapterOf, type Chapter } from './contents';
import { currentReturn, returnChanged, state } from './return-state';
import { holds } from './rules';
import { reconcileReturn, isBroken } from './schedules';

interface ConfirmedPages {
  confirmPages?: string[];
  enablePages?: string[];
  /** Pages whose confirmation was withdrawn because of a mistake on them. */
  withdrawnPages?: string[];
}

/** Incremented on each change of the list, so that views which show it are updated. */
const changes = signal(0);

export function confirmPage(page?: string) {
  const { confirmPages } = (state.formData.prefillDataConfirmedPages ??= {
    confirmPages: [],
    enablePages: [],
  }) as ConfirmedPages;
  if (!page || !confirmPages || confirmPages.includes(page)) return;
  confirmPages.push(page);
  changes.value++;
}

/** Withdraws the confirmation of a page that was left with a mistake. */
export function withdrawPage(page: string) {
  const record = state.formData.prefillDataConfirmedPages as ConfirmedPages | undefined;
  if (!record?.confirmPages?.includes(page)) return;
  record.confirmPages = record.confirmPages.filter((name) => name !== page);
  record.withdrawnPages = [...new Set(record.withdrawnPages).add(page)];
  changes.value++;
}

/** Confirms pages again once their mistakes have been corrected, even if that was done on another page. */
export function restorePages(isRight: (page: string) => boolean) {
  const record = state.formData.prefillDataConfirmedPages as ConfirmedPages | undefined;
  const right = (record?.withdrawnPages ?? []).filter((page) => isRight(page) && !emptyChapterOf(page));
  if (!record || right.length === 0) return;
  record.withdrawnPages = record.withdrawnPages!.filter((page) => !right.includes(page));
  right.forEach(confirmPage);
}

export function isConfirmed(page: string) {
  void changes.value;
  return isConfirmedIn(state, page);
}

/** Whether a schedule may be left empty. It may not while other answers or the exemption require entries in it. */
export function mayStayEmpty({ flag = '', tick, neededWhile }: Chapter) {
  const view = currentReturn();
  if (neededWhile && holds(neededWhile, view, {}, [])) return false;
  return (tick && !isProposed(view, flag)) || !isBroken(flag);
}

/**
 * Confirms that there is nothing to enter in these schedules. A schedule that lacks required entries can't stay empty,
 * so it was ticked by mistake and is unticked.
 */
export function leaveEmpty(chapters: Chapter[]) {
  for (const { flag = '', pages } of chapters)
    if (isBroken(flag)) {
      state.formData[flag] = false;
      reconcileReturn({ [flag]: false });
    } else pages.forEach(({ name }) => confirmPage(name));
  reconcileReturn();
  returnChanged();
}
