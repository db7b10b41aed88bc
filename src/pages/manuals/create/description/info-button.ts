/*
 * Renders an icon button that opens an informative alert when pressed. It translates nothing for
 * the alert: the keys are passed on as they are, and only the button's tooltip goes through the
 * translate pipe.
 */
import { Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { AlertService } from '@/util/alert/alert.service';

/** Stands beside the name of a setting and explains it. Its inputs are keys of texts. */
@Component({
  selector: 'wizard-info-button',
  imports: [IonIcon, TranslatePipe],
  template: `
    <button type="button" class="pm-icon-button" [title]="heading() | translate" (click)="explain()">
      <ion-icon name="information-circle-outline" aria-hidden="true" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      margin: calc(-1 * var(--pm-space-3)) calc(-1 * var(--pm-space-2));
      color: var(--pm-primary-text);
    }

    ion-icon {
      font-size: 20px;
    }
  `,
})
export class InfoButton {
  /**
   * Used twice, as the button's tooltip and as the alert's title, so it must make sense in both.
   */
  readonly heading = input.required<string>();
  readonly text = input.required<string>();

  private readonly alerts = inject(AlertService);

  protected explain(): void {
    void this.alerts.notify({
      type: 'info',
      title: this.heading(),
      message: this.text(),
      button: 'common.close',
    });
  }
}
