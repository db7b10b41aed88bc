/*
 * Renders one manual as a list item and derives what its template shows, such as the length of the
 * excerpt and the share done as a whole percent. The card changes no data itself: a tap on its
 * options goes to ManualOptions, and word of a deletion comes back through a callback and leaves
 * as onDeleted.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';
import { TagGalleryFiveStarsComponent } from '@/components/gallery/tag-gallery-five-stars/tag-gallery-five-stars.component';
import { ManualPeriodComponent } from '@/components/manuals/manual-period/manual-period.component';
import { ManualStatusComponent } from '@/components/manuals/manual-status/manual-status.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import type { Manual } from '@/interfaces/manuals/manual';
import { LessTextPipe } from '@/pipes/less-text.pipe';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { wholePercent } from '@/util/numbers/whole-percent';
import { PlatformService } from '@/util/platform/platform.service';
import { ManualOptions } from '../manual-options';

/** Of the instructions a card shows so many characters. */
const EXCERPT = { web: 100, phone: 75 };

/** A manual in head office's list: when it runs, and how far its stores are. */
@Component({
  selector: 'li[office-card]',
  imports: [
    CountComponent,
    IonIcon,
    LessTextPipe,
    ManualPeriodComponent,
    ManualStatusComponent,
    PhotoTileComponent,
    ProgressBarComponent,
    TagGalleryFiveStarsComponent,
    TranslatePipe,
  ],
  templateUrl: './office-card.html',
  styleUrl: './office-card.scss',
  host: { class: 'pm-card', '[class.web]': 'isWeb' },
})
export class OfficeCard {
  readonly manual = input.required<Manual>();
  readonly onDeleted = output();

  protected readonly actions = inject(ManualActionsService);
  /**
   * The listing page provides this, so the cards on one page share a single instance.
   */
  protected readonly options = inject(ManualOptions);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Worked out once, when the card is made. Fields are set in order, so isWeb has to stay above
   * this line.
   */
  protected readonly excerptLength = this.isWeb ? EXCERPT.web : EXCERPT.phone;
  /**
   * A manual without instructions counts as having length 0 and so is not long.
   */
  protected readonly isLong = computed(() => (this.manual().orientation ?? '').length > EXCERPT.phone);
  protected readonly ratioDone = computed(() => wholePercent(this.manual().ratioDone));

  /**
   * The card holds no list, so taking the deleted row away is left to whoever listens to
   * onDeleted.
   */
  protected presentOptions(): void {
    void this.options.presentOptions(this.manual(), () => this.onDeleted.emit());
  }
}
