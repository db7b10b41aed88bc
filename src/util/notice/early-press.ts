/** Pixels that lie between two quick taps of one finger. */
const TREMBLE = 24;
/** Two presses with more than this between them (milliseconds) are both meant. */
const QUICK = 2000;
/** So long (milliseconds) after the work nobody can have seen what has come of it. */
const UNSEEN = 200;
const CONTROL = 'a, button, input, textarea, [tabindex]';

interface HeldPress {
  readonly target: Element;
  /** Where the target was pressed, from its corner: it may move before its turn comes. */
  readonly x: number;
  readonly y: number;
}

/**
 * The loading notice covers the screen before it is seen. A press that it takes until then is meant for what lies
 * beneath, and gets there if the work is done before the notice is seen: whoever has seen it presses anew, knowing what
 * came of the work. The second of two quick presses on one thing is none.
 */
export class EarlyPress {
  /** The last press that has reached its target. */
  private former?: MouseEvent;
  private held?: HeldPress;
  /** When the last notice went, as events count their time. */
  private releasedAt = -Infinity;

  constructor() {
    document.addEventListener('click', (press) => this.note(press), true);
    document.addEventListener('animationend', ({ target }) => {
      if ((target as Element).matches('ion-loading > *')) this.held = undefined;
    });
  }

  /** Nothing covers the screen any more. Whoever has waited for the work goes on first. */
  release(): void {
    const { held } = this;
    this.held = undefined;
    this.releasedAt = performance.now();
    if (held) setTimeout(() => repeat(held));
  }

  private note(press: MouseEvent): void {
    const notice = (press.target as Element).closest('ion-loading');
    if (!notice) {
      if (isAboutToBeCovered() && press.timeStamp - this.releasedAt < UNSEEN) {
        press.preventDefault();
        return press.stopImmediatePropagation();
      }
      this.former = press;
    } else if (!isSeen(notice)) {
      const beneath = pressBeneath(press);
      if (beneath && !this.isSecond(press, beneath.target)) this.held = beneath;
    }
  }

  private isSecond(press: MouseEvent, target: Element): boolean {
    const { former } = this;
    if (!former || press.timeStamp - former.timeStamp > QUICK) return false;
    const distance = Math.hypot(press.clientX - former.clientX, press.clientY - former.clientY);
    return distance < TREMBLE || !!target.closest(CONTROL)?.contains(former.target as Element);
  }
}

function isSeen(notice: Element): boolean {
  return getComputedStyle(notice.querySelector('.loading-wrapper')!).opacity === '1';
}

function pressBeneath({ clientX, clientY }: MouseEvent): HeldPress | undefined {
  const pressed = document.elementsFromPoint(clientX, clientY);
  const target = pressed.find((element) => !element.closest('ion-loading'));
  if (!target) return undefined;
  const { x, y } = target.getBoundingClientRect();
  return { target, x: clientX - x, y: clientY - y };
}

/** As by a notice that tells of a failure: its dialog is made, but not shown yet. */
function isAboutToBeCovered(): boolean {
  return document.querySelector('ion-modal:not(.show-modal)') !== null;
}

/** Unless the target has gone, or something else covers it or is about to. */
function repeat({ target, x, y }: HeldPress): void {
  if (isAboutToBeCovered() || document.body.hasAttribute('data-changing')) return;
  const box = target.getBoundingClientRect();
  const [clientX, clientY] = [box.x + x, box.y + y];
  if (document.elementFromPoint(clientX, clientY) !== target) return;
  target.closest<HTMLElement>(CONTROL)?.focus({ preventScroll: true });
  const press = { clientX, clientY, bubbles: true, cancelable: true, composed: true };
  target.dispatchEvent(new MouseEvent('click', press));
}
