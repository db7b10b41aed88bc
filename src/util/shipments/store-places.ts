import { inject } from '@angular/core';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { LatestLoad } from '@/util/latest-load/latest-load';

const SILENT = { onFailure: () => undefined };

/** The states and cities in which a shipment has stores, for a filter to offer. Nobody is told of a failure. */
export class StorePlaces {
  private readonly service = inject(ChecklistService);
  private state?: string;

  readonly states = new LatestLoad(
    async () => (await this.service.getStates(this.checklistId())).data,
    SILENT,
  );
  readonly cities = new LatestLoad(
    async () => (await this.service.getCities(this.checklistId(), this.state)).data,
    SILENT,
  );

  constructor(private readonly checklistId: () => number) {}

  /** The states, and the cities of them all. */
  load(): void {
    void this.states.reload();
    void this.loadCities();
  }

  loadCities(state?: string): Promise<boolean> {
    this.state = state;
    return this.cities.reload();
  }
}
