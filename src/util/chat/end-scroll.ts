import { Lifetime } from '@/util/lifetime/lifetime';
import { whileShown } from '@/util/lifetime/while-shown';

// In milliseconds.
const DURATION = 400;
const UNTIL_PAGE_IS_LAID_OUT = 100;
const UNTIL_KEYBOARD_IS_UP = 1000;

/** Brings the end of what stands above a composer into sight: as the page opens, and when it is told to. */
export class EndScroll {
  private readonly lifetime = new Lifetime();

  constructor(private readonly scroll: (duration: number) => Promise<void>) {
    let isOpening = true;
    whileShown(() => {
      if (isOpening) this.after(UNTIL_PAGE_IS_LAID_OUT);
      return () => (isOpening = false);
    });
  }

  after(delay: number): () => void {
    return this.lifetime.after(delay, () => void this.scroll(DURATION));
  }

  /** The keyboard or the emoji are on their way. */
  afterKeyboard(): void {
    this.after(UNTIL_KEYBOARD_IS_UP);
  }
}
