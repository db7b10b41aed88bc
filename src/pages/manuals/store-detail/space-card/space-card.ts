import { LowerCasePipe } from '@angular/common';
import { Component, computed, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';
import { TaskDatePipe } from '@/components/manuals/task-date.pipe';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import { ExcecucaoDinamicaSelected } from '@/icons/icons/execucao-dinamica-selected.icon';
import { ExcecucaoDinamicaUnelected } from '@/icons/icons/execucao-dinamica-unselected.icon';
import type { ManualStoreSpace } from '@/interfaces/manuals/manual-store-space';
import { CountedPipe } from '@/pipes/counted.pipe';
import { dayjs } from '@/util/dates/dates';
import { awaitsChoice } from '../store-spaces';

/** A space of the manual, or a dynamic execution, and how far the store is with it. */
@Component({
  selector: 'li[space-card]',
  imports: [
    CountedPipe,
    CountComponent,
    ExcecucaoDinamicaSelected,
    ExcecucaoDinamicaUnelected,
    IonIcon,
    LowerCasePipe,
    StatusChipComponent,
    TaskDatePipe,
    TranslatePipe,
  ],
  templateUrl: './space-card.html',
  styleUrl: './space-card.scss',
  host: {
    class: 'pm-card pm-row',
    '[class.dynamic]': 'hasAlternatives()',
    '[class.chosen]': '!!space().spaceSelected',
    '[class.pending]': 'isPending()',
    '[class.selected]': 'selected()',
  },
})
export class SpaceCard {
  readonly space = input.required<ManualStoreSpace>();
  /** The manual's; it is shown in place of a change that came before it. */
  readonly start = input.required<string>();
  /** It was opened last. */
  readonly selected = input(false);
  readonly highlightPending = input(false);
  readonly onOpen = output();

  protected readonly awaitsChoice = computed(() => awaitsChoice(this.space()));
  protected readonly hasAlternatives = computed(
    () => this.space().dynamicExecution && (this.space().countSpaces ?? 0) > 1,
  );
  protected readonly isPending = computed(
    () => this.highlightPending() && !['AA', 'AP'].includes(this.space().status.code),
  );
  /** The server writes the last change without its year, which is taken to be this one. */
  protected readonly hasChanged = computed(() => {
    const changed = dayjs(this.space().lastUpdate, 'DD/MM HH:mm');
    return changed.isValid() && changed.format('YYYY-MM-DD HH:mm') > this.start();
  });
}
