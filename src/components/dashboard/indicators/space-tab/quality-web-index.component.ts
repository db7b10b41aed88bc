import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { StarsComponent } from '@/components/stars/stars.component';
import { DownIcon } from '@/icons/icons/down.icon';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { FigurePipe } from '@/pipes/figure.pipe';
import type { QualityIndexRow } from '@/util/dashboard/quality-rows';
import { ProgressBarQualityComponent } from './progress-bar-quality.component';

/** The quality of one space, category or execution, as a row of the desktop's table. */
@Component({
  selector: 'tr[pm-quality-web-index]',
  imports: [
    DownIcon,
    FigurePipe,
    PMIcon,
    ProgressBarComponent,
    ProgressBarQualityComponent,
    StarsComponent,
    TranslatePipe,
  ],
  templateUrl: './quality-web-index.component.html',
  styleUrl: './quality-web-index.component.scss',
  host: { '[class]': 'data().category' },
})
export class QualityWebIndexComponent {
  readonly data = input.required<QualityIndexRow>();
  /** Its place, counted from 0. The executions of a space have none. */
  readonly index = input<number>();
}
