/*
 * Shows the switch that hides the form from the stores, with the store picker below it. Both work
 * on the recipients held by FormWizard, so the step keeps no state of its own and nothing is saved
 * from here. An active form disables the switch and locks the picker.
 */
import { Component, inject } from '@angular/core';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { RecipientsComponent } from '@/components/stores/recipients/recipients.component';
import { FormWizard } from '../form-wizard';

/** The second step: who answers the form. */
@Component({
  selector: 'wizard-stores-step',
  imports: [RecipientsComponent, SectionHeaderComponent],
  template: `
    <section class="pm-card pm-stack tight">
      <pm-section-header [title]="'Aplicação'" [navegable]="false" />
      <label class="pm-choice">
        <input
          #toggle
          type="checkbox"
          role="switch"
          [checked]="recipients.blockShowStore()"
          [disabled]="form.isActive()"
          (change)="recipients.blockShowStore.set(toggle.checked)"
        />
        {{ switchName }}
      </label>
    </section>
    <pm-recipients sectionCount="stores" [choice]="recipients.choice" [locked]="form.isActive()" />
  `,
  styles: '.pm-choice { width: fit-content; font-size: var(--pm-text-sm) }',
  host: { class: 'pm-stack' },
})
export class StoresStep {
  protected readonly form = inject(FormWizard).form;
  /**
   * The template writes straight into its blockShowStore signal, which FormRecipients reads when
   * it sends the stores.
   */
  protected readonly recipients = inject(FormWizard).recipients;
  protected readonly switchName = 'NÃO EXIBIR  PARA AS LOJAS?';
}
