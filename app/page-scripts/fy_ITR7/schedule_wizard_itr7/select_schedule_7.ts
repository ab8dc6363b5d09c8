/** In each group the first box and the question tick and untick the others, and follow them. */
function leadGroup(group: Element) {
  const { setAnInputValue } = window.FormHandlerUtils;
  const boxes = Array.from(group.querySelectorAll<HTMLInputElement>('[type="checkbox"]:not(:disabled)'));
  const [all, ...schedules] = boxes;
  if (schedules.length === 0) return;
  // By a click it is the user's own choice, which no proposal changes.
  const tick = (ticked: boolean) => {
    for (const box of schedules) if (box.checked !== ticked) box.click();
  };
  const follow = () => {
    const ticked = schedules.every(({ checked }) => checked);
    if (all.checked !== ticked) setAnInputValue(all, ticked);
  };
  group.addEventListener('change', ({ target }) => {
    const { type, value } = target as HTMLInputElement;
    if (target === all) return tick(all.checked);
    // A yes over single ticks already says the same.
    if (type === 'radio' && (value === 'N' || !schedules.some(({ checked }) => checked))) tick(value === 'Y');
    follow();
  });
  follow();
}

/** What has data is ticked until the user has chosen. */
export default function () {
  document.querySelectorAll('.schedule-group').forEach(leadGroup);
  window.agCallbackUtils.setSchedulesInPageLevel();
}
