/*
 * Asks for a reason in a dialog, sends the cancellation of one item line to the server and shows a
 * notice on the outcome. Without a reason it ends before any request. The write runs inside an
 * `Action`, whose failure handler shows the error, so `cancel` itself only announces success. The
 * fields use `inject`, so an instance must be created in an injection context.
 */
import { inject } from '@angular/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { Checklist } from '@/interfaces/shipments/checklist';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { ChecklistSupplierViewService } from '@/providers/shipments/checklist-supplier-view.service';
import { Action } from '@/util/failure/action';
import { reasonOf } from '@/util/failure/reason-of';
import { SingleWrite } from '@/util/failure/single-write';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';

/** Cancels the sending of an item line for a reason that the user gives, and tells how that went. */
export class ItemCancellation {
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly service = inject(ChecklistSupplierViewService);
  private readonly storeView = inject(ChecklistStoreViewService);
  private readonly cancelling = new Action({
    coversScreen: true,
    onFailure: (error) => {
      const reason = reasonOf(error, 'Não foi possível efetuar o cancelamento do item.');
      this.notice.showFeedback('Ops!', reason, 'error');
    },
  });

  /** True when the line is cancelled. */
  async cancel(
    checklistStoreId: number,
    { id, item }: Pick<ChecklistStoreItem, 'id' | 'item'>,
    checklist: Checklist | ChecklistStore,
  ): Promise<boolean> {
    // A dialog that closes without a result would break the destructuring, hence the empty object.
    const { justification } =
      (await this.navigation.openDialog('ChecklistSupplieItemCancelModal', { checklist })) ?? {};
    // An empty reason counts as giving up, just like closing the dialog.
    if (!justification) return false;
    // Tells from the server's own record whether the line is already cancelled; it goes to
    // `SingleWrite` along with the write. A line without a last status counts as not cancelled.
    const isThere = async () => {
      const last = await this.storeView.getLastStatus(checklistStoreId, id);
      return last?.status.code === ChecklistStatusEnum.CANCELED;
    };
    const isCancelled = await this.cancelling.run(() =>
      new SingleWrite().send(() => this.service.cancelItem(checklistStoreId, id, justification), isThere),
    );
    if (isCancelled) {
      const text = `O envio do item #${item.code ?? ''} - ${item.name} foi cancelado.`;
      // Code and name are plain text, so an angle bracket in a name must not start a tag in the
      // notice.
      this.notice.showFeedback('Item cancelado!', escapeMarkup(text), 'success');
    }
    return isCancelled;
  }
}
