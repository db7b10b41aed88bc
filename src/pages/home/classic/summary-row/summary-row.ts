import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { SummaryCard } from '../summary-card/summary-card';

/** One row of a home's card. What it holds follows the time and the percentage, below its name. */
@Component({
  selector: 'li[summary-row]',
  imports: [CountComponent, IonIcon, PhotoTileComponent, TranslatePipe],
  templateUrl: './summary-row.html',
  styleUrl: './summary-row.scss',
  host: { '[class.leads-on]': 'leadsOn()' },
})
export class SummaryRow {
  readonly name = input.required<string>();
  /** Given for the kinds that have covers: without one the module's sign takes its place. */
  readonly covers = input<readonly { readonly url: string }[]>();
  readonly timeLeft = input('');
  /** How much of it is done. */
  readonly percent = input<number | string>();
  /** The unread ones, for the kinds that have comments. */
  readonly comments = input<number>();
  /** It shows an arrow and the pointer of a link. */
  readonly leadsOn = input(true);
  readonly onOpen = output();

  protected readonly look = inject(SummaryCard).look;
}
