/*
 * Shows the photo of an evaluation draft with a button for drawing on it. The draft owns all the
 * state: its photo goes to the tile, and its `photoBase64` and `isSending` decide whether the
 * button can be pressed. Until `photoBase64` is filled the button is disabled and shows a spinner,
 * while the tile can already open the photo. During sending it is disabled too, but keeps its
 * drawing icon.
 */
import { booleanAttribute, Component, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { EditIcon } from '@/icons/icons/edit.icon';
import type { EvaluationDraft } from '@/util/evaluation/evaluation-draft';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';

/** The photo in an evaluation's dialog: it opens full screen, and the button on it lets the evaluator draw. */
@Component({
  selector: 'pm-evaluated-photo',
  imports: [EditIcon, IonIcon, IonSpinner, PhotoTileComponent, TranslatePipe],
  template: `
    <pm-photo-tile
      [src]="draft().photo()"
      [whole]="!round()"
      [label]="'common.photo' | translate"
      (onOpen)="openImage()"
    />
    <button
      type="button"
      class="pm-icon-button"
      [title]="'common.draw_on_photo' | translate"
      [disabled]="!draft().photoBase64() || draft().isSending()"
      (click)="draft().goToDrawingPhotoModal()"
    >
      @if (!draft().photoBase64()) {
        <ion-spinner name="circles" aria-hidden="true" />
      } @else if (round()) {
        <ion-icon name="brush-outline" aria-hidden="true" />
      } @else {
        <icon-edit />
      }
    </button>
  `,
  styleUrl: './evaluated-photo.component.scss',
  host: { '[class.round]': 'round()' },
})
export class EvaluatedPhotoComponent {
  readonly draft = input.required<EvaluationDraft>();
  /** A small disc, cut from the photo's middle. */
  readonly round = input(false, { transform: booleanAttribute });

  private readonly viewer = inject(PhotoswipeService);

  /**
   * Hands the viewer a list of one, read from the draft at the moment of the tap, so a photo
   * replaced in the draft opens in its current state.
   */
  protected openImage(): void {
    void this.viewer.openImage([{ src: this.draft().photo() }]);
  }
}
