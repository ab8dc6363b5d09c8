const keyOf = (input: Element) => input.getAttribute('formcontrolname')!;

/** The first box and the question of a group follow its schedules; answered by the user, they change those. */
function leadGroup(group: Element) {
  const { hasEntriesIn, noteTakenOut, schedulesTakenOut } = window.agCallbackUtils;
  const choice = (answer: string) =>
    group.querySelector<HTMLInputElement>(`[type="radio"][value="${answer}"]`)!;
  let isConfirmed = false;
  const answered = async (event: Event) => {
    const { target } = event;
    const boxes = group.querySelectorAll<HTMLInputElement>('[type="checkbox"]:not(:disabled)');
    const [all, ...schedules] = boxes;
    // By a click it is the user's own choice, which no proposal changes. One at a time: some boxes follow others.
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
    // Until that is confirmed the answer stays Yes: who goes elsewhere instead takes nothing out.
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
  // Before the page has the answer, from which it computes the one that fits the ticks.
  group.addEventListener('change', answered, { capture: true });
  // A tick may have answered Yes already: chosen once more, it brings back as much.
  const chosenAgain = (event: Event) => {
    const answer = event.target as HTMLInputElement;
    const held = { ...window.formData, ...window.localFormData }[keyOf(answer)];
    if (answer.type !== 'radio' || answer.value !== 'Y' || held !== 'Y') return;
    event.stopPropagation();
    void answered(event);
  };
  group.addEventListener('click', chosenAgain, { capture: true });
}

/** What has data is ticked until the user has chosen. */
export default function () {
  document.querySelectorAll('.schedule-group').forEach(leadGroup);
  window.agCallbackUtils.setSchedulesInPageLevel();
}
