import type { ButtonHTMLAttributes } from 'preact';
import { isDark } from '../platform/theme';
import { t } from '../texts/translate';

/** Line icons in the colour of the text around them. The paths are drawn on an area of 24 by 24 units. */
const paths = {
  home: 'M4 11 12 4l8 7v8a1 1 0 0 1-1 1h-4v-6H9v6H5a1 1 0 0 1-1-1z',
  list: 'M4 6h16M4 12h16M4 18h16',
  sun: 'M12 8a4 4 0 1 0 0 8 4 4 0 0 0 0-8M12 2v2M12 20v2M4.9 4.9l1.4 1.4M17.7 17.7l1.4 1.4M2 12h2M20 12h2M4.9 19.1l1.4-1.4M17.7 6.3l1.4-1.4',
  moon: 'M20 14.5A8.5 8.5 0 0 1 9.5 4 8.5 8.5 0 1 0 20 14.5',
  filter: 'M4 5h16l-6 7v6l-4 2v-8z',
  search: 'M11 4a7 7 0 1 0 0 14 7 7 0 0 0 0-14M16 16l5 5',
  file: 'M6 3h8l4 4v14H6zM14 3v4h4',
  check: 'M5 12.5 10 17.5 19.5 7',
  calendar: 'M4 6h16v14H4zM4 10.5h16M8 3v4M16 3v4',
  previous: 'M15 5l-7 7 7 7',
  next: 'M9 5l7 7-7 7',
  eye: 'M2 12c2.5-4.5 6-6.5 10-6.5s7.5 2 10 6.5c-2.5 4.5-6 6.5-10 6.5S4.5 16.5 2 12M12 9a3 3 0 1 0 0 6 3 3 0 0 0 0-6',
  closedEye: 'M2 9.5c2.5 4 6 6 10 6s7.5-2 10-6M5.5 13.3 4 16M12 15.5V19M18.5 13.3 20 16',
  alert: 'M12 4 2.5 20h19zM12 10v4.5M12 17.2v.1',
};

export type IconName = keyof typeof paths;

export const Icon = ({ name }: { name: IconName }) => (
  <svg class="icon" viewBox="0 0 24 24" aria-hidden="true">
    <path d={paths[name]} />
  </svg>
);

/** A coloured icon with a separate file for the dark theme. */
export const ThemeIcon = ({ name, alt = '' }: { name: string; alt?: string }) => (
  <img src={`/assets/images/icons/${name}${isDark.value ? '_d' : ''}.svg`} alt={alt} width="20" height="20" />
);

interface IconButtonProps extends ButtonHTMLAttributes {
  /** What the button does, in English; used as its accessible name and its tooltip. */
  label: string;
  class?: string;
}

export const IconButton = ({ label, class: className = '', ...rest }: IconButtonProps) => (
  <button {...rest} type="button" class={`icon-button ${className}`} aria-label={t(label)} title={t(label)} />
);
