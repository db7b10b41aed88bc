/*
 * Derives from one manual what its card shows: the share that is done, up to three counters, and
 * whether there is a gallery to open. The derived values are computed from the `manual` input, so
 * a new manual updates them without any call. `masked` is a two-way model, which card and parent
 * both may set, while `showsStatus` stays inside the card.
 */
import { Component, computed, inject, input, model, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { TagGalleryFiveStarsComponent } from '@/components/gallery/tag-gallery-five-stars/tag-gallery-five-stars.component';
import { CardCountersComponent } from '@/components/manuals/card-counters/card-counters.component';
import { CardOrientationComponent } from '@/components/manuals/card-orientation/card-orientation.component';
import { CardTitleComponent } from '@/components/manuals/card-title/card-title.component';
import { ManualCovers } from '@/components/manuals/manual-covers/manual-covers';
import { ManualPeriodComponent } from '@/components/manuals/manual-period/manual-period.component';
import { TimeLeftComponent } from '@/components/manuals/time-left/time-left.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import type { Manual } from '@/interfaces/manuals/manual';
import { SessionService } from '@/providers/session/session.service';
import { wholePercent } from '@/util/numbers/whole-percent';
import { PlatformService } from '@/util/platform/platform.service';
import { CardActions } from '../card-actions';

/** A published manual in the listing: how it stands, and what is to do next. */
@Component({
  selector: 'li[manual-card]',
  imports: [
    CardCountersComponent,
    CardOrientationComponent,
    CardTitleComponent,
    IonIcon,
    ManualCovers,
    ManualPeriodComponent,
    ProgressBarComponent,
    StatusChipComponent,
    TagGalleryFiveStarsComponent,
    TimeLeftComponent,
    TranslatePipe,
  ],
  templateUrl: './manual-card.html',
  styleUrl: '../../manual-card-layout.scss',
  host: { class: 'pm-card', '[class.web]': 'isWeb' },
})
export class ManualCard {
  readonly manual = input.required<Manual>();
  /** Long instructions fade out at their end. */
  readonly masked = model.required<boolean>();

  /**
   * `CardActions` is not provided in root. The card needs a parent that provides it, as the
   * listing page does, and the cards under that parent share one instance.
   */
  protected readonly actions = inject(CardActions);
  protected readonly session = inject(SessionService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly showsStatus = signal(false);
  /**
   * Stricter than the rule in `CardActions`: a manual that is still to start offers no gallery
   * here, even if its status would allow one.
   */
  protected readonly hasGallery = computed(
    () => this.actions.hasGallery(this.manual()) && !this.manual().isFuture,
  );
  protected readonly ratioDone = computed(() => wholePercent(this.manual().ratioDone));
  /**
   * The order is that of the work: to do, waiting, approved. Without `spaces_stores` the list is
   * empty, so the template needs no check of its own.
   */
  protected readonly counters = computed(() => {
    const counters = this.manual().spaces_stores;
    return counters ? [counters.do, counters.waiting, counters.approved] : [];
  });
}
