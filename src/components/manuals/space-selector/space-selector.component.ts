/*
 * Draws a button per space and emits the id of a pressed one, unless it is already chosen. The
 * component doesn't change the choice itself: the parent answers with a new `selected`, which
 * moves `aria-current` and then scrolls that button to the middle.
 */
import { Component, input, output } from '@angular/core';
import { CountComponent } from '@/components/count/count.component';
import type { ManualStoreSpace } from '@/interfaces/manuals/manual-store-space';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { readableOn } from '@/theme/contrast';
import { keepCurrentInView } from '../keep-in-view';

/** The spaces of a store's manual, each in the colour of its status and with its unread comments. */
@Component({
  selector: 'pm-space-selector',
  imports: [CountComponent, NormalizeNamePipe],
  template: `
    @for (space of spaces(); track space.id) {
      <button
        type="button"
        [title]="space.status.name"
        [style.--status]="space.status.backColor"
        [style.--on-status]="readableOn(space.status.backColor)"
        [attr.aria-current]="space.id === selected()"
        (click)="space.id !== selected() && onChoose.emit(space.id)"
      >
        {{ space.spaceName | normalizeName }}
        <pm-count [of]="space.comments" />
      </button>
    }
  `,
  styleUrls: ['../../scrolling-row.scss', './space-selector.component.scss'],
  host: { role: 'group' },
})
export class SpaceSelectorComponent {
  readonly spaces = input.required<readonly ManualStoreSpace[]>();
  /**
   * With null no button is current, and the row stays where it is.
   */
  readonly selected = input.required<number | null>();
  /** The id of another space. */
  readonly onChoose = output<number>();

  /**
   * Templates reach only members of the class, hence the imported function is repeated here.
   */
  protected readonly readableOn = readableOn;

  constructor() {
    // Passes the signal itself, uncalled, so that the effect reads it and runs again on each
    // change. It has to happen in the constructor, where `inject` works.
    keepCurrentInView(this.selected);
  }
}
