/*
 * Puts the ways to answer a task into a floating menu and passes each press on to the
 * `TaskAnswers` it is given. It keeps no state of its own: whether the menu is open is bound both
 * ways to `fabIsOpened` of that object, which also does the sending.
 */
import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { FabMenuComponent } from '@/components/fab-menu/fab-menu.component';
import type { TaskAnswers } from '@/util/manuals/execution/task-answers';

/** Directly inside a page's content: the floating button with the ways to answer the task on display. */
@Component({
  selector: 'pm-answer-button',
  imports: [FabMenuComponent, IonIcon, TranslatePipe],
  template: `
    <pm-fab-menu [label]="'store.answer_task' | translate" [(open)]="answers().fabIsOpened">
      @if (offersNotApply()) {
        <button type="button" class="pm-button quiet" (click)="answers().sendNotApply()">
          <ion-icon name="ban-outline" aria-hidden="true" />
          {{ 'common.not_applicable' | translate }}
        </button>
      }
      @for (source of answers().photoSources(); track source.text) {
        @if (source.when) {
          <button type="button" class="pm-button quiet" (click)="answers().sendEvidence(source)">
            <ion-icon [name]="source.icon" aria-hidden="true" />
            {{ source.text | translate }}
          </button>
        }
      }
    </pm-fab-menu>
  `,
  styles: ':host { display: contents }',
  host: { slot: 'fixed' },
})
export class AnswerButtonComponent {
  /**
   * Sources whose `when` is falsy get no button. Rows are tracked by `text`, so it has to be
   * unique among the sources.
   */
  readonly answers = input.required<TaskAnswers>();
  /**
   * Governs the "not applicable" button alone.
   */
  readonly offersNotApply = input(true);
}
