import { booleanAttribute, Component, input } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * The frame of one chart or figure. What is marked `action` stands beside the heading, `toolbar` under it and `footer`
 * at the foot; these stay while it loads.
 */
@Component({
  selector: 'pm-chart-card',
  imports: [IonSpinner, TranslatePipe],
  templateUrl: './chart-card.component.html',
  styleUrl: './chart-card.component.scss',
})
export class ChartCardComponent {
  readonly heading = input.required<string>();
  readonly note = input('');
  readonly loading = input(false, { transform: booleanAttribute });
  readonly loadingText = input<string>();
  /** Said in place of the content: that there are no figures. */
  readonly message = input<string | null>();
}
