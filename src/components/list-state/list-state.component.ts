import {
  afterRenderEffect,
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  output,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { FooterPaginationComponent } from '@/components/footer-pagination/footer-pagination.component';
import { LoadingComponent } from '@/components/loading/loading.component';
import { DangerIcon } from '@/icons/icons/danger.icon';
import type { LatestLoad } from '@/util/latest-load/latest-load';
import { PagedList } from '@/util/paged-list/paged-list';

type ListState = 'loading' | 'failed' | 'empty' | 'listed';
type Load = Pick<LatestLoad<unknown>, 'value' | 'isLoading' | 'hasFailed' | 'reload'>;

/**
 * Stands below the rows of every list. It says that the list is loading, has failed, is empty or has no match, and
 * brings the further pages. What is placed in it shows for the empty list.
 */
@Component({
  selector: 'pm-list-state',
  imports: [
    CommonEmptyListingComponent,
    DangerIcon,
    FooterPaginationComponent,
    LoadingComponent,
    TranslatePipe,
  ],
  templateUrl: './list-state.component.html',
  styleUrl: './list-state.component.scss',
  host: { '[class.below-rows]': 'hasRows()' },
})
export class ListStateComponent {
  readonly list = input<PagedList<unknown> | Load>();
  /** The rows on screen, where they are not the list's own: a part of its value, or what a search has left. */
  readonly rows = input<readonly unknown[]>();
  /** For a page that keeps the state itself and gives no list. */
  readonly state = input<ListState>();
  /** A search or a filter is in force, so that no rows means no match. */
  readonly searched = input(false);
  /** How further pages come: as the end comes into sight, by a button, or by their numbers. */
  readonly more = input<'scroll' | 'button' | 'numbers'>('scroll');
  /** Rows that are there stay without a word about a failure, which the page tells in a notice or nobody misses. */
  readonly hidesFailure = input(false, { transform: booleanAttribute });
  readonly loadingText = input<string>();
  /** Markup. */
  readonly failureText = input<string>();
  /** Shown below the last row of all. */
  readonly endText = input<string>();
  /** What the rows are, for the line beside the numbers. */
  readonly typeListing = input('');
  readonly retry = output();

  protected readonly paged = computed(() => {
    const list = this.list();
    return list instanceof PagedList ? list : null;
  });
  protected readonly hasRows = computed(() => {
    const list = this.list();
    const rows = this.rows() ?? (list instanceof PagedList ? list.rows() : list?.value());
    return Array.isArray(rows) ? rows.length > 0 : rows != null;
  });
  protected readonly shown = computed(() => this.state() ?? this.readState());
  private readonly followsScroll = computed(() => this.more() === 'scroll' && this.paged()?.showsMore());

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const observer = new IntersectionObserver((sightings) => {
      if (sightings.at(-1)?.isIntersecting) void this.paged()?.showMore();
    });
    inject(DestroyRef).onDestroy(() => observer.disconnect());
    // Observed anew after each page, since the end of a short list never leaves the sight.
    afterRenderEffect(() => {
      observer.unobserve(host);
      if (this.paged()?.shownRows() && this.followsScroll()) observer.observe(host);
    });
  }

  protected tryAgain(): void {
    const list = this.list();
    void (list instanceof PagedList ? list.retry() : list?.reload());
    this.retry.emit();
  }

  private readState(): ListState {
    const list = this.list();
    if (list?.isLoading()) return this.hasRows() && !this.paged() ? 'listed' : 'loading';
    if (list?.hasFailed() && !(this.hidesFailure() && this.hasRows())) return 'failed';
    if (this.followsScroll()) return 'loading';
    if (this.hasRows()) return 'listed';
    const isKnown = list instanceof PagedList ? !list.hasMore() : !list || list.value() !== undefined;
    return isKnown ? 'empty' : 'listed';
  }
}
