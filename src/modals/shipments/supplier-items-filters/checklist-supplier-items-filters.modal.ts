/*
 * Collects a status and a search text and hands them to the opener as the dialog's result; no
 * filtering happens here. The opener can tell three endings apart: an object with filters, an
 * empty object that clears them, and one with `close` that leaves them alone. Both signals live as
 * long as the dialog, so nothing is carried over to the next opening.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, inject, input, signal } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { SelectBoxDirective } from '@/directives/select-box.directive';
import type { Checklist } from '@/interfaces/shipments/checklist';
import type { ItemsFilterResult } from '@/interfaces/shipments/dialog-results';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Asks for a status and a name by which to narrow a store's items. It always begins with neither. */
@Component({
  selector: 'modal-checklists-supplier-items-filters',
  imports: [
    DialogFrame,
    IonSelect,
    IonSelectOption,
    SearchBoxComponent,
    SelectBoxDirective,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './checklist-supplier-items-filters.modal.html',
})
export class ChecklistSupplierItemsFiltersModal {
  /** The one on the opener's screen; nothing of it is shown. */
  readonly checklist = input<Checklist>();
  readonly dialog = inject<DialogRef<ItemsFilterResult>>(DialogRef);

  /**
   * The first entry has an empty code, which `apply` takes as no status.
   */
  protected readonly statusList = [
    { sigla: '', name: 'Todos' },
    { sigla: ChecklistStatusEnum.RECEIVED, name: 'Recebido' },
    { sigla: ChecklistStatusEnum.DEFECTIVE, name: 'Com defeito' },
    { sigla: ChecklistStatusEnum.ABSENT, name: 'Item ausente' },
    { sigla: ChecklistStatusEnum.PENDING, name: 'A Conferir' },
  ];
  protected readonly statusSelected = signal<ItemsFilterResult['status']>(undefined);
  protected readonly itemSearchKey = signal('');

  protected apply(): void {
    // With neither field filled the result is the same empty object as from `cancel`. A name
    // "caixa" without a status gives that name and an undefined status.
    const [name, status] = [this.itemSearchKey(), this.statusSelected()];
    void this.dialog.close(name || status ? { name, status } : {});
  }

  /** Clears the opener's filters, which `closeModal` leaves as they are. */
  protected cancel(): void {
    void this.dialog.close({});
  }

  protected closeModal(): void {
    // The flag is what sets this apart from `cancel`: an empty object here would clear the
    // filters.
    void this.dialog.close({ close: true });
  }
}
