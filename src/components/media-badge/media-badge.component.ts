import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { MediaTypeEnum } from '@/Enums/media-type.enum';
import { AttachIcon } from '@/icons/icons/attach.icon';
import { HeadphoneIcon } from '@/icons/icons/headphone.icon';
import { PlayIcon } from '@/icons/icons/play.icon';

/** How far a store has seen or heard something: not, in part, to its end. */
export type MediaColor = 'default' | 'yellow' | 'green';

/** A round mark for a kind of media that an announcement carries. */
@Component({
  selector: 'pm-media-badge',
  imports: [AttachIcon, HeadphoneIcon, PlayIcon, TranslatePipe],
  templateUrl: './media-badge.component.html',
  styleUrl: './media-badge.component.scss',
  host: { '[class]': 'color()' },
})
export class MediaBadgeComponent {
  readonly type = input.required<MediaTypeEnum>();
  readonly color = input<MediaColor>('default');
}
