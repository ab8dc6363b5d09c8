import { useEffect } from 'preact/hooks';

/** The window is called after the page that it shows: screen readers begin with that. */
export function useWindowTitle(name: string) {
  useEffect(() => void (document.title = `${name} – ITR-7`), [name]);
}
