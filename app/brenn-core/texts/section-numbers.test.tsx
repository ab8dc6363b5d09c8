// @vitest-environment happy-dom
import { render } from 'preact';
import { expect, test } from 'vitest';
import { keepSectionNumbersTogether } from './section-numbers';

test('a section number holds together wherever it is drawn, but for options, whose text is compared', () => {
  // The hook acts while a vnode is being made, so it must be set before the JSX below is
  // evaluated.
  keepSectionNumbersTogether();
  render(
    <p title="13(1)(c)">
      Section 13(1)(c) <b>{['10(23C)(iv)', 7]}</b>
      <i>
        <>56(2)(x)</>
      </i>
      <option>13(1)(c)</option>
    </p>,
    document.body,
  );
  const [p, b, i, option] = ['p', 'b', 'i', 'option'].map((name) => document.querySelector(name)!);
  // A joiner goes in where ")(" occurs: "10(23C)(iv)" is joined once, before "(iv)", and the
  // number 7 beside it passes through unchanged.
  expect([p.firstChild!.textContent, b.textContent, i.textContent]).toEqual([
    'Section 13(1)\u2060(c) ',
    '10(23C)\u2060(iv)7',
    '56(2)\u2060(x)',
  ]);
  expect([p.getAttribute('title'), option.textContent]).toEqual(['13(1)(c)', '13(1)(c)']);
});
