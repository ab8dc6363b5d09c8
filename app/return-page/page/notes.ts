import type { ElementData } from '../../../form/define';
import { hasInput, isQuestion } from '../../brenn-core/return/form';

let count = 0;

/** The notes right below a question or a tick help to answer it: whoever listens hears them there. */
export class Notes {
  private readonly ids = new Map<ElementData, string>();
  private readonly below = new Map<string, string[]>();

  constructor(elements: ElementData[]) {
    this.read(elements);
  }

  idOf(note: ElementData) {
    return this.ids.get(note);
  }
  /** The ids of the notes that belong to a field; those that do not hold are not on the page. */
  of(key: string) {
    return this.below.get(key) ?? [];
  }

  /** Takes the key of the question below which the elements begin, and returns that of the one below which they end. */
  private read(elements: ElementData[], asked?: string): string | undefined {
    for (const element of elements) {
      if (element.is === 'note') {
        if (asked) this.tie(element, asked);
      } else if (element.is === 'field') {
        const isAsked = isQuestion(element) || element.kind === 'tick';
        if (hasInput(element)) asked = isAsked ? element.key : undefined;
      } else if (element.is === 'block') {
        const last = this.read(element.elements, asked);
        // What is there only at times parts no question from what follows.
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
