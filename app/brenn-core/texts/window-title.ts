import { useEffect } from 'preact/hooks';

/** Sets the title of the window to the name of the page, which screen readers read first. */
export function useWindowTitle(name: string) {
  useEffect(() => void (document.title = `${name} – ITR-7`), [name]);
}
