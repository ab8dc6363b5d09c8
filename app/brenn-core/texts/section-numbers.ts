import { Fragment, options } from 'preact';

/** No line ends where this stands; nobody sees it. */
const JOINER = '\u2060';

const joined = (child: unknown) =>
  typeof child === 'string' ? child.replaceAll(')(', `)${JOINER}(`) : child;

/**
 * Browsers end a line between the brackets of "13(1)(c)". From now on such numbers hold together in all that is drawn;
 * the texts themselves stay as they are. An option never breaks, and scripts compare what it says.
 */
export function holdSectionNumbers() {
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
