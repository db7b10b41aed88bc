/*
 * Holds the fields of the first step, fills them from the server and saves them. `EditedRecord`
 * keeps apart what was changed here and what is stored, which decides whether a save is needed and
 * what `fill` may replace. A save creates the shipment while `checklistId` is null and updates it
 * afterwards, then puts the answer into the shared `EditedShipment`.
 */
import { computed, effect, inject, signal } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { ServerError } from '@/http-service/server-error';
import type { Checklist, ChecklistDescription, Supplier } from '@/interfaces/shipments/checklist';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { EditedRecord } from '@/util/edited-record/edited-record';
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
  /** Markup; null until it is known. */
  readonly description = signal<string | null>(null);
  /**
   * The three signals must be declared above this line, because fields are set in order. The two
   * dates join in the constructor, where the period is made.
   */
  private readonly record = new EditedRecord(this.checklistName, this.supplierId, this.description);

  readonly stepOneValidate = computed(() => {
    const { name, supplierId, startDate, endDate } = this.body();
    // The carrier is compared with null so that an id of 0 would count as chosen. The description
    // may stay empty.
    return Boolean(name && startDate && endDate) && supplierId !== null;
  });

  constructor(private readonly edited: EditedShipment) {
    this.period = new Period(edited);
    this.record.add(this.period.startDate, this.period.endDate);
    // Chooses the carrier when there is exactly one and none is chosen yet. It waits for the
    // description, because a choice made before `fill` would count as a change made here and keep
    // out the stored carrier.
    effect(() => {
      const [supplier, ...others] = this.supplierList();
      const isKnown = this.description() !== null;
      if (isKnown && supplier && !others.length) this.supplierId.update((chosen) => chosen ?? supplier.id);
    });
  }

  /**
   * A failure is told and leaves the list as it was; the promise does not reject.
   */
  async loadSuppliers(): Promise<void> {
    try {
      this.supplierList.set(recordOf(await this.checklists.getSuppliers()));
    } catch (error) {
      console.debug(error);
      this.edited.tell(OOPS, 'Não foi possivel carregar a lista de transportadores.');
    }
  }

  /** Takes over what others have saved meanwhile. What was changed here stays. */
  fill(stored: Checklist): void {
    // A stored shipment without a description gives '', since null would mean that it is not known
    // yet and would hold back the choice of a single carrier.
    const { record } = this;
    record.follow([this.checklistName, stored.name]);
    this.period.follow(record, stored.startDate, stored.endDate);
    record.follow([this.description, stored.description ?? '']);
    record.follow([this.supplierId, stored.supplier?.id ?? null]);
  }

  /** True when the server has it, for which nothing is sent when nothing was changed here. */
  async saveChecklist(): Promise<boolean> {
    const { edited, checklists, record } = this;
    const id = edited.checklistId();
    // A new shipment goes on even when no field was changed, since it still has to be created.
    if (id !== null && !record.isUnsent()) return true;
    return this.saving.run(
      async () => {
        // An update sends all five fields, so the stored ones are read first. If someone else
        // changed the name and only the end date was changed here, the new name and the new date
        // are sent together.
        if (id !== null) this.fill(await edited.read());
        // `body` is called only when `save` runs, which is after `fill`.
        const save = () =>
          id === null ? checklists.create(this.body()) : checklists.update(id, this.body());
        const stored = recordOf(await record.send(save));
        // From here on a further save updates this shipment and does not create a second one.
        edited.checklistId.set(stored.id);
        edited.checklistData.set(stored);
      },
      (error) => {
        // A refusal with a text is shown in the server's words with a full stop added; an empty
        // message or another kind of error gives the general text.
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
