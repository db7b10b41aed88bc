import { Component, inject, signal } from '@angular/core';
import type { ManualItem } from '@/components/filters/manual-filter/manual-filter.component';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { StoreGroups } from './store-groups';

/** The filter dialogs as the pages open them, each with the choice that it made before. */
@Component({
  selector: 'workbench-filters',
  imports: [StoreGroups],
  template: `
    <button type="button" class="pm-button" (click)="chooseManual()">Manual</button>
    <output>{{ manual()?.title ?? 'none' }}</output>
    <workbench-store-groups />
  `,
})
export class FiltersSection {
  private readonly navigation = inject(NavigationService);
  private readonly isWeb = inject(PlatformService).isWeb;

  protected readonly manual = signal<ManualItem | null>(null);

  protected async chooseManual(): Promise<void> {
    const answer = await this.navigation.openDialog(
      this.isWeb ? 'ManualFilterDesktopModal' : 'ManualFilterModal',
      { selected: this.manual() },
      { cssClass: this.isWeb ? 'sidebar-modal with-backdrop' : 'custom-modal-mobile' },
    );
    if (answer?.selected?.length) this.manual.set(answer.selected[0]);
  }
}
