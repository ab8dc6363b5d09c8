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
  /** Those that were confirmed until something was wrong there. */
  withdrawnPages?: string[];
}

/** Counts up whenever the list changes, for views that show it. */
const changes = signal(0);

/** Notes a page among those whose data the user has confirmed. */
export function confirmPage(page?: string) {
  const { confirmPages } = (state.formData.prefillDataConfirmedPages ??= {
    confirmPages: [],
    enablePages: [],
  }) as ConfirmedPages;
  if (!page || !confirmPages || confirmPages.includes(page)) return;
  confirmPages.push(page);
  changes.value++;
}

/** A page whose data the user had confirmed was left with a mistake since. */
export function withdrawPage(page: string) {
  const record = state.formData.prefillDataConfirmedPages as ConfirmedPages | undefined;
  if (!record?.confirmPages?.includes(page)) return;
  record.confirmPages = record.confirmPages.filter((name) => name !== page);
  record.withdrawnPages = [...new Set(record.withdrawnPages).add(page)];
  changes.value++;
}

/** What the user had confirmed holds again once nothing is wrong there, wherever that was mended. */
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

/** Whether there may be nothing to enter in an empty schedule: not while other answers or its exemption ask for more. */
export function mayStayEmpty({ flag = '', tick, neededWhile }: Chapter) {
  const view = currentReturn();
  if (neededWhile && holds(neededWhile, view, {}, [])) return false;
  return (tick && !isProposed(view, flag)) || !isBroken(flag);
}

/** There is nothing to enter in these schedules. One that asks for more was ticked by mistake. */
export function leaveEmpty(chapters: Chapter[]) {
  for (const { flag = '', pages } of chapters)
    if (isBroken(flag)) {
      state.formData[flag] = false;
      reconcileReturn({ [flag]: false });
    } else pages.forEach(({ name }) => confirmPage(name));
  reconcileReturn();
  returnChanged();
}
