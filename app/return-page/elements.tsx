/*
 * Turns the description of a form into markup. `Elements` hands each entry to `Element`, which
 * picks the component by its `is`, and containers call `Elements` again for their children, so
 * nested lists need no code of their own. The heading level travels down by context: a section
 * raises it for what lies inside, and `Heading` reads it.
 */
import type { BlockData, ElementData, PersonData, SectionData } from '../../form/define';
import { t } from '../brenn-core/translate';
import { LevelProvider, useLevel, usePage, useSheet } from './context';
import { Field, LabelledValue } from './field';
import { Grid } from './grid';
import { Links } from './links';
import { blockAttributes, valueAttributes } from './markup';
import { pieces } from './pieces';
import { Rows } from './rows';

export function Elements({ elements }: { elements: ElementData[] }) {
  return (
    <>
      {elements.map((element, i) => (
        <Element key={i} element={element} />
      ))}
    </>
  );
}

function Element({ element }: { element: ElementData }) {
  switch (element.is) {
    case 'field':
      return <Field field={element} />;
    case 'section':
      return <Section section={element} />;
    case 'block':
      return <Block block={element} />;
    case 'grid':
      return <Grid grid={element} />;
    case 'rows':
      return <Rows rows={element} />;
    case 'values':
      return (
        <>
          {element.fields.map((field) => (
            <LabelledValue key={field.key} field={field} />
          ))}
        </>
      );
    case 'person':
      return <Person person={element} />;
    // These kinds add no markup of their own; their children are drawn at the same heading level.
    case 'questions':
    case 'question':
    case 'statement':
    case 'line':
      return <Elements elements={element.elements} />;
    case 'heading':
      return <p class="page-note">{t(element.text)}</p>;
    case 'links':
      return <Links {...element} />;
    case 'note':
      return <p class="page-note">{t(element.text)}</p>;
    case 'piece': {
      // A piece gets no props, so it has to obtain what it shows by itself.
      const Piece = pieces[element.name];
      return <Piece />;
    }
  }
}

export function Heading({ text, id }: { text: string; id?: string }) {
  // The cast only satisfies the type checker; at level 3 the tag is h3.
  const Tag = `h${useLevel()}` as 'h2';
  return <Tag id={id}>{t(text)}</Tag>;
}

/** A part of the page that can be folded. Inside another it is an explanation that opens from its title. */
function Section({ section: { title, elements, folded } }: { section: SectionData }) {
  // At level 2 the section is a card with a real heading. Its children get level 3, so a section
  // among them takes the plainer form, with its title as bare text.
  const level = useLevel();
  return (
    <details class={level === 2 ? 'card section' : 'more'} open={!folded}>
      <summary class={level === 2 ? 'card-header' : ''}>
        {level === 2 ? <Heading text={title} /> : t(title)}
      </summary>
      <LevelProvider value={level + 1}>
        <div class={`fields ${level === 2 ? 'card-body' : ''}`}>
          <Elements elements={elements} />
        </div>
      </LevelProvider>
    </details>
  );
}

function Block({ block }: { block: BlockData }) {
  const open = useSheet().isOpen(block);
  // A closed block is left out only if it has no `openWhen`. With one, it is still drawn with its
  // children, and `blockAttributes` is told that it is closed.
  if (!open && !block.openWhen) return null;
  return (
    <div {...blockAttributes(block, open)}>
      <Elements elements={block.elements} />
    </div>
  );
}

/** The two numbers of a person; the stroke between them stands only when both are there. */
function Person({ person: { label, pan, aadhaar } }: { person: PersonData }) {
  const view = usePage().view.value;
  // A missing number still gets its span, with empty text.
  const number = (field: typeof pan, className: string) => (
    <span {...valueAttributes(field)} class={className}>
      {String(view[field.key] ?? '')}
    </span>
  );
  return (
    <div class="field field-value slash_div">
      <span class="field-label">{t(label)}</span>
      <span>
        {number(pan, 'slash_pan')}
        {!!view[pan.key] && !!view[aadhaar.key] && <span class="slash"> / </span>}
        {number(aadhaar, 'slash_adhar')}
      </span>
    </div>
  );
}
