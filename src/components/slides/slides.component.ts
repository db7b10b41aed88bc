import { NgTemplateOutlet } from '@angular/common';
import {
  afterRenderEffect,
  booleanAttribute,
  Component,
  computed,
  contentChild,
  type ElementRef,
  input,
  model,
  output,
  resource,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type Swiper from 'swiper';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { SlideDirective } from './slide.directive';

/** One slide at a time, as high as the one shown. Only it and its two neighbours exist. */
@Component({
  selector: 'pm-slides',
  imports: [NgTemplateOutlet, PMIcon, TranslatePipe],
  templateUrl: './slides.component.html',
  styleUrl: './slides.component.scss',
  host: { '[class.fill]': 'fill()', '[class.beside]': 'beside()' },
})
export class SlidesComponent {
  /** The slide shown. A swipe, an arrow or a mark reports a change once; the page's own change is not reported. */
  readonly index = model(0);
  /** No swiping; arrows, marks and `index` still move. */
  readonly locked = input(false, { transform: booleanAttribute });
  readonly arrows = input(false, { transform: booleanAttribute });
  /** For cards: the arrows stand at their sides and near their top, where they stay while the heights differ. */
  readonly beside = input(false, { transform: booleanAttribute });
  readonly marks = input(false, { transform: booleanAttribute });
  /** Every slide takes the height that the page gives the component. */
  readonly fill = input(false, { transform: booleanAttribute });
  /** For slides that come page by page: how many there will be. The next arrow then only reports `onNext`. */
  readonly total = input<number>();
  readonly onNext = output();

  private readonly frame = viewChild.required<ElementRef<HTMLElement>>('frame');
  private readonly library = resource({ loader: () => import('swiper') });
  protected readonly swiper = signal<Swiper | null>(null);
  protected readonly slide = contentChild.required<SlideDirective<unknown>>(SlideDirective);
  protected readonly items = computed(() => this.slide().pmSlideOf());
  protected readonly count = computed(() => this.total() ?? this.items().length);
  protected readonly shown = computed(() => Math.max(0, Math.min(this.index(), this.items().length - 1)));

  constructor() {
    afterRenderEffect((onCleanup) => {
      if (!this.library.hasValue()) return;
      const { default: Library } = this.library.value();
      const swiper = untracked(() => this.start(Library));
      this.swiper.set(swiper);
      onCleanup(() => swiper.destroy());
    });
    afterRenderEffect(() => {
      const swiper = this.swiper();
      if (!swiper) return;
      swiper.allowTouchMove = !this.locked();
      if (swiper.slides.length !== this.items().length) swiper.update();
      if (swiper.activeIndex !== this.shown()) swiper.slideTo(this.shown());
    });
  }

  protected next(): void {
    if (this.total() === undefined) this.index.set(this.shown() + 1);
    else this.onNext.emit();
  }

  protected isNear(position: number): boolean {
    return Math.abs(position - this.shown()) <= 1;
  }

  private start(Library: typeof Swiper): Swiper {
    const frame = this.frame().nativeElement;
    const swiper = new Library(frame, {
      initialSlide: this.shown(),
      spaceBetween: 16,
      speed: matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 300,
      // A photo is a button, and a drag that begins on it swipes all the same.
      focusableElements: 'input, select, textarea, video',
      noSwipingSelector: '[data-layout="strip"]',
      on: {
        // Swiper also changes its slide when it is measured anew, which is no choice of the user's.
        touchEnd: (swiper) =>
          queueMicrotask(() => swiper.activeIndex !== this.shown() && this.index.set(swiper.activeIndex)),
        resize: (swiper) => swiper.slideTo(this.shown(), 0),
      },
    });
    const onClick = (click: MouseEvent) => {
      // Swiper marks the click that ends a drag, but stops it only while the slides are moving.
      if (click.defaultPrevented) return click.stopPropagation();
      // Nor does a pressed button get the focus. After a dialog the page would scroll back to the one that had it.
      (click.target as Element).closest('button')?.focus({ preventScroll: true });
    };
    frame.addEventListener('click', onClick, true);
    return swiper;
  }
}
