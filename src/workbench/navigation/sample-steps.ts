import { Component, inject, input } from '@angular/core';
import { NavigationService } from '@/util/navigation/navigation.service';
import { Visits } from './visits';

/** Pages and dialogs that do nothing but open each other: the ways on, the same on each and on the workbench itself. */
@Component({
  selector: 'workbench-steps',
  template: `
    <button type="button" class="pm-button" (click)="push()">Open page {{ depth() + 1 }}</button>
    <button type="button" class="pm-button" (click)="ask()">Open dialog</button>
    <button type="button" class="pm-button" (click)="fail()">Open without record</button>
    <button type="button" class="pm-button" (click)="startAgain()">Start again</button>
    <output>{{ visits.log().join(', ') }}</output>
  `,
})
export class SampleSteps {
  readonly depth = input(0);

  private readonly navigation = inject(NavigationService);
  protected readonly visits = inject(Visits);

  protected push(): void {
    void this.navigation.push('SamplePage', { depth: this.depth() + 1 });
  }

  /** The page fails while it is built. */
  protected fail(): void {
    void this.navigation.push('SamplePage', { note: null! });
  }

  protected startAgain(): void {
    void this.navigation.setRoot('HomePage');
  }

  protected async ask(): Promise<void> {
    const answer = await this.navigation.openDialog('SampleDialog', { question: 'Which colour?' });
    this.visits.note(`answer ${answer?.colour ?? 'none'}`);
  }
}
