import { booleanAttribute, Component, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { ChartCardComponent } from '@/components/chart-card/chart-card.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { Tone } from '@/theme/tone';
import { AlertService } from '@/util/alert/alert.service';
import { type Indicator, indicatorInfo } from '@/util/dashboard/indicator-infos';

/** The card of one indicator. What is marked `footer` stays while it loads. */
@Component({
  selector: 'pm-card-dashboard',
  imports: [ChartCardComponent, PMIcon, TranslatePipe],
  template: `
    <pm-chart-card [heading]="heading()" [loading]="loading()" [loadingText]="loadingText()" [tone]="tone()">
      @if (indicator(); as indicator) {
        <button
          action
          type="button"
          class="pm-icon-button"
          [attr.aria-label]="('common.information' | translate) + ': ' + heading()"
          (click)="openModalInfo(indicator)"
        >
          <pm-icon src="Iconly/Light/18/Info Circle" />
        </button>
      }
      <ng-content />
      <p footer><ng-content select="[footer]" /></p>
    </pm-chart-card>
  `,
  styles: `
    :host {
      display: grid;
    }

    button {
      --icon-color: currentColor;

      margin: -10px;
    }

    p {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: var(--pm-space-2);
      margin: 0;
      font-size: var(--pm-text-sm);
      text-align: center;

      &:empty {
        display: none;
      }
    }
  `,
})
export class CardDashboardComponent {
  readonly heading = input.required<string>();
  /** Which one the information button explains. */
  readonly indicator = input<Indicator>();
  readonly loading = input(false, { transform: booleanAttribute });
  readonly loadingText = input<string>();
  readonly tone = input<Tone>();

  private readonly alerts = inject(AlertService);
  private readonly translate = inject(TranslateService);

  protected openModalInfo(indicator: Indicator): void {
    void this.alerts.showAlertModal(indicatorInfo(indicator, this.translate));
  }
}
