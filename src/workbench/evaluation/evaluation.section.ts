/*
 * Opens the approval dialog for a typed answer id, with a sample photo. The field writes the id
 * into the component, and both openers read it from there when pressed, so the id has to be typed
 * first.
 */
import { Component, inject } from '@angular/core';
import type { EvaluationAction } from '@/interfaces/evaluation/reasons';
import { NavigationService } from '@/util/navigation/navigation.service';
import { samplePhoto } from '../look/sample-photos';
import { Openers } from '../openers';

/** The evaluation without reasons or stars. It sends for real, for the answer whose id is typed. */
@Component({
  selector: 'workbench-evaluation',
  imports: [Openers],
  template: `
    <label class="pm-field">
      <span class="name">Id of an answer that awaits evaluation</span>
      <input type="number" (input)="choose(field.valueAsNumber)" #field />
    </label>
    <workbench-openers [dialogs]="dialogs" />
  `,
  host: { class: 'pm-stack' },
})
export class EvaluationSection {
  private readonly navigation = inject(NavigationService);
  /**
   * Stays 0 until something is typed.
   */
  private evidenceId = 0;

  protected readonly dialogs = { Approve: () => this.open('AP'), Reject: () => this.open('RP') };

  protected choose(evidenceId: number): void {
    // Kept unchecked as the field gives it: an emptied number field reads as `NaN`.
    this.evidenceId = evidenceId;
  }

  private open(action: EvaluationAction): Promise<unknown> {
    // The parameters are built anew at each press and so carry the latest id.
    const params = { action, evidenceId: this.evidenceId, photo: samplePhoto('photos/window-1') };
    return this.navigation.openDialog('ToggleApproveEvidenceModal', params, { backdropDismiss: false });
  }
}
