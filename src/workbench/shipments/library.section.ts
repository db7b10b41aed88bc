/*
 * Hands the `Openers` component a table that pairs a name with a function. Two of the dialogs and
 * the wizard need a checklist and get it from `draft()` when pressed, so each press asks the
 * server afresh and nothing is kept between presses. The other entries open their dialog at once.
 */
import { Component, inject } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistDetail } from '@/interfaces/shipments/checklist';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { compareItemsNumber } from '@/util/sort/sort';
import { Openers } from '../openers';

/** The dialogs of a shipment that no page opens, and for phones the wizard, on the draft with the fewest stores. */
@Component({
  selector: 'workbench-library',
  imports: [Openers],
  template: '<workbench-openers [dialogs]="dialogs" />',
})
export class LibrarySection {
  private readonly server = inject(ChecklistService);
  private readonly navigation = inject(NavigationService);

  protected readonly dialogs = {
    Recipients: async () => {
      const { id, groups, stores } = await this.draft();
      return this.navigation.openDialog('ChecklistStoresModal', { checklistId: id, groups, stores });
    },
    Items: async () =>
      this.navigation.openDialog('ChecklistItemListModal', { checklistId: (await this.draft()).id }),
    Terms: () => this.navigation.openDialog('DeliveryTermsModal'),
    Wizard: async () => this.navigation.push('ChecklistCreatePage', { checklistId: (await this.draft()).id }),
    Hotkeys: () => this.navigation.openDialog('ChecklistHotkeysModal'),
  };

  private async draft(): Promise<ChecklistDetail> {
    const { data } = await this.server.getChecklists({ status: ChecklistStatusEnum.DRAFT, page: 1 });
    // At least one draft must exist: for an empty page `smallest` is undefined and reading its id
    // rejects the opener's promise. Only the first page is compared, on a copy, so the answer
    // keeps its order.
    const [smallest] = [...data].sort(compareItemsNumber('totalStores'));
    return recordOf(await this.server.get(smallest.id));
  }
}
