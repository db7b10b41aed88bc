/*
 * Shows the parts of a store's home next to each other and gives the tour something to point at.
 * The switch reports the index that was pressed, `shown` keeps it, and the buttons are computed
 * from it again. The two dialogs open through the shared openers.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { ButtonSwitchComponent } from '@/components/home/button-switch/button-switch.component';
import { TourLayerComponent } from '@/components/home/tour-layer/tour-layer.component';
import { queryDay } from '@/util/dates/days';
import { NavigationService } from '@/util/navigation/navigation.service';
import { Openers } from '../openers';

/**
 * The classes tie the steps to elements: `step1` is on the card of the template and `step3` on the
 * second button. Rename them in both places.
 */
const STEPS = [
  { id: 'INTRO', class: 'intro-tour', step: 0 },
  { id: 'STEP1', class: 'step1', step: 1, otherData: { top: 2, left: 1 } },
  { id: 'STEP2', class: 'step2', step: 2 },
  { id: 'STEP3', class: 'step3', step: 3 },
];

/** The switch, the tour and the period dialog of a store's home. */
@Component({
  selector: 'workbench-home',
  imports: [ButtonSwitchComponent, Openers, TourLayerComponent],
  template: `
    <pm-button-switch [buttons]="buttons()" (onClick)="shown.set($event.index)" />
    <div class="pm-card step1">Vitrine de verão</div>
    <workbench-openers [dialogs]="dialogs" />
    <pm-tour-layer />
  `,
  styles: ':host { position: relative; max-width: 480px; padding: var(--pm-space-4) }',
  host: { class: 'pm-stack' },
})
export class HomeSection {
  private readonly navigation = inject(NavigationService);

  protected readonly shown = signal(0);
  /**
   * Which button is active follows from `shown` and is stored nowhere else. Pressing "resultados"
   * sets it to 1, and exactly that button becomes active.
   */
  protected readonly buttons = computed(() =>
    [
      { id: 'TASK', title: 'Tarefas', labelTranslate: 'dashboard.tasks', index: 0 },
      { id: 'RESULT', title: 'resultados', index: 1, class: 'step3' },
    ].map((button) => ({ ...button, active: button.index === this.shown() })),
  );
  protected readonly dialogs = {
    // A tap beside the dialog must not end the tour halfway.
    tour: () => this.navigation.openDialog('TourAppModal', { steps: STEPS }, { backdropDismiss: false }),
    period: async () => {
      // Closing without an answer, or with nothing selected, gives undefined at any of these
      // links.
      const item = (await this.navigation.openDialog('HomePeriodFilterModal'))?.selected?.[0];
      const days = item?.otherData.dateRange;
      // Gives the title with the first and last day, or undefined if there is no range.
      return days && [item.title, queryDay(days.from), queryDay(days.to)];
    },
  };
}
