/*
 * Draws a switch and an information button for each option of the section. Data goes one way:
 * `chosen` comes in, `isChosen` sets each switch from it, and a change only emits the option
 * through `onToggle`.
 */
import { Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { ReportOption, ReportOptionSection } from '@/interfaces/reports/report-filters';
import { AlertService } from '@/util/alert/alert.service';
import { isChosen } from '@/util/reports/photo-report-filters';

/** One section of what a photo report can show beside the photos. Whoever places it keeps the choice. */
@Component({
  selector: 'pm-option-section',
  imports: [PMIcon, TranslatePipe],
  template: `
    <h3 class="pm-label">{{ section().title }}</h3>
    <ul class="pm-rows">
      @for (option of section().options; track option.id) {
        <li>
          <label class="pm-setting">
            <span>{{ option.title }}</span>
            <input
              type="checkbox"
              role="switch"
              [checked]="isChosen(option, chosen())"
              (change)="onToggle.emit(option)"
            />
          </label>
          <button
            type="button"
            class="pm-icon-button"
            [attr.aria-label]="('common.information' | translate) + ': ' + option.title"
            (click)="openInfo(option)"
          >
            <pm-icon src="info-circle" />
          </button>
        </li>
      }
    </ul>
  `,
  styleUrl: './option-section.component.scss',
})
export class OptionSectionComponent {
  readonly section = input.required<ReportOptionSection>();
  /**
   * The browser flips a checkbox before `change` fires, and Angular writes `checked` again only
   * when the bound value differs. A toggle that the owner does not take into this list therefore
   * stays visible on the switch.
   */
  readonly chosen = input.required<readonly ReportOption[]>();
  readonly onToggle = output<ReportOption>();

  private readonly alerts = inject(AlertService);
  /**
   * A template reaches only members of its class, so the imported function needs this field.
   */
  protected readonly isChosen = isChosen;

  protected openInfo({ title, otherData: data }: ReportOption): void {
    // `otherData` is passed on as the data of the modal's template. The result is dropped with
    // `void`, as nothing here follows the modal.
    void this.alerts.showAlertModal({
      headerIcon: 'Iconly/Light/Info Circle',
      title,
      template: 'photo-report-config',
      data,
    });
  }
}
