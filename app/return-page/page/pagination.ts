import { computed, signal, type ReadonlySignal } from '@preact/signals';

const SIZES = [10, 25, 50, 100];
const USUAL = 25;

/** Splits a long list into pages, and stores which page is shown. */
export class Pagination {
  readonly sizes = SIZES;
  readonly size = signal(USUAL);
  readonly #wanted = signal(0);
  readonly count: ReadonlySignal<number>;
  /**
   * The index of the page that is shown, from 0. If the list has become too short for this page, the last page is
   * shown.
   */
  readonly current: ReadonlySignal<number>;

  constructor(
    length: () => number,
    /** Runs after the user has turned to another page of the list. */
    private readonly turned: () => void = () => {},
  ) {
    this.count = computed(() => Math.max(1, Math.ceil(length() / this.size.value)));
    this.current = computed(() => Math.min(this.#wanted.value, this.count.value - 1));
  }

  /** The index of the first item that is shown. */
  get first() {
    return this.current.value * this.size.value;
  }
  /** Whether the list needs buttons for its pages or their size. */
  get isNeeded() {
    return this.count.value > 1 || this.size.value > USUAL;
  }
  of<T>(list: T[]): T[] {
    return list.slice(this.first, this.first + this.size.value);
  }

  turnTo(part: number) {
    this.#wanted.value = Math.max(0, part);
    this.turned();
  }
  reveal(index: number) {
    this.turnTo(Math.floor(index / this.size.value));
  }
  showAtOnce(items: number) {
    const { first } = this;
    this.size.value = items;
    this.reveal(first);
  }
}
