/*
 * Shows a form's name, its sender and its start date as a card, with the owner's projected content
 * in the same row as the name. It only reads the form and reports nothing back.
 */
import { Component, input } from '@angular/core';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { DateFormatPipe } from '@/pipes/date-format.pipe';

/** Names the form that one of head office's pages is about. What it holds stands beside the name. */
@Component({
  selector: 'pm-form-head',
  imports: [DateFormatPipe],
  template: `
    <div class="pm-row">
      <h2 class="grows">{{ form().name }}</h2>
      <ng-content />
    </div>
    <dl class="pm-facts">
      <div>
        <dt>Enviado por:</dt>
        <dd>{{ form().user }}</dd>
      </div>
      <div>
        <dt>{{ startLabel() }}</dt>
        <dd>{{ form().startDate | dateFormat: 'DD/MM/YYYY' }}</dd>
      </div>
    </dl>
  `,
  styles: `
    h2 {
      font-size: var(--pm-text-lg);
      overflow-wrap: anywhere;
    }
  `,
  host: { class: 'pm-card pm-stack tight' },
})
export class FormHeadComponent {
  readonly form = input.required<ChecklistForm>();
  /**
   * Changes the caption alone: the date beside it is the form's startDate whatever the caption
   * says.
   */
  readonly startLabel = input('Iniciado em:');
}
