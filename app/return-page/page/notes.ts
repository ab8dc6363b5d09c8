import type { ElementData } from '../../../form/define';
import { hasInput, isQuestion } from '../../brenn-core/return/form';

let count = 0;

/** Links the notes right below a question or a tick to its input, so that screen readers read them with it. */
export class Notes {
  private readonly ids = new Map<ElementData, string>();
  private readonly below = new Map<string, string[]>();

  constructor(elements: ElementData[]) {
    this.read(elements);
  }

  idOf(note: ElementData) {
    return this.ids.get(note);
  }
  /** The ids of the notes that belong to a field, including notes that are hidden now. */
  of(key: string) {
    return this.below.get(key) ?? [];
  }

  /**
   * Links each note to the question right above it. `asked` is the key of the question right above the elements; that
   * of the question right above what follows them is returned.
   */
  private read(elements: ElementData[], asked?: string): string | undefined {
    for (const element of elements) {
      if (element.is === 'note') {
        if (asked) this.tie(element, asked);
      } else if (element.is === 'field') {
        const isAsked = isQuestion(element) || element.kind === 'tick';
        if (hasInput(element)) asked = isAsked ? element.key : undefined;
      } else if (element.is === 'block') {
        const last = this.read(element.elements, asked);
        // A block that may be hidden does not separate a question from the notes after the block.
        if (!element.shownWhen && !element.openWhen) asked = last;
      } else {
        if ('elements' in element) this.read(element.elements);
        asked = undefined;
      }
    }
    return asked;
  }

  private tie(note: ElementData, key: string) {
    const id = `note-${++count}`;
    this.ids.set(note, id);
    this.below.set(key, [...this.of(key), id]);
  }
}
