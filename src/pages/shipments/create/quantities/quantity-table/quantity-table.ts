import {
  afterNextRender,
  ChangeDetectorRef,
  Component,
  computed,
  effect,
  ElementRef,
  inject,
  signal,
  viewChild,
  ViewEncapsulation,
} from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { SortHeaderComponent } from '@/components/table/sort-header.component';
import { TableComponent } from '@/components/table/table.component';
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import { CountedPipe } from '@/pipes/counted.pipe';
import { CurrencyFormatPipe } from '@/pipes/currency-format.pipe';
import { SessionService } from '@/providers/session/session.service';
import { Lifetime } from '@/util/lifetime/lifetime';
import { readSort, writeSort } from '@/util/sort/sort';
import { ShipmentWizard } from '../../shipment-wizard';
import { ItemTools } from '../item-tools';
import type { SortColumn } from '../quantity-grid';
import { DrawnRange } from './drawn-range';
import { cellId, type Exit, type Place, placeOf } from './grid-keys';
import { QuantityFieldsDirective } from './quantity-fields.directive';
import { QuantityRow } from './quantity-row';

// In pixels.
const ROW_HEIGHT = 40;
const ITEM_WIDTH = { wide: 140, narrow: 104 };
/** Below this width only the store's name stays in place beside the items. */
const NARROW = 760;

/**
 * The quantities as a spreadsheet. Hundreds of stores by dozens of items are too many fields for a browser, so only a
 * window of them is drawn, between spacers that stand for the others.
 */
@Component({
  selector: 'shipment-quantity-table',
  imports: [
    CountedPipe,
    CurrencyFormatPipe,
    IonIcon,
    ItemTools,
    PhotoTileComponent,
    QuantityFieldsDirective,
    QuantityRow,
    SortHeaderComponent,
    TableComponent,
    TranslatePipe,
  ],
  templateUrl: './quantity-table.html',
  styleUrl: './quantity-table.scss',
  // The rows are components of their own, and share the columns' styles.
  encapsulation: ViewEncapsulation.None,
  host: {
    class: 'pm-stack',
    '[class.narrow]': 'isNarrow()',
    '[style.--row-height.px]': 'rowHeight',
    '[style.--item.px]': 'itemWidth()',
  },
})
export class QuantityTable {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly box = viewChild.required<TableComponent, ElementRef<HTMLElement>>(TableComponent, {
    read: ElementRef,
  });
  private readonly total = viewChild.required<ElementRef<HTMLElement>>('total');
  protected readonly session = inject(SessionService);
  protected readonly wizard = inject(ShipmentWizard);

  protected readonly rowHeight = ROW_HEIGHT;
  protected readonly grid = this.wizard.quantities.grid;
  protected readonly orderBy = this.wizard.stores.orderBy;
  private readonly boxSize = signal({ width: innerWidth, height: innerHeight });
  protected readonly isNarrow = computed(() => this.boxSize().width < NARROW);

  protected readonly itemWidth = computed(() => ITEM_WIDTH[this.isNarrow() ? 'narrow' : 'wide']);
  protected readonly drawnRows = new DrawnRange(
    () => this.grid.storesItems().length,
    () => this.boxSize().height / ROW_HEIGHT,
  );
  protected readonly drawnColumns = new DrawnRange(
    () => this.grid.itemList().length,
    () => this.boxSize().width / this.itemWidth(),
  );
  protected readonly sort = computed(() => writeSort(this.grid.columnOrderItem(), this.orderBy()));

  constructor() {
    const lifetime = new Lifetime();
    afterNextRender(() => {
      const box = this.box().nativeElement;
      // With its scroll bars, which come and go with the layout that this size decides.
      lifetime.observeSize(box, () => this.boxSize.set({ width: box.offsetWidth, height: box.offsetHeight }));
      // A listener in the template would have the head and the foot checked at every pixel.
      lifetime.listen(box, 'scroll', () => this.followScroll());
    });
    // Other rows, or another order of them, are shown from their beginning.
    effect(() => {
      this.grid.storesItems();
      this.box().nativeElement.scrollTop = 0;
      this.drawnRows.firstSeen.set(0);
    });
  }

  protected sortBy(sort: string): void {
    const { column, order } = readSort(sort);
    this.orderBy.set(order);
    this.grid.sortBy(column as SortColumn, order);
  }

  protected remove(item: ChecklistItem): void {
    this.wizard.press(() => this.wizard.quantities.remove(item));
  }

  /** What the field holds is selected, so that typing replaces it. */
  protected setFocusInput(place: Place): void {
    if (!this.isDrawn(place)) {
      this.drawnRows.include(place.row);
      this.drawnColumns.include(place.column);
      // At once: the next key must find the focus in its new place.
      this.changes.detectChanges();
    }
    const field = this.box().nativeElement.querySelector<HTMLInputElement>(`#${cellId(place)}`);
    field?.focus({ preventScroll: true });
    field?.select();
    field?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
    this.followScroll();
  }

  /** From the shipment's total Tab goes on to the page's buttons, and from the box Shift+Tab to the filters. */
  protected leaveFields(exit: Exit): void {
    (exit === 'after' ? this.total() : this.box()).nativeElement.focus({ preventScroll: true });
  }

  private followScroll(): void {
    const box = this.box().nativeElement;
    this.drawnRows.firstSeen.set(Math.floor(box.scrollTop / ROW_HEIGHT));
    this.drawnColumns.firstSeen.set(Math.floor(box.scrollLeft / this.itemWidth()));
    // Not every browser tells that a field has lost the focus by being taken away.
    const focused = placeOf(document.activeElement);
    if (focused && !this.isDrawn(focused)) box.focus({ preventScroll: true });
  }

  private isDrawn({ row, column }: Place): boolean {
    return this.drawnRows.has(row) && this.drawnColumns.has(column);
  }
}
