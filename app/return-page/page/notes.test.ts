// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { ElementData, FieldData } from '../../../form/define';
import { Notes } from './notes';

const field = (key: string, kind: FieldData['kind']) => ({ is: 'field', key, kind }) as FieldData;
const note = (text: string): ElementData => ({ is: 'note', text });
const block = (shownWhen: string | undefined, ...elements: ElementData[]) =>
  ({ is: 'block', shownWhen, elements }) as ElementData;
const section = (...elements: ElementData[]): ElementData => ({ is: 'section', title: '', elements });

// The block with the date may be hidden, so it does not end the reach of trade, and the note after
// it still belongs to trade. A section does end it, both at its start and at its end. Inside the
// section, the check between the tick and the note does not separate them.
test('a note belongs to the question or tick right above it, and to no other field', () => {
  const elements = [
    note('of the page'),
    block(undefined, field('trade', 'yesNo'), block('isExempt', note('of trade'))),
    block('isLate', field('day', 'date'), note('of a day')),
    note('of trade, too'),
    section(note('of a section'), field('tick', 'tick'), field('check', 'check'), note('of the tick')),
    note('of no question'),
  ];
  const notes = new Notes(elements);
  const all = elements.flatMap(function within(element): ElementData[] {
    return 'elements' in element ? element.elements.flatMap(within) : [element];
  });
  // Compares texts, since the ids come from a counter that all instances share. A note without a
  // question has no id and so matches no key.
  const told = (key: string) =>
    all.flatMap((element) =>
      element.is === 'note' && notes.of(key).includes(notes.idOf(element)!) ? element.text : [],
    );
  expect(['trade', 'day', 'tick'].map(told)).toEqual([['of trade', 'of trade, too'], [], ['of the tick']]);
});
