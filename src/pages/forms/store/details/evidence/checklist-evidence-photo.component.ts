/*
 * Draws a single photo slot and reports taps, without choosing or sending any photo itself. A slot
 * with an address shows the photo and emits selectPhoto; one without shows a button that emits
 * addPhoto.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** One slot for a question's photo, filled or free. */
@Component({
  selector: 'pm-checklist-evidence-photo',
  imports: [PhotoTileComponent, PMIcon, TranslatePipe],
  template: `
    @if (srcImage(); as src) {
      <pm-photo-tile
        [src]="src"
        [label]="isEditable() ? ('common.edit_photo' | translate) + ' ' + index() : ''"
        (onOpen)="selectPhoto.emit({ index: index(), src })"
      />
      @if (isEditable()) {
        <span class="edit"><pm-icon src="Iconly/Light/16/Basic-Edit" /></span>
      }
    } @else {
      <button type="button" [disabled]="!isEditable()" (click)="addPhoto.emit(index())">
        <pm-icon src="Iconly/Light/20/Subtract" />
        {{ 'common.photo_capitalize' | translate }} {{ index() }}
      </button>
    }
  `,
  styleUrl: './checklist-evidence-photo.component.scss',
})
export class ChecklistEvidencePhotoComponent {
  /** From 1. */
  readonly index = input.required<number>();
  readonly srcImage = input('');
  /**
   * When false, a free slot's button is disabled. A filled slot still emits selectPhoto and merely
   * loses its edit label and icon, so the parent has to decide what a tap means then.
   */
  readonly isEditable = input(false);
  readonly addPhoto = output<number>();
  readonly selectPhoto = output<{ readonly index: number; readonly src: string }>();
}
