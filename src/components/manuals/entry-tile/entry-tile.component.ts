import { Component, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import type { PhotoEntry } from '@/util/manuals/photo-entries';

/** A task or a detail photo with the state of its upload. Its content lies at the top left. */
@Component({
  selector: 'pm-entry-tile',
  imports: [IonIcon, IonSpinner, PhotoTileComponent, TranslatePipe],
  templateUrl: './entry-tile.component.html',
  styleUrl: './entry-tile.component.scss',
  host: { '[attr.data-upload]': 'entry().upload()' },
})
export class EntryTileComponent {
  readonly entry = input.required<PhotoEntry>();
  readonly label = input.required<string>();
  /** It is the one that is shown large. */
  readonly current = input(false);
  readonly onOpen = output();
}
