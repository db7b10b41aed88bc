import {
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  type OnInit,
  output,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import PhotoSwipe from 'photoswipe';
import type { GalleryImage } from '@/util/photos/gallery-image';

/** The second half of a double click comes within this time (milliseconds). */
const DOUBLE_CLICK = 500;

export interface PictureSize {
  readonly w: number;
  readonly h: number;
}

/** The pictures alone, one at a time, with zoom, swipe and arrow keys. */
@Component({
  selector: 'photo-stage',
  template: '',
  styleUrl: './photo-stage.scss',
  encapsulation: ViewEncapsulation.None,
})
export class PhotoStage implements OnInit {
  readonly images = input.required<readonly GalleryImage[]>();
  readonly start = input(0);

  /** The place of the picture that has come on. */
  readonly shown = output<number>();
  /** A tap of a finger on the picture. */
  readonly tapped = output<void>();
  /** The user has dragged the picture away or clicked beside it. */
  readonly left = output<void>();

  /** By place; a picture that came without a size has one as soon as it has loaded. */
  readonly sizes = signal<readonly (PictureSize | null)[]>([]);

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly destroyed = inject(DestroyRef);
  private readonly translate = inject(TranslateService);
  private swipe!: PhotoSwipe;

  ngOnInit(): void {
    this.sizes.set(this.images().map(({ w = 0, h = 0 }) => (w < 1 || h < 1 ? null : { w, h })));
    this.swipe = this.createSwipe();
    // The dialog gives the stage its size when it shows, and a panel beside it another one.
    const resized = new ResizeObserver(() => {
      if (this.swipe.isOpen) this.swipe.updateSize();
      else if (this.host.clientWidth) this.swipe.init();
    });
    resized.observe(this.host);
    this.destroyed.onDestroy(() => {
      resized.disconnect();
      this.swipe.destroy();
    });
  }

  next(): void {
    this.swipe.next();
  }

  previous(): void {
    this.swipe.prev();
  }

  private createSwipe(): PhotoSwipe {
    const swipe = new PhotoSwipe({
      dataSource: this.images().map(({ src }, index) => ({ src, ...this.sizes()[index] })),
      index: this.start(),
      appendToEl: this.host,
      getViewportSizeFn: () => ({ x: this.host.clientWidth, y: this.host.clientHeight }),
      preload: [1, 3],
      bgOpacity: 1,
      preloaderDelay: 300,
      showHideAnimationType: 'none',
      tapAction: () => this.tapped.emit(),
      errorMsg: this.translate.instant('common.photo_not_loaded'),
      // Controls, focus and Escape are the dialog's.
      arrowPrev: false,
      arrowNext: false,
      close: false,
      counter: false,
      zoom: false,
      escKey: false,
      trapFocus: false,
      returnFocus: false,
    });
    // A double click would zoom in and out again, or close what its first half has opened.
    let pressedAt = performance.now();
    for (const click of ['imageClickAction', 'bgClickAction'] as const) {
      swipe.on(click, (event) => {
        const { timeStamp } = event.originalEvent;
        if (timeStamp - pressedAt < DOUBLE_CLICK) event.preventDefault();
        else pressedAt = timeStamp;
      });
    }
    // It is a part of the dialog and no dialog of its own.
    swipe.on('initialLayout', () => swipe.element?.removeAttribute('role'));
    const measured = new Set<number>();
    swipe.on('itemData', ({ index, itemData }) => {
      if (this.sizes()[index] || measured.has(index)) return;
      measured.add(index);
      // It fills the stage until its own size is known: without any size nothing would show, no waiting and no failure.
      Object.assign(itemData, { w: this.host.clientWidth, h: this.host.clientHeight });
      void this.measure(index);
    });
    swipe.on('change', () => this.shown.emit(swipe.currIndex));
    swipe.on('keydown', (event) => {
      // Another dialog may lie above.
      if (!this.host.closest('ion-modal')?.contains(document.activeElement)) event.preventDefault();
    });
    swipe.on('close', () => {
      if (!this.destroyed.destroyed) this.left.emit();
    });
    return swipe;
  }

  private async measure(index: number): Promise<void> {
    const picture = new Image();
    picture.src = this.images()[index].src;
    await picture.decode().catch(() => undefined);
    if (!picture.naturalWidth || this.destroyed.destroyed) return;
    const size = { w: picture.naturalWidth, h: picture.naturalHeight };
    this.sizes.update((sizes) => sizes.with(index, size));
    Object.assign(this.swipe.getItemData(index), size);
    this.swipe.refreshSlideContent(index);
  }
}
