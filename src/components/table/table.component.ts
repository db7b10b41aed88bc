import {
  afterNextRender,
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  ElementRef,
  inject,
  input,
  model,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import { readSort, type SortOrder, writeSort } from '@/util/sort/sort';
import { TableSort } from './table-sort';

/**
 * Around a plain `<table>` and the `pm-list-state` below it. The head stays in sight, and a table that is too wide
 * scrolls sideways. Cells take the classes `number`, `actions` and `pinned` (stays at the left, `--pinned-at` from the
 * edge), rows the class `summary`, the table `striped`.
 */
@Component({
  selector: 'pm-table',
  template: '<ng-content />',
  styleUrl: './table.component.scss',
  providers: [{ provide: TableSort, useExisting: TableComponent }],
  // The cells belong to the page's template.
  encapsulation: ViewEncapsulation.None,
  host: {
    role: 'group',
    '[attr.aria-label]': 'label()',
    '[class.scrolls]': 'scrolls()',
    '[attr.tabindex]': 'scrolls() ? 0 : null',
  },
})
export class TableComponent implements TableSort {
  /** What the table lists, for screen readers. */
  readonly label = input.required<string>();
  /** As `readSort` reads it. The page sorts, or asks the server to. */
  readonly sort = model('');
  /** The order in which another column begins; "flipped" is the opposite of the present one. */
  readonly firstOrder = input<SortOrder | 'flipped'>('asc');
  /** It is a box that scrolls, at most `--table-height` high, also where it fits the page's width. */
  readonly boxed = input(false, { transform: booleanAttribute });

  private readonly isTooWide = signal(false);
  /** A box that scrolls sideways keeps its head from sticking to the page, so a table that fits is none. */
  protected readonly scrolls = computed(() => this.boxed() || this.isTooWide());

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const measure = () => this.isTooWide.set(host.scrollWidth > host.clientWidth);
    const observer = new ResizeObserver(measure);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
    afterNextRender(() => [host, ...host.children].forEach((box) => observer.observe(box)));
  }

  sortBy(column: string): void {
    const present = readSort(this.sort());
    const flipped = this.sort() && present.order === 'asc' ? 'desc' : 'asc';
    const first = this.firstOrder();
    this.sort.set(writeSort(column, column === present.column || first === 'flipped' ? flipped : first));
  }
}
