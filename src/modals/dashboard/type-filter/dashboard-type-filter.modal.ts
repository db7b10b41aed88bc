/*
 * Lets the user choose among the kinds of tasks, offering those whose module the server names for
 * this user. The constructor starts a load that fetches the module names, matches them against
 * `TYPES` and builds one item for each match, already marked if it was chosen before. `types`
 * exposes the loaded items, and `picking` works on that list, reading and saving the choice
 * through the filters service.
 */
import { Component, computed, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { PickerSheetComponent } from '@/components/dashboard/picker-sheet/picker-sheet.component';
import { CheckComponent } from '@/components/list/check/check.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { FilterFilterDashIcon } from '@/icons/icons/filter-filter-dash.icon';
import type { TypeItem } from '@/providers/dashboard/choice-filter';
import { DashboardFiltersService } from '@/providers/dashboard/dashboard-filters.service';
import { DashboardService } from '@/providers/dashboard/dashboard.service';
import { FilterPicking } from '@/util/dashboard/filter-picking';
import { FilterItem } from '@/util/filters/filter-item';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';

/** `modules` are the names under which the server, in its own language, may call the module of a type. */
const TYPES = [
  {
    id: 'MANUAL',
    icon: 'icon-task-manual',
    title: 'common.manual',
    description: 'common.manual',
    modules: ['common.manual', 'Manual'],
  },
  {
    id: 'ANNOUNCEMENT',
    icon: 'icon-task-announcements',
    title: 'common.announcement',
    description: 'common.announcements',
    modules: [
      'common.announcements',
      'announcement.advanced_announcements',
      'Comunicados',
      'Comunicados avançados',
    ],
  },
  {
    id: 'FORM',
    icon: 'icon-checklist-filter',
    title: 'dashboard.checklist',
    description: 'dashboard.checklist',
    modules: ['dashboard.checklist', 'Checklist'],
  },
  {
    id: 'CHECKLIST',
    icon: 'icon-shipping-filter',
    title: 'dashboard.shipping',
    description: 'dashboard.shipping',
    modules: ['dashboard.shipping_management', 'Gestão de Envios'],
  },
] as const;

/** Chooses the kinds of tasks that the store report covers, among those of the user's modules. */
@Component({
  selector: 'modal-dashboard-type-filter',
  imports: [
    CheckComponent,
    FilterFilterDashIcon,
    ItemComponent,
    ListStateComponent,
    PickerSheetComponent,
    TranslatePipe,
  ],
  templateUrl: './dashboard-type-filter.modal.html',
})
export class DashboardTypeFilterModal {
  private readonly dashboard = inject(DashboardService);
  private readonly filters = inject(DashboardFiltersService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);

  protected readonly offered = new LatestLoad(() => this.getTypesUser());
  /**
   * An empty list until there is a value, so that `picking` and the template need not deal with a
   * load that has not finished.
   */
  protected readonly types = computed(() => this.offered.value() ?? []);
  /**
   * The service's two members are handed over without being called. `types` goes in as a signal,
   * so it has to be declared above this field.
   */
  protected readonly picking = new FilterPicking({
    read: this.filters.getTypeFilter,
    save: this.filters.saveTypeFilter,
    listed: this.types,
  });

  constructor() {
    // Started here and not in a field initialiser, because `getTypesUser` reads `picking`, which
    // is set by the time the constructor body runs.
    void this.notice.whileLoading(() => this.offered.reload());
  }

  private async getTypesUser(): Promise<readonly TypeItem[]> {
    const text = (key: string): string => this.translate.instant(key);
    const names = await this.dashboard.getTypeFilter();
    const chosenIds = await this.picking.chosenIds();
    // One matching name is enough. Each entry of `modules` goes through the translation, and a
    // literal name such as "Checklist", being no key, comes back unchanged and is compared as it
    // stands. Names of "Manual" and "Checklist" thus let MANUAL and FORM through, in the order of
    // `TYPES`. Mind the ids: FORM bears the checklist title, while CHECKLIST bears the shipping
    // one.
    return TYPES.filter(({ modules }) => modules.some((name) => names.includes(text(name)))).map(
      ({ id, icon, title, description }) => {
        const item = new FilterItem({
          id,
          icon,
          title: text(title),
          otherData: { description: text(description) },
        });
        // Restores the earlier choice on a new item. A chosen id whose type is not offered gets no
        // item here.
        item.selected.set(chosenIds.includes(id));
        return item;
      },
    );
  }
}
