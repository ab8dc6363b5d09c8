import { options } from 'preact';

const HOLDS_ANSWERS = ['form', 'input', 'textarea'];

/**
 * To restore its session, a browser writes what is typed and chosen into files, in the clear: a password that is shown,
 * too. From now on it keeps nothing of what is drawn, unless an element says otherwise.
 */
export function disableAutocomplete() {
  const before = options.vnode;
  options.vnode = (vnode) => {
    const props = vnode.props as { autocomplete?: string };
    if (HOLDS_ANSWERS.includes(vnode.type as string)) props.autocomplete ??= 'off';
    before?.(vnode);
  };
}
