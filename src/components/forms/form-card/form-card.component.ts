import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { TimeFormatPipe } from '@/pipes/time-format.pipe';
import { dayjs } from '@/util/dates/dates';
import { PlatformService } from '@/util/platform/platform.service';
import { FormClosedComponent } from '../form-closed/form-closed.component';
import { FormStatusComponent } from '../form-status/form-status.component';

/** One form in head office's list or in a store's. */
@Component({
  selector: 'li[pm-form-card]',
  imports: [
    AvatarComponent,
    DateFormatPipe,
    FormClosedComponent,
    FormStatusComponent,
    IonIcon,
    NgTemplateOutlet,
    TimeFormatPipe,
    TranslatePipe,
  ],
  templateUrl: './form-card.component.html',
  styleUrl: './form-card.component.scss',
  host: { class: 'pm-card flush', '[class.web]': 'isWeb', '[class.low]': '!form().photo' },
})
export class FormCardComponent {
  readonly form = input.required<ChecklistForm>();
  /** A press on the card leads somewhere. */
  readonly opens = input(true);
  readonly hasOptions = input(false);
  /** Outside its hours the form is marked as not available. */
  readonly showsAvailability = input(false, { transform: booleanAttribute });
  readonly onOpen = output();
  readonly onOptions = output();

  protected readonly isWeb = inject(PlatformService).isWeb;
  /** The elapsed time has no direction, and would tell of a day to come as of one gone by. */
  protected readonly startsLater = computed(() => dayjs(this.form().startDate ?? null).isAfter(dayjs()));
}
