import { useEffect } from 'preact/hooks';
import { t } from './translate';

/** The window is called after the page that it shows: screen readers begin with that. */
export function useWindowTitle(title: string) {
  const name = t(title);
  useEffect(() => void (document.title = `${name} – ITR-7`), [name]);
}
