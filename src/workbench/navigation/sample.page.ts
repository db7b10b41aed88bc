/*
 * A page that reports its own coming and going to Visits and can refuse to be left. Its depth
 * arrives as an input and goes on to the navigation buttons, which open the next page from it.
 */
import { Component, inject, input, type OnInit, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavigationService } from '@/util/navigation/navigation.service';
import { beforeLeaving, PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { SampleSteps } from './sample-steps';
import { Visits } from './visits';

@Component({
  selector: 'page-sample',
  imports: [IonContent, SampleSteps],
  template: `<ion-content>
    <div>
      <h1>Page {{ depth() }}</h1>
      <label>Note <input [placeholder]="note().hint" /></label>
      <label><input type="checkbox" (change)="unsaved.set(!unsaved())" /> Unsaved</label>
      <workbench-steps [depth]="depth()" />
      <button type="button" class="pm-button" (click)="back()">Back</button>
    </div>
  </ion-content>`,
})
export class SamplePage implements OnInit {
  readonly depth = input(0);
  readonly note = input({ hint: '' });

  private readonly navigation = inject(NavigationService);
  private readonly page = inject(PageRef);
  private readonly notice = inject(NoticeService);
  private readonly visits = inject(Visits);

  protected readonly unsaved = signal(false);

  constructor() {
    const buttons = { back: { text: 'Stay' }, confirm: { text: 'Leave' } };
    const ask = () => this.notice.showAlert({ icon: 'warning', title: 'Leave?', text: '', buttons });
    // Without unsaved changes the page may go at once and no alert appears. Otherwise "confirm"
    // alone lets it go; another answer keeps the page.
    beforeLeaving(async () => !this.unsaved() || (await ask()) === 'confirm');
  }

  /**
   * Inputs are not yet set in the constructor, so the depth is checked here. The function closes
   * over the PageRef of this page, and a later page of depth 1 replaces it.
   */
  ngOnInit(): void {
    if (this.depth() === 1) this.visits.failFirstPage = () => void this.page.close();
  }

  ionViewDidEnter(): void {
    this.visits.note(`enter ${this.depth()}`);
  }

  ionViewWillLeave(): void {
    this.visits.note(`leave ${this.depth()}`);
  }

  protected back(): void {
    void this.navigation.back();
  }
}
