import { computed, inject, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { ServerError } from '@/http-service/server-error';
import type { Checklist, ChecklistDescription, Supplier } from '@/interfaces/shipments/checklist';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { Action } from '@/util/failure/action';
import { type EditedShipment, NOT_STORED, OOPS } from '../edited-shipment';
import { Period } from './period';

/** What the shipment is called, who carries it and when. Its first save creates the shipment. */
export class Description {
  private readonly checklists = inject(ChecklistService);
  private readonly saving = new Action({ coversScreen: true });

  readonly checklistName = signal('');
  readonly supplierList = signal<readonly Supplier[]>([]);
  readonly supplierId = signal<number | null>(null);
  readonly period: Period;
  /** Markup; null until it is known, since the editor reads it only once. */
  readonly description = signal<string | null>(null);

  readonly stepOneValidate = computed(() => {
    const { name, supplierId, startDate, endDate } = this.body();
    return Boolean(name && startDate && endDate) && supplierId !== null;
  });

  constructor(private readonly edited: EditedShipment) {
    this.period = new Period(edited);
  }

  async loadSuppliers(): Promise<void> {
    try {
      const suppliers = recordOf(await this.checklists.getSuppliers());
      this.supplierList.set(suppliers);
      if (suppliers.length === 1) this.supplierId.update((chosen) => chosen ?? suppliers[0].id);
    } catch (error) {
      console.debug(error);
      this.edited.tell(OOPS, 'Não foi possivel carregar a lista de transportadores.');
    }
  }

  fill(stored: Checklist): void {
    this.checklistName.set(stored.name);
    this.period.setStartAndEndDate(stored.startDate, stored.endDate);
    this.description.set(stored.description ?? '');
    if (stored.supplier) this.supplierId.set(stored.supplier.id);
  }

  /** True when the server has it, for which nothing is sent when nothing has changed. */
  async saveChecklist(): Promise<boolean> {
    const { checklistId, checklistData } = this.edited;
    const [id, held, body] = [checklistId(), checklistData(), this.body()];
    if (held && describes(body, held)) return true;
    return this.saving.run(
      async () => {
        const stored = recordOf(
          await (id === null ? this.checklists.create(body) : this.checklists.update(id, body)),
        );
        checklistId.set(stored.id);
        checklistData.set(stored);
      },
      (error) => {
        const refusal = error instanceof ServerError && error.message;
        this.edited.tell(OOPS, refusal ? { plain: `${refusal}.` } : NOT_STORED);
      },
    );
  }

  private body(): ChecklistDescription {
    return {
      name: this.checklistName(),
      startDate: this.period.startDate(),
      endDate: this.period.endDate(),
      description: this.description(),
      supplierId: this.supplierId(),
    };
  }
}

function describes(body: ChecklistDescription, stored: Checklist): boolean {
  return (
    body.name === stored.name &&
    body.startDate === stored.startDate &&
    body.endDate === stored.endDate &&
    body.description === (stored.description ?? '') &&
    body.supplierId === (stored.supplier?.id ?? null)
  );
}
