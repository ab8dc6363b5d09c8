import { all } from '../../behaviour/elements';

type Field = HTMLInputElement | HTMLSelectElement;

/** Runs a handler when a field inside the named part of the page on view has changed. */
export function onChangeIn(part: string, handler: (field: Field) => void) {
  for (const page of all('.return-page'))
    page.addEventListener('change', ({ target }) => {
      if ((target as Element).closest(part)) handler(target as Field);
    });
}
