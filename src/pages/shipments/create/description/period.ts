/*
 * Sets up the general choice of a period with the formats and dialog titles for shipments, and
 * tells from the stored status whether the start is locked.
 */
import type { ShownPeriod } from '@/components/period-fields/period-fields.component';
import { ChecklistStatusEnum } from '@/Enums/checklist-status.enum';
import { PeriodChoice } from '@/util/calendar/period-choice';
import { PeriodDialogs } from '@/util/calendar/period-dialogs';
import { isStartAtHand } from '@/util/dates/durations';
import type { EditedShipment } from '../edited-shipment';

/** When the shipment starts and ends. */
export class Period extends PeriodChoice implements ShownPeriod {
  constructor(private readonly edited: EditedShipment) {
    super(
      { day: 'DD/MM/YYYY', dayAndHour: 'DD/MM/YYYY - HH:mm' },
      new PeriodDialogs({ start: 'Selecione a hora de início:', end: 'Selecione a hora de término:' }),
    );
  }

  disabledStartDate(): boolean {
    const code = this.edited.checklistData()?.status.code;
    // A finished shipment always has its start locked, an active one only if `isStartAtHand` holds
    // for the chosen start. Without loaded data the code is undefined and the start stays open.
    if (code === ChecklistStatusEnum.FINISHED) return true;
    return code === ChecklistStatusEnum.ACTIVE && isStartAtHand(this.startDate());
  }
}
