import { Component } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** What a photo report is for, above its form. */
@Component({
  selector: 'pm-report-intro',
  imports: [TranslatePipe],
  template: `
    <p>
      <strong>{{ 'photos_report.header_cta_1' | translate }}</strong>
      {{ 'photos_report.header_cta_2' | translate }}
    </p>
    <img src="assets/imgs/photos-report-header.svg" alt="" />
  `,
  styleUrl: './report-intro.component.scss',
})
export class ReportIntroComponent {}
