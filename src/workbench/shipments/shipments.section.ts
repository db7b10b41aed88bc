/*
 * Loads the shipments once, when the component is built, and draws a button for each that opens
 * the wizard with its id. The list lives in a `LatestLoad`, whose value the template reads.
 */
import { Component, inject } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NavigationService } from '@/util/navigation/navigation.service';

/** The help on the grid's keys, which no page opens, and the wizard on the server's shipments. */
@Component({
  selector: 'workbench-shipments',
  template: `
    <button type="button" class="pm-button" (click)="navigation.openDialog('ChecklistHotkeysModal')">
      Hotkeys
    </button>
    @for (shipment of shipments.value(); track shipment.id) {
      <button
        type="button"
        class="pm-button quiet"
        (click)="navigation.push('ChecklistCreatePage', { checklistId: shipment.id })"
      >
        {{ shipment.name }}
      </button>
    }
  `,
  host: { class: 'pm-row wraps' },
})
export class ShipmentsSection {
  private readonly checklists = inject(ChecklistService);
  protected readonly navigation = inject(NavigationService);
  protected readonly shipments = new LatestLoad(async () => {
    const statuses = [ChecklistStatusEnum.DRAFT, ChecklistStatusEnum.ACTIVE];
    // Both requests run at the same time, yet `Promise.all` keeps the order of `statuses`: drafts
    // come before active ones, whichever answer arrives first. If one request fails, the whole
    // load fails.
    const lists = await Promise.all(
      statuses.map((status) => this.checklists.getChecklists({ status, page: 1 })),
    );
    return lists.flatMap(({ data }) => data);
  });

  constructor() {
    void this.shipments.restart();
  }
}
