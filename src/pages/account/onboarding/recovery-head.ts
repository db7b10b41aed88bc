/*
 * Draws a back button above a heading, followed by whatever content the page places inside, and
 * closes the surrounding page on a click.
 */
import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PageRef } from '@/util/navigation/page-ref';

/** The way back and the heading of a page on the road to a new password. */
@Component({
  selector: 'recovery-head',
  imports: [IonIcon, TranslatePipe],
  template: `
    <button
      type="button"
      class="pm-icon-button"
      [attr.aria-label]="'common.return' | translate"
      (click)="page.close()"
    >
      <ion-icon name="arrow-back" aria-hidden="true" />
    </button>
    <h1>{{ title() }}</h1>
    <ng-content />
  `,
  styles: `
    :host {
      width: 100%;
    }

    button {
      display: grid;
      margin: 0 0 var(--pm-space-5) -11px;
    }

    h1 {
      margin: 0;
      text-wrap: balance;
    }
  `,
})
export class RecoveryHead {
  /**
   * Shown as it is: the template does not translate it, so the page passes finished text, not a
   * key.
   */
  readonly title = input.required<string>();

  protected readonly page = inject(PageRef);
}
