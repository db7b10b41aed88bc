/*
 * Defines what a listing can show of an entry and the card that shows it. A page passes its record
 * through `card` and gets the same record back from whichever of the three outputs fires. The
 * component holds no state of its own, so a change to an entry has to come in as a new input.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { MediaTypeEnum } from '@/Enums/media-type.enum';
import type { TagInfoIconEnum } from '@/Enums/tag-info-icon.enum';
import { ChartSquareIcon } from '@/icons/icons/chart-square.icon';
import { EllipsisBtnIcon } from '@/icons/icons/ellipsis-btn.icon';
import { VideoIcon } from '@/icons/icons/video.icon';
import { FastTagInfoComponent, type TagColor } from '../fast-tag-info/fast-tag-info.component';
import { InfoProfileComponent, type ShownProfile } from '../info-profile/info-profile.component';
import { MediaBadgeComponent, type MediaColor } from '../media-badge/media-badge.component';
import { StatusChipComponent } from '../status-chip/status-chip.component';

/** One entry of a listing. What is missing is not shown. */
export interface ListingCardData {
  readonly title?: string | null;
  readonly description?: string | null;
  readonly image?: string | null;
  readonly hasVideo?: boolean;
  readonly showBadge?: boolean;
  /**
   * Unlike the colours of tags and media, `color` is required once there is a status.
   */
  readonly status?: {
    readonly name: string;
    readonly color: string;
    readonly colorText?: string | null;
  };
  readonly showMoreOptions?: boolean;
  readonly tagsInfo?: readonly {
    readonly icon: TagInfoIconEnum;
    readonly text: string;
    readonly color?: TagColor;
  }[];
  readonly user?: ShownProfile;
  readonly medias?: readonly { readonly type: MediaTypeEnum; readonly color?: MediaColor }[];
  readonly buttonFooter?: { readonly type: string; readonly title: string };
}

/** The card of one entry in a listing. It reports presses with the very record that it was given. */
@Component({
  selector: 'card-listing',
  imports: [
    ChartSquareIcon,
    EllipsisBtnIcon,
    FastTagInfoComponent,
    InfoProfileComponent,
    MediaBadgeComponent,
    TranslatePipe,
    VideoIcon,
    StatusChipComponent,
  ],
  templateUrl: './card-listing.component.html',
  styleUrl: './card-listing.component.scss',
  host: { class: 'pm-card flush', '[class.web]': 'isWeb()' },
})
export class CardListingComponent<Card extends ListingCardData> {
  /**
   * Also sets the host's `web` class, on which the style sheet can depend.
   */
  readonly isWeb = input(false);
  /**
   * `Card` is the page's own type, so fields beyond `ListingCardData`, such as an id, are still
   * typed when the record comes back.
   */
  readonly card = input.required<Card>();

  /**
   * Under the name `click` a host's listener would also receive the native event that bubbles up
   * from inside the card.
   */
  readonly onClick = output<Card>();
  readonly showOption = output<Card>();
  readonly clickButtonFooter = output<Card>();
}
