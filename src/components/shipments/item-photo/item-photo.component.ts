import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { albums } from 'ionicons/icons';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import type { ChecklistItem } from '@/interfaces/shipments/checklist-item';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { itemPhotos } from '@/util/shipments/item-photos';

/** An item's main photo, `--photo-size` wide and high, with the number of its details. A press shows them all. */
@Component({
  selector: 'pm-item-photo',
  imports: [IonIcon, PhotoTileComponent, TranslatePipe],
  templateUrl: './item-photo.component.html',
  styleUrl: './item-photo.component.scss',
  // The card around it has a press of its own.
  host: { '(click)': '$event.stopPropagation()' },
})
export class ItemPhotoComponent {
  readonly item = input.required<ChecklistItem>();
  /** The viewer cuts long captions and offers its panel of information. */
  readonly asGallery = input(false, { transform: booleanAttribute });
  /** Shows all of the photo, where otherwise it is cut to a square. */
  readonly whole = input(false, { transform: booleanAttribute });

  private readonly viewer = inject(PhotoswipeService);

  protected readonly albums = albums;
  protected readonly photos = computed(() => itemPhotos(this.item()));

  protected openGallery(): void {
    void (this.asGallery() ? this.viewer.openGallery(this.photos()) : this.viewer.openImage(this.photos()));
  }
}
