/*
 * Turns the element tree of a page definition into markup. `Elements` hands each entry to a switch
 * on its `is`, and sections and blocks pass their own children back to `Elements`, so the tree can
 * nest to any depth. Heading level, title and the dispatcher itself travel down through context
 * instead of props. What is open or hidden is asked of the sheet on each render, not stored here.
 */
import { useId } from 'preact/hooks';
import type { BlockData, ElementData, NoteData, PersonData, SectionData } from '../../../form/define';
import { t } from '../../brenn-core/texts/translate';
import { Field, LabelledValue } from '../inputs/field';
import { WithSchedules } from '../inputs/schedule-links';
import { ElementsProvider, LevelProvider, TitleProvider, useLevel, usePage, useSheet } from '../page/context';
import { Heading } from '../page/heading';
import { blockAttributes, valueAttributes } from '../page/markup';
import type { Sheet } from '../page/sheet';
import { valueText } from '../page/value-text';
import { Rows } from '../tables/rows';
import { Grid } from './grid';
import { Links } from './links';
import { pieces } from './pieces';
import { Questions } from './questions';
import { Statement } from './statement';

/**
 * Provides itself as the context value, so that a question can render its details through
 * `useElements`. Importing this module there would make a circle, since this one imports the
 * questions.
 */
export function Elements({ elements }: { elements: ElementData[] }) {
  return (
    <ElementsProvider value={Elements}>
      {elements.map((element, i) => (
        <Element key={i} element={element} />
      ))}
    </ElementsProvider>
  );
}

/**
 * Each kind returns from its own case and there is no default, so a new kind of element needs a
 * case here to appear at all.
 */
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
    case 'questions':
      return <Questions {...element} />;
    case 'statement':
      return <Statement {...element} />;
    case 'links':
      return <Links {...element} />;
    case 'note':
      return <Note note={element} />;
    // The name has to be a key of `pieces`. The component receives the whole element as its props.
    case 'piece': {
      const Piece = pieces[element.name];
      return <Piece {...element} />;
    }
  }
}

const Note = ({ note }: { note: NoteData }) => (
  <p class="page-note" id={useSheet().notes.idOf(note)}>
    <WithSchedules text={note.text} />
  </p>
);

/** Whether the lines of an element take the full width of its card. */
const isList = (element: ElementData): boolean =>
  element.is === 'block'
    ? element.elements.every(isList)
    : ['statement', 'grid', 'questions', 'links'].includes(element.is);

/**
 * Splits elements into groups: adjacent fields form one group, and each element of full width is a group of its own. A
 * check joins the group before it, since it only shows a message.
 */
function inRuns(elements: ElementData[]): ElementData[][] {
  // For example, field, field, check, grid, check, field becomes three runs: the two fields with
  // their check, the grid with its check, and the last field alone.
  const runs: ElementData[][] = [];
  for (const element of elements) {
    const last = runs.at(-1);
    const isCheck = element.is === 'field' && element.kind === 'check';
    // The first element alone decides what kind of run it is, which is why only `last[0]` is
    // tested. A check with nothing before it has no run to join and starts one, which following
    // fields then share.
    if (last && (isCheck || (!isList(element) && !isList(last[0])))) last.push(element);
    else runs.push([element]);
  }
  return runs;
}

/**
 * Containers count only through their contents, so a section holding nothing but empty containers
 * is not shown. Elements without an `elements` list count as shown.
 */
const isAnyShown = (elements: ElementData[], sheet: Sheet): boolean =>
  elements.some((element) => {
    // A closed block with `openWhen` is not skipped here, because `Block` renders it even while it
    // is closed. The two conditions must stay in step.
    if (element.is === 'block' && !element.openWhen && !sheet.isOpen(element)) return false;
    return 'elements' in element ? isAnyShown(element.elements, sheet) : true;
  });

/** A section of the page that can be folded. Inside another section, only one that starts folded can be folded. */
function Section({ section: { title, elements, folded } }: { section: SectionData }) {
  // Level 2 sections become cards. The content is given the next level, so a section inside a card
  // is never a card itself.
  const level = useLevel();
  const isCard = level === 2;
  const id = useId();
  // All hooks have run before this return, which keeps their order the same when the section comes
  // and goes.
  if (!isAnyShown(elements, useSheet())) return null;
  // The provided title is the id of this section's heading or summary, by which a grid inside
  // labels its table.
  const content = (
    <TitleProvider value={id}>
      <LevelProvider value={level + 1}>
        {inRuns(elements).map((run, i) =>
          isList(run[0]) ? (
            <Elements key={i} elements={run} />
          ) : (
            <div key={i} class={`fields ${isCard ? 'card-body' : ''}`}>
              <Elements elements={run} />
            </div>
          ),
        )}
      </LevelProvider>
    </TitleProvider>
  );
  if (!isCard && !folded)
    return (
      <section class="part">
        <Heading id={id} text={title} />
        {content}
      </section>
    );
  // A card starts open unless it is marked as folded. The other sections that get this far are all
  // folded ones, so they start closed.
  return (
    <details class={isCard ? 'card section' : 'more'} open={!folded}>
      <summary id={id} class={isCard ? 'card-header' : ''}>
        {isCard ? <Heading text={title} /> : t(title)}
      </summary>
      {content}
    </details>
  );
}

function Block({ block }: { block: BlockData }) {
  const open = useSheet().isOpen(block);
  // Without `openWhen` a closed block leaves the page entirely. With it, the block stays in the
  // document and `blockAttributes` is told that it is closed.
  if (!open && !block.openWhen) return null;
  return (
    <div {...blockAttributes(block, open)}>
      <Elements elements={block.elements} />
    </div>
  );
}

/** The PAN and the Aadhaar number of a person, separated by a slash if both are known. */
function Person({ person: { label, pan, aadhaar } }: { person: PersonData }) {
  // Reading the signal's value here renders the person again when the view changes.
  const view = usePage().view.value;
  const number = (field: typeof pan, className: string) => (
    <span {...valueAttributes(field)} class={className}>
      {valueText(field, view[field.key])}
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
