/*
 * Derives the figures of a shipment's store summary from the one `total` input: the number of
 * stores, the delivered share and the end date. The tiles are fixed when the component is made,
 * and each carries an output, so it is the parent that decides where a press leads.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { FigureTileComponent } from '@/components/figure-tile/figure-tile.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { CalendarIcon } from '@/icons/icons/calendar.icon';
import { ProblemIcon } from '@/icons/icons/problem.icon';
import { ReceivedIcon } from '@/icons/icons/received.icon';
import { TruckIcon } from '@/icons/icons/truck.icon';
import type { ChecklistProgress } from '@/interfaces/shipments/checklist';
import { PlatformService } from '@/util/platform/platform.service';

/** How many of a shipment's stores are in each state. A figure that is not known yet is a dash. */
@Component({
  selector: 'store-counters',
  imports: [
    CalendarIcon,
    FigureTileComponent,
    IonIcon,
    ProblemIcon,
    ProgressBarComponent,
    ReceivedIcon,
    TranslatePipe,
    TruckIcon,
  ],
  templateUrl: './store-counters.html',
  styleUrl: './store-counters.scss',
  host: { '[class.web]': 'isWeb' },
})
export class StoreCounters {
  readonly total = input.required<ChecklistProgress | undefined>();
  readonly onTransport = output();
  readonly onDelivered = output();
  readonly onProblem = output();

  protected readonly isWeb = inject(PlatformService).isWeb;
  /**
   * Each tile takes its output as `press` right away, so the outputs must stay declared above this
   * field.
   */
  protected readonly tiles = [
    {
      counter: 'transport',
      tone: 'info',
      label: this.isWeb ? 'common.transport' : 'common.on_carriage',
      press: this.onTransport,
    },
    { counter: 'received', tone: 'success', label: 'common.delivered', press: this.onDelivered },
    {
      counter: 'problem',
      tone: 'danger',
      label: this.isWeb ? 'common.problem' : 'common.with_issues',
      press: this.onProblem,
    },
  ] as const;

  /**
   * Stays undefined until the total has come, so that unknown can be told from 0 stores.
   */
  protected readonly stores = computed(() => this.total() && Number(this.total()?.total));
  /**
   * With 12 stores and 3 delivered this gives 25. Unknown and 0 stores both give 0, which avoids a
   * division by zero.
   */
  protected readonly percentage = computed(() => {
    const stores = this.stores();
    return stores ? (100 * Number(this.total()?.delivered)) / stores : 0;
  });
  /**
   * Keeps what stands before the first space and drops the rest; a missing or empty date gives
   * '-'.
   */
  protected readonly forecast = computed(() => this.total()?.endDate?.split(' ')[0] || '-');
}
