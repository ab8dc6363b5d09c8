/** The first box and the question of a group follow its schedules; answered by the user, they change those. */
function leadGroup(group: Element) {
  /** What the answer No took out: Yes brings it back. */
  let taken: HTMLInputElement[] = [];
  const answered = async ({ target }: Event) => {
    const boxes = group.querySelectorAll<HTMLInputElement>('[type="checkbox"]:not(:disabled)');
    const [all, ...schedules] = boxes;
    // By a click it is the user's own choice, which no proposal changes.
    const tick = (ticked: boolean) => {
      // One at a time: some boxes follow others.
      for (const box of schedules) if (box.checked !== ticked) box.click();
    };
    if (target === all) return tick(all.checked);

    const { type, value } = target as HTMLInputElement;
    if (type !== 'radio') return;
    if (value === 'Y') return taken.splice(0).forEach((box) => box.checked || box.click());
    const leaving = schedules.filter((box) => box.checked && !box.closest('.needed-by-exemption'));
    const untick = () => {
      taken = leaving;
      leaving.forEach((box) => box.click());
    };
    const used = leaving.filter((box) =>
      window.agCallbackUtils.hasEntriesIn(box.getAttribute('formcontrolname')!),
    );
    if (used.length === 0) return untick();
    const question = {
      title: 'Take these schedules out of the return?',
      text: '{schedules}. What you entered there is kept, and comes back when you tick them again.',
      action: 'Take them out',
    };
    const names = used.map(({ labels }) => labels![0].textContent);
    if (await window.ask(question, { schedules: names.join('; ') })) untick();
    else group.querySelector<HTMLInputElement>('[type="radio"][value="Y"]')!.click();
  };
  // Before the page has the answer, from which it computes the one that fits the ticks.
  group.addEventListener('change', answered, { capture: true });
}

/** What has data is ticked until the user has chosen. */
export default function () {
  document.querySelectorAll('.schedule-group').forEach(leadGroup);
  window.agCallbackUtils.setSchedulesInPageLevel();
}
