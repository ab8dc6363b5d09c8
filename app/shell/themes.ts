/**
 * The colours of a theme, by the names of their CSS variables. Text has a contrast of at least 4.5, the border of a
 * field of at least 3.
 */
type Theme = Record<string, string>;

export const lightTheme: Theme = {
  surface: '#f4f6f6',
  panel: '#ffffff',
  field: '#ffffff',
  computed: '#eef1f2',
  ink: '#1c2427',
  'ink-soft': '#55636a',
  line: '#dbe1e3',
  'line-strong': '#84929a',
  accent: '#0a675e',
  'accent-strong': '#074e47',
  'accent-soft': '#e0efed',
  'on-accent': '#ffffff',
  danger: '#b3261e',
  'danger-soft': '#fbeae9',
  warning: '#7a5200',
  'warning-soft': '#fdf3dc',
};

export const darkTheme: Theme = {
  surface: '#13181a',
  panel: '#1c2326',
  field: '#151b1d',
  computed: '#252d31',
  ink: '#e5eaeb',
  'ink-soft': '#a4b1b7',
  line: '#323c41',
  'line-strong': '#708088',
  accent: '#63c6ba',
  'accent-strong': '#8ad8ce',
  'accent-soft': '#1b3835',
  'on-accent': '#08211e',
  danger: '#ff9d94',
  'danger-soft': '#3b2220',
  warning: '#efc25f',
  'warning-soft': '#362c14',
};
