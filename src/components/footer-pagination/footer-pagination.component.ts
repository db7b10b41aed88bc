import { Component, computed, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { shownPages } from './shown-pages';

/** Below a list of the web: which of its records are shown, and the buttons of its pages. */
@Component({
  selector: 'footer-pagination',
  imports: [PMIcon, TranslatePipe],
  templateUrl: './footer-pagination.component.html',
  styleUrl: './footer-pagination.component.scss',
})
export class FooterPaginationComponent {
  readonly total = input<number>();
  /** How many records are listed, for a server that doesn't tell `from` and `to`. */
  readonly totalList = input<number>();
  /** The number of pages. */
  readonly totalPagination = input(4);
  /** Part of what the server tells about a page, and never shown. */
  readonly perPage = input<number>();
  readonly page = input<number>();
  readonly from = input<number | null>();
  readonly to = input<number | null>();
  readonly typeListing = input('ENVIOS');
  /** The page that the user asks for. */
  readonly moreItemsEvent = output<number>();

  protected readonly pages = computed(() => shownPages(this.page() ?? 1, this.totalPagination()));
  /** Marked at once, while its records are on their way. */
  protected readonly current = linkedSignal(() => this.page() ?? 1);

  protected show(page: number): void {
    this.current.set(page);
    this.moreItemsEvent.emit(page);
  }
}
