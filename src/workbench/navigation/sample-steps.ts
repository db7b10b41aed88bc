/*
 * Offers the same set of navigation calls wherever it is placed, and prints the log of what came
 * of them. The depth input tells how far down it stands; a pushed page gets one more and hands it
 * to its own copy of these buttons. Pages and buttons meet in Visits, which holds the log and the
 * function that closes the first page.
 */
import { Component, inject, input } from '@angular/core';
import { FailureService } from '@/util/failure/failure.service';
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
    <button type="button" class="pm-button" (click)="visit()">Open and wait</button>
    <button type="button" class="pm-button" (click)="visits.failFirstPage?.()">Fail the first</button>
    <button type="button" class="pm-button" (click)="navigation.backToRoot()">To the root</button>
    <button type="button" class="pm-button" (click)="failure.endSession()">End the session</button>
    <output>{{ visits.log().join(', ') }}</output>
  `,
})
export class SampleSteps {
  /**
   * Stays 0 where no depth is passed, so the first page opened from there has depth 1.
   */
  readonly depth = input(0);

  protected readonly navigation = inject(NavigationService);
  protected readonly failure = inject(FailureService);
  protected readonly visits = inject(Visits);

  protected push(): void {
    void this.navigation.push('SamplePage', { depth: this.depth() + 1 });
  }

  /**
   * Notes nothing until the wait for the pushed page is over, then "returned" or "gone" by the
   * boolean it yields.
   */
  protected async visit(): Promise<void> {
    const isBack = await this.navigation.pushAndWait('SamplePage', { depth: this.depth() + 1 });
    this.visits.note(isBack ? 'returned' : 'gone');
  }

  /** The page fails while it is built. */
  protected fail(): void {
    // An explicit null replaces the default of the input, so reading note().hint in the page's
    // template throws. The "!" only quiets the type check.
    void this.navigation.push('SamplePage', { note: null! });
  }

  protected startAgain(): void {
    void this.navigation.setRoot('HomePage');
  }

  /**
   * The blue button leads to "answer blue"; closing without a value leads to "answer none".
   */
  protected async ask(): Promise<void> {
    const answer = await this.navigation.openDialog('SampleDialog', { question: 'Which colour?' });
    this.visits.note(`answer ${answer?.colour ?? 'none'}`);
  }
}
