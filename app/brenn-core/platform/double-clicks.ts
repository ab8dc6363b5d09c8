/** The control that a click activates, even if the pointer is on a part of it or on its label. */
const controlAt = (target: Element) => {
  const control = target.closest('a, button, summary, label');
  return control instanceof HTMLLabelElement ? control.control : (control ?? target);
};

/**
 * Ignores the second click of a double click unless it hits the same control: after the first click another page or row
 * may be under the pointer.
 */
export function ignoreStrayDoubleClicks() {
  let first: Element | null = null;
  const hold = (event: MouseEvent) => {
    const control = controlAt(event.target as Element);
    // Clicks by the keyboard have the number 0, so they are never ignored.
    if (event.detail === 1) first = control;
    else if (event.detail > 1 && control !== first) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
  };
  addEventListener('click', hold, true);
}
