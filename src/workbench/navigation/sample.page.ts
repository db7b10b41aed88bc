import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavigationService } from '@/util/navigation/navigation.service';
import { SampleSteps } from './sample-steps';
import { Visits } from './visits';

@Component({
  selector: 'page-sample',
  imports: [IonContent, SampleSteps],
  template: `<ion-content>
    <main>
      <h1>Page {{ depth() }}</h1>
      <label>Note <input [placeholder]="note().hint" /></label>
      <workbench-steps [depth]="depth()" />
      <button type="button" class="pm-button" (click)="back()">Back</button>
    </main>
  </ion-content>`,
})
export class SamplePage {
  readonly depth = input(0);
  readonly note = input({ hint: '' });

  private readonly navigation = inject(NavigationService);
  private readonly visits = inject(Visits);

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
