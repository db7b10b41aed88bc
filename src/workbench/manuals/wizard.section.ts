/*
 * Pushes the wizard page with an id typed by hand. Both buttons go through the same method and
 * differ in the recurrence flag alone.
 */
import { Component, inject } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Opens the wizard on any stored manual, whatever the lists offer for it. */
@Component({
  selector: 'workbench-manual-wizard',
  template: `
    <label class="pm-field"><span class="name">Id of the manual</span><input #id type="number" /></label>
    <div class="pm-row">
      <button type="button" class="pm-button quiet" (click)="open(id.valueAsNumber, false)">Edit</button>
      <button type="button" class="pm-button quiet" (click)="open(id.valueAsNumber, true)">Series</button>
    </div>
  `,
  host: { class: 'pm-stack' },
})
export class WizardSection {
  private readonly navigation = inject(NavigationService);

  /**
   * The template passes valueAsNumber, since the plain value of an input is text and the page is
   * given a number.
   */
  protected open(manualId: number, recurrence: boolean): void {
    void this.navigation.push('ManualsCreatePage', { manualId, recurrence });
  }
}
