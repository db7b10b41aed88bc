import { Component, signal } from '@angular/core';
import { FilterFrameComponent } from '@/components/filters/filter-frame/filter-frame.component';
import { DashFilterSelection } from '@/components/dashboard/filters-dash/dash-filter-selection';
import { FilterDashComponent } from '@/components/dashboard/filters-dash/filters-dash.component';

/** The filters of the indicators, in the frame of their dialog. */
@Component({
  selector: 'workbench-dashboard',
  imports: [FilterDashComponent, FilterFrameComponent],
  template: `
    <pm-filter-frame>
      <pm-filters-dash [filters]="filters()" (changeFilters)="filters.set($event)" />
    </pm-filter-frame>
  `,
  styles: ':host { display: block; max-width: 424px; height: 640px; }',
})
export class DashboardSection {
  protected readonly filters = signal(new DashFilterSelection());
}
