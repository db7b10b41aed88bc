/**
 * What a user enters something into. A button that shows what was chosen elsewhere, as a date field does, has it as its
 * `value`. Who searches, likes a photo, hides a line of a chart or looks at another month leaves nothing to lose.
 */
const FIELDS = 'input, textarea, ion-select, button[value], [aria-pressed], [aria-checked]';
const NO_ENTRIES = 'pm-search-box, pm-like-button, pm-chart, pm-calendar';

/**
 * What was entered in a dialog and would be lost with it. A text that was sent, or a tick that was taken back, leaves
 * nothing.
 */
export class Entries {
  private readonly before = new Map<HTMLInputElement, string>();
  private readonly dialog: HTMLElement;

  constructor(dialog: HTMLElement) {
    this.dialog = dialog;
  }

  /** Notes what the fields hold before the user changes them. */
  note(): void {
    for (const field of this.dialog.querySelectorAll<HTMLInputElement>(FIELDS)) {
      if (!this.before.has(field) && !field.closest(NO_ENTRIES)) this.before.set(field, contentOf(field));
    }
  }

  /** A field that is out of sight, by a search or another step, counts too. */
  exist(): boolean {
    return [...this.before].some(([field, content]) => contentOf(field) !== content);
  }
}

function contentOf({ value, checked, ariaPressed, ariaChecked }: HTMLInputElement): string {
  return JSON.stringify([value, checked, ariaPressed, ariaChecked]);
}
