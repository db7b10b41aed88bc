import { inject } from '@angular/core';
import type { Checklist } from '@/interfaces/shipments/checklist';
import type { ChecklistStore } from '@/interfaces/shipments/checklist-store';
import type { ChecklistStoreItem } from '@/interfaces/shipments/checklist-store-item';
import { ChecklistSupplierViewService } from '@/providers/shipments/checklist-supplier-view.service';
import { Action } from '@/util/failure/action';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';

/** Cancels the sending of an item line for a reason that the user gives, and tells how that went. */
export class ItemCancellation {
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly service = inject(ChecklistSupplierViewService);
  private readonly cancelling = new Action({
    coversScreen: true,
    onFailure: () =>
      this.notice.showFeedback('Ops!', 'Não foi possível efetuar o cancelamento do item.', 'error'),
  });

  /** True when the line is cancelled. */
  async cancel(
    checklistStoreId: number,
    { id, item }: Pick<ChecklistStoreItem, 'id' | 'item'>,
    checklist: Checklist | ChecklistStore,
  ): Promise<boolean> {
    const { justification } =
      (await this.navigation.openDialog('ChecklistSupplieItemCancelModal', { checklist })) ?? {};
    if (!justification) return false;
    const isCancelled = await this.cancelling.run(() =>
      this.service.cancelItem(checklistStoreId, id, justification),
    );
    if (isCancelled) {
      const text = `O envio do item #${item.code ?? ''} - ${item.name} foi cancelado.`;
      this.notice.showFeedback('Item cancelado!', escapeMarkup(text), 'success');
    }
    return isCancelled;
  }
}
