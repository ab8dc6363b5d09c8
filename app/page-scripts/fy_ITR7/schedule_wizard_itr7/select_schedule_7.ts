const keyOf = (input: Element) => input.getAttribute('formcontrolname')!;

/**
 * Handles the select-all box and the yes/no question of a group of schedules. When the user changes one of them, the
 * schedules are ticked or unticked.
 */
function leadGroup(group: Element) {
  const { hasEntriesIn, noteTakenOut, schedulesTakenOut } = window.agCallbackUtils;
  const choice = (answer: string) =>
    group.querySelector<HTMLInputElement>(`[type="radio"][value="${answer}"]`)!;
  let isConfirmed = false;
  const answered = async (event: Event) => {
    const { target } = event;
    const boxes = group.querySelectorAll<HTMLInputElement>('[type="checkbox"]:not(:disabled)');
    const [all, ...schedules] = boxes;
    // The boxes are clicked and not just set, so that the ticks count as the user's own choice, which no proposal
    // changes. Clicking one box may change others, so the state of each is read just before its click.
    const tick = (ticked: boolean, wanted = schedules) => {
      for (const box of wanted) if (box.checked !== ticked) box.click();
    };
    if (target === all) return tick(all.checked);

    const answer = target as HTMLInputElement;
    if (answer.type !== 'radio') return;
    const question = keyOf(answer);
    const before = schedulesTakenOut(question);
    if (answer.value === 'Y') {
      noteTakenOut(question);
      return tick(
        true,
        schedules.filter((box) => before.includes(keyOf(box))),
      );
    }
    const leaving = schedules.filter((box) => box.checked && !box.closest('.needed-by-exemption'));
    const untick = () => {
      noteTakenOut(question, [...before, ...leaving.map(keyOf)]);
      tick(false, leaving);
    };
    const used = leaving.filter((box) => hasEntriesIn(keyOf(box)));
    if (used.length === 0 || isConfirmed) return untick();
    // The answer stays Yes until the user has confirmed, so that nothing is unticked if he leaves the page instead.
    event.stopPropagation();
    choice('Y').checked = true;
    const warning = {
      title: 'Take these schedules out of the return?',
      text: '{schedules}. What you entered there is kept, and comes back when you tick them again.',
      action: 'Take them out',
    };
    const names = used.map(({ labels }) => labels![0].textContent);
    isConfirmed = await window.ask(warning, { schedules: names.join('; ') });
    if (isConfirmed) choice('N').click();
    isConfirmed = false;
  };
  // `capture` makes this handler run before that of the page, which computes whether the answer fits the ticks.
  group.addEventListener('change', answered, { capture: true });
  // If ticks have already set the answer to Yes, choosing it again also restores the schedules that a No had unticked.
  const chosenAgain = (event: Event) => {
    const answer = event.target as HTMLInputElement;
    const held = { ...window.formData, ...window.localFormData }[keyOf(answer)];
    if (answer.type !== 'radio' || answer.value !== 'Y' || held !== 'Y') return;
    event.stopPropagation();
    void answered(event);
  };
  group.addEventListener('click', chosenAgain, { capture: true });
}

/** Ticks the schedules with data, until the user has made his own choice. */
export default function () {
  document.querySelectorAll('.schedule-group').forEach(leadGroup);
  window.agCallbackUtils.setSchedulesInPageLevel();
}
