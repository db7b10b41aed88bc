import { Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@/util/platform/platform.service';
import { shortened } from '@/util/texts/shortened';

const LONGEST_ON_PHONES = 26;

/** One reason, with what is placed in it after its text. On a phone the whole row opens the editor. */
@Component({
  selector: 'li[reason-row]',
  imports: [IonIcon, TranslatePipe],
  templateUrl: './reason-row.html',
  styleUrl: './reason-row.scss',
  host: { class: 'pm-row' },
})
export class ReasonRow {
  readonly text = input.required<string>();
  readonly edit = output();
  readonly delete = output();

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly shortText = computed(() => shortened(this.text(), { above: LONGEST_ON_PHONES }));
}
