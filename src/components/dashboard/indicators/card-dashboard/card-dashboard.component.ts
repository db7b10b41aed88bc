/*
 * Wraps the figure of one indicator in the common chart card and adds a button that explains it.
 * Heading, loading state and tone go straight through to the chart card, which gets the projected
 * content as well. The button exists only when an indicator or a help key is given, and a press
 * opens either an alert modal or a help notice.
 */
import { booleanAttribute, Component, inject, input } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { type CardLoad, ChartCardComponent } from '@/components/chart-card/chart-card.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { Tone } from '@/theme/tone';
import { AlertService } from '@/util/alert/alert.service';
import { type Indicator, indicatorInfo } from '@/util/dashboard/indicator-infos';
import { NoticeService } from '@/util/notice/notice.service';

/** The card of one indicator. What is marked `footer` stays while it loads. */
@Component({
  selector: 'pm-card-dashboard',
  imports: [ChartCardComponent, PMIcon, TranslatePipe],
  template: `
    <pm-chart-card
      [heading]="heading()"
      [waitsFor]="waitsFor()"
      [loading]="loading()"
      [loadingText]="loadingText()"
      [tone]="tone()"
    >
      @if (indicator() || help()) {
        <button
          action
          type="button"
          class="pm-icon-button"
          [attr.aria-label]="('common.information' | translate) + ': ' + heading()"
          (click)="openModalInfo()"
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
  /**
   * Also part of the button's spoken label, so that several information buttons on one page can be
   * told apart.
   */
  readonly heading = input.required<string>();
  /** Which one the information button explains. */
  readonly indicator = input<Indicator>();
  /** For any other figure, the key of its name. The explanation has the same key with "_desc". */
  readonly help = input<string>();
  readonly waitsFor = input<readonly CardLoad[]>([]);
  /**
   * The transform lets a parent write the bare attribute `loading` for true.
   */
  readonly loading = input(false, { transform: booleanAttribute });
  readonly loadingText = input<string>();
  readonly tone = input<Tone>();

  private readonly alerts = inject(AlertService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);

  /**
   * The indicator wins when both inputs are set. The other branch can count on `help`, since the
   * button is not drawn without one of the two; a key such as "tasks" gives the texts "tasks" and
   * "tasks_desc".
   */
  protected openModalInfo(): void {
    const indicator = this.indicator();
    const help = this.help();
    if (indicator) void this.alerts.showAlertModal(indicatorInfo(indicator, this.translate));
    else this.notice.showHelp(this.translate.instant(`${help}`), this.translate.instant(`${help}_desc`));
  }
}
