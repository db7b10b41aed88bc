import { booleanAttribute, Component, computed, input } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import type { Tone } from '@/theme/tone';
import type { LatestLoad } from '@/util/latest-load/latest-load';

export type CardLoad = Pick<LatestLoad<unknown>, 'value' | 'hasFailed' | 'reload'>;

/**
 * The frame of one chart or figure. What is marked `action` stands beside the heading, `toolbar` under it and `footer`
 * at the foot; these stay while it loads.
 */
@Component({
  selector: 'pm-chart-card',
  imports: [IonSpinner, ListStateComponent, TranslatePipe],
  templateUrl: './chart-card.component.html',
  styleUrl: './chart-card.component.scss',
  host: { '[attr.data-tone]': 'tone()' },
})
export class ChartCardComponent {
  readonly heading = input.required<string>();
  readonly note = input('');
  /** The content shows once each has a value. One that fails before it has any can be tried again. */
  readonly waitsFor = input<readonly CardLoad[]>([]);
  /** For a page that keeps the state itself. */
  readonly loading = input(false, { transform: booleanAttribute });
  readonly loadingText = input<string>();
  /** Said in place of the content: that there are no figures. */
  readonly message = input<string | null>();
  /** Colours the whole card, for a figure that is good or bad news. */
  readonly tone = input<Tone>();

  protected readonly missing = computed(() => this.waitsFor().filter((load) => load.value() === undefined));
  private readonly failed = computed(() => this.missing().filter((load) => load.hasFailed()));
  protected readonly hasFailed = computed(() => this.failed().length > 0);

  protected tryAgain(): void {
    for (const load of this.failed()) void load.reload();
  }
}
