/*
 * Tidies up in stages after a calendar has closed. The attributes of the date field are reset at
 * once, and its role is set in a later task. After a further delay the picker is scrolled to the
 * centre if part of it is outside the window.
 */
import { all, inside } from './elements';

/**
 * In milliseconds.
 */
const SCROLLS_AFTER = 500;

const isInView = (element: Element) => {
  const { top, bottom, left, right } = element.getBoundingClientRect();
  return top >= 0 && left >= 0 && bottom <= innerHeight && right <= innerWidth;
};

const silence = () => all('.date-aria-announcement').forEach((announcement) => announcement.remove());

/** The calendar of a date is closed: its source says again what it holds, and the field stays in view. */
export function datePickerHidden(picker: Element) {
  const [source] = inside(picker, '.datepciker_src') as HTMLInputElement[];
  silence();
  if (source) {
    for (const name of ['role', 'aria-label', 'aria-description', 'readonly']) source.removeAttribute(name);
    const label = document.getElementById(source.getAttribute('aria-vesklabelid') ?? '')?.textContent ?? '';
    if (source.value) source.setAttribute('aria-description', `${label} ${source.value}`);
    setTimeout(() => source.setAttribute('role', 'textbox'));
  }
  setTimeout(() => {
    // The page may have been replaced during the delay, and a picker that is gone cannot be
    // scrolled to.
    if (picker.isConnected && !isInView(picker))
      picker.scrollIntoView({ behavior: 'smooth', block: 'center', inline: 'center' });
    // Removes announcements that were added since the first call.
    silence();
  }, SCROLLS_AFTER);
}
