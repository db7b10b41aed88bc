/*
 * Steps through five-star photos while further ones load, and tracks likes that are still being
 * sent. The photos, the active index and the like service come from FiveStarViewer; this class
 * adds the desktop's way of moving on and a busy state for the reactions. A step forward happens
 * at once, and a second one follows after a short delay if the load reports success.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FiveStarDetailHeaderComponent } from '@/components/gallery/five-star-detail-header/five-star-detail-header.component';
import { FiveStarReactionsComponent } from '@/components/gallery/five-star-reactions/five-star-reactions.component';
import { GallerySlidesComponent } from '@/components/gallery/gallery-slides/gallery-slides.component';
import { LoadingComponent } from '@/components/loading/loading.component';
import { HeartIconBlack } from '@/icons/icons/heart-black.icon';
import { StarUnfilledIcon } from '@/icons/icons/star-unfilled.icon';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { FiveStarViewer } from '@/util/gallery/five-star-viewer';
import { Lifetime } from '@/util/lifetime/lifetime';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Milliseconds from the arrival of further photos to the step onto them. */
const STEP_DELAY = 200;

/** The viewer of five-star photos on the desktop, with the reactions to each beside it. */
@Component({
  selector: 'modal-five-star-slides',
  imports: [
    DialogFrame,
    FiveStarDetailHeaderComponent,
    FiveStarReactionsComponent,
    GallerySlidesComponent,
    HeartIconBlack,
    LoadingComponent,
    StarUnfilledIcon,
    TranslatePipe,
  ],
  templateUrl: './five-star-slides.modal.html',
  styleUrl: './five-star-slides.modal.scss',
})
export class FiveStarSlidesModal extends FiveStarViewer {
  readonly dialog = inject<DialogRef<void>>(DialogRef);

  private readonly lifetime = new Lifetime();
  /**
   * A count and not a flag, because likes can overlap: with two under way, the first to finish
   * leaves 1, and loadingLike stays true until the second brings it to 0.
   */
  private readonly likesUnderWay = signal(0);
  /** The reactions are read anew once the server knows of the like. */
  protected readonly loadingLike = computed(() => this.likesUnderWay() > 0);

  protected async like(photo: GalleryMedia): Promise<void> {
    this.likesUnderWay.update((count) => count + 1);
    await this.likes.likeExecution(photo);
    this.likesUnderWay.update((count) => count - 1);
  }

  protected async next(): Promise<void> {
    // Started first but not awaited here, so the step below does not wait for the load.
    const loading = this.loadMoreData();
    this.slideChanged(this.activeIndex() + 1);
    if (!(await loading)) return;
    // Fixed when the load ends, not when the timer fires: with the active index at 9 the target is
    // 10, even if the user moves during the delay.
    const position = this.activeIndex() + 1;
    this.lifetime.after(STEP_DELAY, () => this.slideChanged(position));
  }
}
