/*
 * Looks up the title and text keys by the step's id and renders their translations as markup. Two
 * ids bring an extra: 'INTRO' a line about the tour's length, 'STEP2' the module signs.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { TourStep } from '@/interfaces/home/tour-step';
import { ModuleItemTourComponent } from './module-item-tour.component';

/** By the step's id; the texts are keys. */
const CONTENTS: Readonly<Record<string, { readonly title: string; readonly text: string } | undefined>> = {
  INTRO: { title: 'tour.we_have_news', text: 'tour.description_step_intro' },
  STEP1: { title: 'dashboard.tasks', text: 'tour.description_step_1' },
  STEP2: { title: 'tour.title_step_2', text: 'tour.description_step_2' },
  STEP3: { title: 'tour.title_step_3', text: 'tour.description_step_3' },
};

/** What one step of the store's tour says. */
@Component({
  selector: 'pm-content-tour',
  imports: [ModuleItemTourComponent, PMIcon, TranslatePipe],
  template: `
    @if (content(); as shown) {
      <h2 class="pm-markup" [innerHTML]="shown.title | translate"></h2>
      @if (step().id === 'INTRO') {
        <p class="pm-row pm-muted">
          <pm-icon src="Iconly/Light/20/clock" />
          {{ 'tour.guided_tour_time' | translate }}
        </p>
      }
      <p class="pm-markup" [innerHTML]="shown.text | translate"></p>
      @if (step().id === 'STEP2') {
        <pm-module-item-tour />
      }
    }
  `,
  styles: ':host { --icon-color: currentColor } h2 { padding-inline-end: var(--pm-space-6) }',
  host: { class: 'pm-stack tight' },
})
export class ContentTourComponent {
  /**
   * Only its `id` is used here, and it must match a key of `CONTENTS` exactly, including case.
   */
  readonly step = input.required<TourStep>();

  protected readonly content = computed(() => CONTENTS[this.step().id]);
}
