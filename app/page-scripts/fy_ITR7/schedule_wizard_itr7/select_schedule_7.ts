/** In each group the first box ticks and unticks the others, and is ticked itself while all of them are. */
function leadGroup(group: Element) {
  const { setAnInputValue } = window.FormHandlerUtils;
  const boxes = Array.from(group.querySelectorAll<HTMLInputElement>('[type="checkbox"]:not(:disabled)'));
  const [all, ...schedules] = boxes;
  if (schedules.length === 0) return;
  const follow = () => {
    const ticked = schedules.every(({ checked }) => checked);
    if (all.checked !== ticked) setAnInputValue(all, ticked);
  };
  group.addEventListener('change', ({ target }) => {
    if (target !== all) return follow();
    for (const box of schedules) if (box.checked !== all.checked) setAnInputValue(box, all.checked);
  });
  follow();
}

/** What has data is ticked until the user has chosen. */
export default function () {
  document.querySelectorAll('.schedule-group').forEach(leadGroup);
  window.agCallbackUtils.setSchedulesInPageLevel();
}
