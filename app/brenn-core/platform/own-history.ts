/** A browser keeps one history for all fields: Ctrl+Z would change one that is out of sight by now. */
export function keepHistoryInField() {
  const hold = (event: InputEvent) => {
    if (event.inputType.startsWith('history') && event.target !== document.activeElement)
      event.preventDefault();
  };
  addEventListener('beforeinput', hold, true);
}
