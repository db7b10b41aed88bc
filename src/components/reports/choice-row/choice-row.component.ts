import { Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { PlatformService } from '@/util/platform/platform.service';
import { shortened } from '@/util/texts/shortened';

/** The longest names that a filter dialog shows whole, and what is left of longer ones. */
export const WIDE_NAMES = { above: 30, to: 27 };
const NARROW_NAMES = { above: 15, to: 12 };

/** A row of a filter dialog: a press first loads a list, and then opens it to choose from. */
@Component({
  selector: 'pm-choice-row',
  imports: [IonIcon, IonSpinner],
  templateUrl: './choice-row.component.html',
  styles: ':host { display: block } p { margin: 0 }',
})
export class ChoiceRowComponent {
  readonly state = input<'empty' | 'loading' | 'loaded'>('loaded');
  /** What a press does, or what is under way. */
  readonly text = input.required<string>();
  /** How many are chosen. */
  readonly count = input(0);
  /** What they are called, as one text. */
  readonly names = input('');
  readonly longest = input(inject(PlatformService).isWeb ? WIDE_NAMES : NARROW_NAMES);
  readonly onPress = output();

  protected readonly shownNames = computed(() => shortened(this.names(), this.longest()));
}
