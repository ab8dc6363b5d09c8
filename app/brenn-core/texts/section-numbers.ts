import { Fragment, options } from 'preact';

/** An invisible character that prevents a line break. */
const JOINER = '\u2060';

const joined = (child: unknown) =>
  typeof child === 'string' ? child.replaceAll(')(', `)${JOINER}(`) : child;

/**
 * Prevents line breaks within section numbers such as "13(1)(c)" in everything that is rendered; the texts themselves
 * are not changed. The options of drop-downs are skipped: they never wrap, and scripts compare their text.
 */
export function keepSectionNumbersTogether() {
  const before = options.vnode;
  options.vnode = (vnode) => {
    const { type, props } = vnode;
    if ((typeof type === 'string' || type === Fragment) && type !== 'option' && props.children)
      props.children = (
        Array.isArray(props.children) ? props.children.map(joined) : joined(props.children)
      ) as typeof props.children;
    before?.(vnode);
  };
}
