/*
 * Draws a round button for each section and emits the whole section when its button is pressed. It
 * remembers no choice: the mark moves only when the owner passes the new section back in as
 * current. With fewer than two sections the host is hidden, not removed.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** The pages of a form, each a step that is pressed. A single page needs none. */
@Component({
  selector: 'pm-section-steps',
  imports: [TranslatePipe],
  template: `
    <span class="pm-label" aria-hidden="true">{{ 'common.page' | translate }}</span>
    @for (section of sections(); track section.number) {
      <button
        type="button"
        class="pm-button quiet"
        [attr.aria-label]="('common.page' | translate) + ' ' + ($index + 1)"
        [attr.aria-pressed]="section.number === current()?.number"
        (click)="choose.emit(section)"
      >
        {{ $index + 1 }}
      </button>
    }
  `,
  styles: `
    :host([hidden]) {
      display: none;
    }

    .pm-button {
      width: 44px;
      min-height: 44px;
      padding: 0;
      border-radius: 50%;
    }
  `,
  host: { class: 'pm-row wraps', '[hidden]': 'sections().length < 2' },
})
export class SectionStepsComponent<Section extends { readonly number: number }> {
  /**
   * Buttons are captioned by position, so sections numbered 3 and 7 show as 1 and 2. The numbers
   * must be unique, since they track the buttons and decide which is current.
   */
  readonly sections = input.required<readonly Section[]>();
  /**
   * While this is undefined, no button is marked as pressed.
   */
  readonly current = input.required<Section | undefined>();
  readonly choose = output<Section>();
}
