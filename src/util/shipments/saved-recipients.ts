/*
 * Reshapes a shipment for the choice of recipients: stores get other field names, while the groups
 * are passed on as the same array.
 */
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { ChecklistDetail } from '@/interfaces/shipments/checklist';
import type { SavedRecipients } from '@/util/stores/recipient-options';

/** A shipment's groups and stores as a choice of recipients takes them. */
export function savedRecipients({
  groups,
  stores,
  status,
}: Pick<ChecklistDetail, 'groups' | 'stores'> & Partial<ChecklistDetail>): SavedRecipients {
  // The status may be absent, and the stage is then 'running'; only the draft code gives 'draft'.
  return {
    stage: status?.code === ChecklistStatusEnum.DRAFT ? 'draft' : 'running',
    groups,
    stores: stores.map((store) => ({
      id: store.store_id,
      nm_store: store.store_name,
      code: store.store_code,
      state: store.state,
      city: store.city,
      groupIds: store.groups,
    })),
  };
}
