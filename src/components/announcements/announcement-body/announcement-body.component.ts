import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FastTagInfoComponent } from '@/components/fast-tag-info/fast-tag-info.component';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import { MediaBadgeComponent } from '@/components/media-badge/media-badge.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { VideoComponent, type VideoEvent } from '@/components/video/video.component';
import type { Announcement, AnnouncementMedia, TagInfo } from '@/interfaces/announcements/announcement';
import type { AnnouncementAttachment } from '@/interfaces/announcements/announcement-attachment';
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { openOutside } from '@/util/device/browser';
import { CardAttachedComponent, type MediaProgressEvent } from '../card-attached/card-attached.component';

/** An announcement from its video or cover down to its text. What comes of playing and pressing is up to the host. */
@Component({
  selector: 'pm-announcement-body',
  imports: [
    CardAttachedComponent,
    FastTagInfoComponent,
    InfoProfileComponent,
    MediaBadgeComponent,
    PhotoTileComponent,
    TranslatePipe,
    VideoComponent,
  ],
  templateUrl: './announcement-body.component.html',
  styleUrl: './announcement-body.component.scss',
  host: { class: 'pm-card flush', '[class.web]': 'isWeb()' },
})
export class AnnouncementBodyComponent {
  readonly isWeb = input.required<boolean>();
  readonly announcement = input.required<Announcement>();
  readonly medias = input.required<readonly AnnouncementMedia[]>();
  readonly tags = input<readonly TagInfo[]>([]);
  /** The cover can be pressed. */
  readonly opensCover = input(false, { transform: booleanAttribute });
  readonly videoFullscreen = input(false);
  /** Highlights the cards of what has not been seen or heard to its end. */
  readonly mark = input(false);
  readonly stopAudio = input(false);

  readonly videoEvent = output<VideoEvent>();
  readonly audioProgress = output<MediaProgressEvent>();
  readonly downloadFile = output<AnnouncementAttachment>();
  /** Gives the cover's address. */
  readonly openCover = output<string>();

  protected readonly shown = computed(() =>
    AnnouncementUtils.firstOfEachKind(this.announcement().attachments),
  );

  /** On a phone a link leads to the system's browser, whichever part of it is tapped. */
  protected interceptClickEvent(event: MouseEvent): void {
    const link = (event.target as Element).closest<HTMLAnchorElement>('a[href]');
    if (this.isWeb() || !link) return;
    event.preventDefault();
    openOutside(link.href);
  }
}
