import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { DynamicSpace } from '@/interfaces/manuals/dynamic-space';
import { ManualWizard } from '../manual-wizard';

/** Names a dynamic execution, and opens it while the manual can be changed. */
@Component({
  selector: 'wizard-execution-flag',
  imports: [IonIcon],
  template: `
    <button
      type="button"
      class="pm-button quiet small active"
      [disabled]="wizard.manual.isActive()"
      (click)="wizard.dynamic.editDynamicSpace(execution())"
    >
      <ion-icon name="create-outline" aria-hidden="true" />
      <span class="pm-ellipsis">{{ execution().spaceName }}</span>
    </button>
  `,
  styles: `
    :host {
      display: flex;
      min-width: 0;
    }

    button {
      min-width: 0;
      text-transform: inherit;
    }

    :host(:not(.pm-caps)) button {
      letter-spacing: 0;
    }
  `,
})
export class ExecutionFlag {
  readonly execution = input.required<DynamicSpace>();

  protected readonly wizard = inject(ManualWizard);
}
