import { recordOf } from '@/http-service/record-of';
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import type { ChecklistItemService } from '@/providers/shipments/checklist-item.service';
import { compareItemsString } from '@/util/sort/sort';

/** An item that a shipment may hold. */
export interface OfferedItem {
  readonly item: ChecklistItem;
  /** The shipment holds it. */
  readonly checked: boolean;
}

export async function readLibraryChoice(
  server: ChecklistItemService,
  checklistId: number,
): Promise<OfferedItem[]> {
  const [held, library] = await Promise.all([server.getChecklistItems(checklistId), server.getItems()]);
  return offeredItems(recordOf(held), recordOf(library));
}

/** The library with the shipment's items marked and on top, also those that have left it; each half by name. */
export function offeredItems(
  held: readonly ChecklistItem[],
  library: readonly ChecklistItem[],
): OfferedItem[] {
  const heldIds = new Set(held.map(({ id }) => id));
  const libraryIds = new Set(library.map(({ id }) => id));
  const byName = compareItemsString('name');
  return [...library, ...held.filter(({ id }) => !libraryIds.has(id))]
    .map((item) => ({ item, checked: heldIds.has(item.id) }))
    .sort((a, b) => Number(b.checked) - Number(a.checked) || byName(a.item, b.item));
}
