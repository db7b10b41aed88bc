/*
 * Loads the status history of one item line as the dialog opens, then derives from it what the
 * template shows. The server's answer goes into `statusList`; the destination and start date come
 * from the inputs instead, by way of computed values that follow any change in them. Until the
 * history has come, or when it is empty, the item's own last status stands in for the present one.
 * A load that fails shows a notice and closes the dialog.
 */
import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ItemFactsComponent } from '@/components/shipments/item-facts/item-facts.component';
import { ItemPhotoComponent } from '@/components/shipments/item-photo/item-photo.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { recordOf } from '@/http-service/record-of';
import type { Checklist } from '@/interfaces/shipments/checklist';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { ChecklistItemStatus, ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { Action } from '@/util/failure/action';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { type ChecklistStoreRow, withPeriodDisplay } from '@/util/shipments/checklist-row';
import { StatusTimeline } from './status-timeline';

/** How one item line has gone from status to status. */
@Component({
  selector: 'modal-checklists-item-status',
  imports: [
    DateFormatPipe,
    DialogFrame,
    IonIcon,
    ItemFactsComponent,
    ItemPhotoComponent,
    StatusTimeline,
    TranslatePipe,
  ],
  templateUrl: './checklist-item-status.modal.html',
  styleUrl: './checklist-item-status.modal.scss',
})
export class ChecklistItemStatusModal implements OnInit {
  readonly item = input.required<ChecklistStoreItem>();
  /** The shipment, which goes with `store`; or a store's own part of it, which goes with `storeId`. */
  readonly checklist = input.required<Checklist | ChecklistStoreRow>();
  readonly store = input<ChecklistStore>();
  readonly storeId = input<number>();

  private readonly dialog = inject(DialogRef);
  private readonly notice = inject(NoticeService);
  private readonly service = inject(ChecklistStoreViewService);
  /**
   * Without a history there is nothing to look at, so a failure ends the dialog and does not leave
   * it open and empty.
   */
  private readonly loading = new Action({ coversScreen: true, onFailure: () => this.cancel() });

  /**
   * Tells the two shapes of `checklist` apart by the key `storeName`: a store's own part has it,
   * and a shipment gives undefined here.
   */
  private readonly ownPart = computed(() => {
    const checklist = this.checklist();
    return 'storeName' in checklist ? checklist : undefined;
  });

  protected readonly statusList = signal<readonly ChecklistItemStatus[]>([]);
  protected readonly destination = computed(() => this.store() ?? this.ownPart());
  /**
   * With `store` set, `checklist` is the shipment and its period still has to be put into display
   * form; a store's own part is read as it is.
   */
  protected readonly startDateDisplay = computed(
    () => (this.store() ? withPeriodDisplay(this.checklist()) : this.ownPart())?.startDateDisplay,
  );
  /** The opener's record can be older than the history. */
  protected readonly current = computed(() => this.statusList().at(-1) ?? this.item().lastStatus);
  /**
   * Goes through `current`, so it can change once the history arrives with a newer status than the
   * opener knew.
   */
  protected readonly isReceived = computed(() => this.current().status.code === ChecklistStatusEnum.RECEIVED);

  ngOnInit(): void {
    void this.loading.run(() => this.loadItemStatus());
  }

  protected closeModal(): void {
    void this.dialog.close();
  }

  private async loadItemStatus(): Promise<void> {
    // The order matters: a shipment's own id must not be used while a store is given.
    // `checklist().id` is reached when neither `store` nor `storeId` is there.
    const storeId = this.store()?.id ?? this.storeId() ?? this.checklist().id;
    this.statusList.set(recordOf(await this.service.getStatus(storeId, this.item().id)));
  }

  private cancel(): void {
    this.notice.showFeedback('Ops!', 'O item não foi encontrado, tente mais tarde.', 'error');
    this.closeModal();
  }
}
