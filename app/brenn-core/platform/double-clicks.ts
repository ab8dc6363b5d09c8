/** What a click works on, wherever on it or on its label the pointer is. */
const controlAt = (target: Element) => {
  const control = target.closest('a, button, summary, label');
  return control instanceof HTMLLabelElement ? control.control : (control ?? target);
};

/**
 * The second click of a double click counts for what the first has hit, or for nothing: by then another page or another
 * row may be under the pointer.
 */
export function holdDoubleClicks() {
  let first: Element | null = null;
  const hold = (event: MouseEvent) => {
    const control = controlAt(event.target as Element);
    // Those by the keyboard have no number.
    if (event.detail === 1) first = control;
    else if (event.detail > 1 && control !== first) {
      event.preventDefault();
      event.stopImmediatePropagation();
    }
  };
  addEventListener('click', hold, true);
}
