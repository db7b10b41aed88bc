/*
 * Prepares a draft's card: date and time patterns that fit the user's language, and whether the
 * draft may still be changed. The card does not delete anything itself; it emits `onDelete` and
 * leaves the work to its parent.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { LessTextPipe } from '@/pipes/less-text.pipe';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { SessionService } from '@/providers/session/session.service';
import { PlatformService } from '@/util/platform/platform.service';
import { CardActions } from '../card-actions';
import { ManualCovers } from '../manual-covers/manual-covers';

/** A manual that has gone out has one of these. */
const UNDER_WAY = ['NI', 'VS', 'PE', 'AT'];

/** A draft in the listing. */
@Component({
  selector: 'li[draft-card]',
  imports: [
    DateFormatPipe,
    IonIcon,
    LessTextPipe,
    LowerCasePipe,
    ManualCovers,
    NormalizeNamePipe,
    TranslatePipe,
  ],
  templateUrl: './draft-card.html',
  styleUrl: './draft-card.scss',
  host: { class: 'pm-card pm-stack tight' },
})
export class DraftCard {
  readonly manual = input.required<Manual>();
  readonly onDelete = output();

  /**
   * Read once, when the card is created, so a later change of language does not reach the two
   * patterns below.
   */
  private readonly isEnglish = inject(SessionService).language() === 'en';
  protected readonly actions = inject(CardActions);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly dateFormat = this.isEnglish ? 'MM/DD' : 'DD/MM';
  protected readonly hourFormat = this.isEnglish ? 'h:mm A' : 'HH:mm';
  /**
   * Follows the input: a manual that comes in with `RS` can be changed, and the same one with `PE`
   * cannot.
   */
  protected readonly canChange = computed(() => !UNDER_WAY.includes(this.manual().status.code));
}
