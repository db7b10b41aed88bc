/*
 * Supplies a draft's card with its manual, the shared manual actions and two flags for the
 * template: whether this is the web and whether the draft may still be changed. The selector
 * matches only an `li` with the attribute, so the card is itself the list item.
 */
import { Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { LessTextPipe } from '@/pipes/less-text.pipe';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { PlatformService } from '@/util/platform/platform.service';
import { DayAtTimePipe } from '../day-at-time.pipe';
import { ManualCovers } from '../manual-covers/manual-covers';

/** A manual that has gone out has one of these. */
const UNDER_WAY = ['NI', 'VS', 'PE', 'AT'];

/** A draft in a listing. */
@Component({
  selector: 'li[draft-card]',
  imports: [DayAtTimePipe, IonIcon, LessTextPipe, ManualCovers, NormalizeNamePipe, TranslatePipe],
  templateUrl: './draft-card.html',
  styleUrl: './draft-card.scss',
  host: { class: 'pm-card pm-stack tight' },
})
export class DraftCard {
  readonly manual = input.required<Manual>();
  /**
   * Has no payload; the parent tells from its own row which manual is meant.
   */
  readonly onDelete = output();

  protected readonly actions = inject(ManualActionsService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Any code outside `UNDER_WAY` counts as changeable, an unknown one included: 'RS' gives true,
   * 'AT' false.
   */
  protected readonly canChange = computed(() => !UNDER_WAY.includes(this.manual().status.code));
}
