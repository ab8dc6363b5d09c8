/*
 * Sets text sizes and theme colours as inline custom properties on the root element, where they
 * win over the style sheet until they are removed. The theme passes through gateway.themeControl,
 * true for dark: startTheme fills it from the stored choice or the system, and themeChange applies
 * and stores whatever it holds after images.themeChange has run.
 */
import { gateway } from '../brenn-core/gateway/state';
import * as images from '../brenn-core/gateway/theme';
import { darkTheme, lightTheme } from './themes';

const root = document.documentElement;

const fontSizes = [
  '--heading1-fontSize',
  '--heading2-fontSize',
  '--heading3-fontSize',
  '--heading4-fontSize',
  '--heading5-fontSize',
  '--heading6-fontSize',
  '--body1-fontSize',
  '--body2-fontSize',
  '--body3-fontSize',
];
const SMALLEST = 0.75;

const sizeOf = (name: string) => parseFloat(getComputedStyle(root).getPropertyValue(name));

/** Makes all text one step smaller, at most twice. */
export function decreaseFont() {
  if (sizeOf('--heading1-fontSize') <= 2) return;
  for (const name of fontSizes) {
    const size = sizeOf(name);
    // Steps of 0.125 are exact in binary, so the comparison with 0.75 holds: 0.875 becomes 0.75
    // and then stays, while larger sizes go on shrinking.
    if (size !== SMALLEST) root.style.setProperty(name, `${size - 0.125}rem`);
  }
}

export function normalFont() {
  fontSizes.forEach((name) => root.style.removeProperty(name));
}

const THEME = 'theme';

/** Applies the theme that the user has chosen last, or that of the operating system. */
export function startTheme() {
  const chosen = localStorage.getItem(THEME);
  gateway.themeControl = chosen ? chosen === 'dark' : matchMedia('(prefers-color-scheme: dark)').matches;
  setTheme(gateway.themeControl);
}

function setTheme(isDark: boolean) {
  root.dataset.bsTheme = isDark ? 'dark' : 'light';
  root.style.colorScheme = root.dataset.bsTheme;
  for (const [name, value] of Object.entries(isDark ? darkTheme : lightTheme))
    root.style.setProperty(`--${name}`, value);
}

export function themeChange() {
  images.themeChange();
  setTheme(gateway.themeControl);
  localStorage.setItem(THEME, gateway.themeControl ? 'dark' : 'light');
}
