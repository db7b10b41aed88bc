import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';

const ICONS = { photo: 'camera-outline', file: 'cloud-upload-outline' };

/**
 * The empty place of a photo or a file, with the name that it holds; its `click` begins the choice. In a grid of
 * photos it fills its cell.
 */
@Component({
  selector: 'button[pm-upload-tile]',
  imports: [IonIcon],
  template: `
    <span class="pm-disc" data-tone="primary"><ion-icon aria-hidden="true" [name]="icons[takes()]" /></span>
    <strong><ng-content /></strong>
    @if (hint()) {
      <small>{{ hint() }}</small>
    }
  `,
  styleUrl: './upload-tile.component.scss',
  host: { type: 'button' },
})
export class UploadTileComponent {
  readonly takes = input<keyof typeof ICONS>('photo');
  /** Which types and sizes are taken. */
  readonly hint = input<string>();

  protected readonly icons = ICONS;
}
