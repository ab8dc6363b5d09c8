import { computed, signal, type ReadonlySignal } from '@preact/signals';

const SIZES = [10, 25, 50, 100];
const USUAL = 25;

/** Which part of a long list is on view. */
export class Pagination {
  readonly sizes = SIZES;
  readonly size = signal(USUAL);
  readonly #wanted = signal(0);
  readonly count: ReadonlySignal<number>;
  /** From 0; a list that got shorter shows its last part. */
  readonly current: ReadonlySignal<number>;

  constructor(
    length: () => number,
    /** Told when another part is on view. */
    private readonly turned: () => void = () => {},
  ) {
    this.count = computed(() => Math.max(1, Math.ceil(length() / this.size.value)));
    this.current = computed(() => Math.min(this.#wanted.value, this.count.value - 1));
  }

  /** The position of the first item on view. */
  get first() {
    return this.current.value * this.size.value;
  }
  /** Whether there is anything to turn or to choose. */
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
