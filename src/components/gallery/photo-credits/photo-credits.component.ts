/*
 * Reshapes the photo's sender for `info-profile` and places the counts beside it, either inside a
 * button or as plain text.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { PhotoCountsComponent } from '../photo-counts/photo-counts.component';

/** The line below a five-star photo: who sent it, and its counts. */
@Component({
  selector: 'pm-photo-credits',
  imports: [InfoProfileComponent, PhotoCountsComponent, TranslatePipe],
  template: `
    <info-profile class="grows" [user]="userProfile()" />
    @if (offersReactions()) {
      <button type="button" (click)="onReactions.emit()">
        <pm-photo-counts [photo]="photo()" />
        {{ 'common.see_who_reacted' | translate }}
      </button>
    } @else {
      <pm-photo-counts [photo]="photo()" />
    }
  `,
  styleUrl: './photo-credits.component.scss',
  host: { class: 'pm-row' },
})
export class PhotoCreditsComponent {
  readonly photo = input.required<GalleryMedia>();
  /** The counts can be pressed, to see who is behind them. */
  readonly offersReactions = input(true);
  /**
   * Comes only from the button, so it stays silent while `offersReactions` is false.
   */
  readonly onReactions = output();

  /**
   * The shop name goes in as `location`. No `roleParentDesc` is passed, since `info-profile` shows
   * the place only without a role. The `photo` wrapper is there even if `avatar` has no value.
   */
  protected readonly userProfile = computed(() => {
    const { avatar, userName, shopName } = this.photo();
    return { photo: { url: avatar }, userName, location: shopName };
  });
}
