import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { DashFilterSelection } from '@/components/dashboard/filters-dash/dash-filter-selection';
import { FilterDashComponent } from '@/components/dashboard/filters-dash/filters-dash.component';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { PlatformService } from '@/util/platform/platform.service';

/** Chooses what the indicators cover. The opener's selection stays as it is, and gets the new one as the result. */
@Component({
  selector: 'filters-dash',
  imports: [FilterDashComponent, FilterFrameComponent],
  template: `
    <pm-filter-frame
      hideBackButton
      (onClose)="closeModal()"
      (onApply)="apply()"
      (onClear)="deleteAllFilters()"
    >
      <pm-filters-dash
        [filters]="selection()"
        [isStore]="isStore()"
        [showClearFilter]="!isWeb"
        (changeFilters)="selection.set($event)"
      />
    </pm-filter-frame>
  `,
})
export class FilterDashModal implements OnInit {
  readonly selected = input<DashFilterSelection>();
  /** Users of a store have no profile to choose. */
  readonly isStore = input(false);
  readonly dialog = inject<DialogRef<{ readonly selected: DashFilterSelection }>>(DialogRef);

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly selection = signal(new DashFilterSelection());

  ngOnInit(): void {
    const selected = this.selected();
    if (selected) this.selection.set(selected.copy());
  }

  protected apply(): void {
    void this.dialog.close({ selected: this.selection() });
  }

  protected closeModal(): void {
    void this.dialog.close();
  }

  protected deleteAllFilters(): void {
    this.selection.set(new DashFilterSelection());
  }
}

/** One dialog takes the form of each platform, so it answers to both names. */
export { FilterDashModal as FilterDashWebModal };
