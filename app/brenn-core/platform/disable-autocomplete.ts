import { options } from 'preact';

const HOLDS_ANSWERS = ['form', 'input', 'textarea'];

/**
 * Turns off autocomplete for all fields unless an element sets it. Otherwise browsers write typed text, even a password
 * that is shown, into unencrypted files to restore the session.
 */
export function disableAutocomplete() {
  const before = options.vnode;
  options.vnode = (vnode) => {
    const props = vnode.props as { autocomplete?: string };
    if (HOLDS_ANSWERS.includes(vnode.type as string)) props.autocomplete ??= 'off';
    before?.(vnode);
  };
}
