import { Component, input } from '@angular/core';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { TranslatePipe } from '@ngx-translate/core';
import { wait } from '@/util/wait/wait';

/** The spinner stays this long (milliseconds) after the answer, so that a quick one is noticed too. */
const SETTLING = 1000;

/** Inside a page's content: pulling the content down runs `refresh`, and a spinner shows until that has ended. */
@Component({
  selector: 'pm-refresher',
  imports: [IonRefresher, IonRefresherContent, TranslatePipe],
  template: `
    <ion-refresher
      #refresher
      slot="fixed"
      closeDuration="560ms"
      [pullMin]="80"
      [pullMax]="100"
      [disabled]="disabled()"
      (ionRefresh)="run(refresher)"
    >
      <ion-refresher-content
        pullingIcon="arrow-down"
        refreshingSpinner="circles"
        [pullingText]="'common.pull_to_refresh' | translate"
        [refreshingText]="(text() | translate) + '...'"
      />
    </ion-refresher>
  `,
  styles: ':host { display: contents }',
  host: { slot: 'fixed' },
})
export class RefresherComponent {
  readonly refresh = input.required<() => Promise<unknown>>();
  /** The key of what it says meanwhile. */
  readonly text = input('common.loading_data');
  readonly disabled = input(false);

  protected async run(refresher: IonRefresher): Promise<void> {
    try {
      await this.refresh()();
    } finally {
      await wait(SETTLING);
      await refresher.complete();
    }
  }
}
