/*
 * Joins a search box with a button that starts the search and one that ends it. Typing only
 * changes `text`; the parent searches on `searched`, ends the search on `cleared`, and tells
 * through `filterActive` whether there is one to end.
 */
import { Component, input, model, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { CloseBtnIcon } from '@/icons/icons/close-btn.icon';
import { FilterBtnIcon } from '@/icons/icons/filter-btn.icon';

/** Above a settings table: a search that is started and ended by buttons. What it holds stands at its end. */
@Component({
  selector: 'pm-table-search',
  imports: [CloseBtnIcon, FilterBtnIcon, SearchBoxComponent, TranslatePipe],
  template: `
    <pm-search-box
      [placeholder]="'common.search' | translate"
      [caption]="'segmentation.search' | translate"
      [maxLength]="100"
      [withButtons]="false"
      [(text)]="text"
      (searched)="searched.emit()"
    />
    <button type="button" class="pm-button quiet" [disabled]="!text()" (click)="searched.emit()">
      <icon-filter-btn aria-hidden="true" /> {{ 'common.filter' | translate }}
    </button>
    <button
      type="button"
      class="pm-icon-button"
      [attr.aria-label]="'segmentation.clear_search' | translate"
      [disabled]="!filterActive()"
      (click)="cleared.emit()"
    >
      <icon-close-btn aria-hidden="true" />
    </button>
    <div class="end"><ng-content /></div>
  `,
  styles: `
    icon-close-btn {
      --icon-color: var(--pm-ink);
    }
  `,
  host: { class: 'pm-toolbar' },
})
export class TableSearchComponent {
  /**
   * Bound both ways to the box, so the parent sees each change before any search is started.
   */
  readonly text = model.required<string>();
  /** A search is in force. */
  readonly filterActive = input.required<boolean>();
  /**
   * Carries no text, so a listener reads `text`. The button is disabled while the text is empty,
   * but the box's own `searched` is passed on without that check.
   */
  readonly searched = output();
  /**
   * Nothing here empties `text`; that is left to the parent.
   */
  readonly cleared = output();
}
