import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import type { ChecklistItemStatus } from '@/interfaces/shipments/checklist-store-item';
import { DateFormatPipe } from '@/pipes/date-format.pipe';

/** Every status of an item line, with what was counted, said and promised at it. */
@Component({
  selector: 'pm-status-timeline',
  imports: [DateFormatPipe, IonIcon, TranslatePipe],
  templateUrl: './status-timeline.html',
  styleUrl: './status-timeline.scss',
})
export class StatusTimeline {
  /** The present status comes last. */
  readonly statusList = input.required<readonly ChecklistItemStatus[]>();
  /** The units that the store was to get. */
  readonly quantity = input.required<number>();

  protected readonly Status = ChecklistStatusEnum;
}
