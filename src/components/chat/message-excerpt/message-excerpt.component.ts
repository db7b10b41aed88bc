import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ImageBlueIcon } from '@/icons/icons/image-blue.icon';
import { MicrophoneIcon } from '@/icons/icons/microphone.icon';
import { TaskAnnouncementIcon } from '@/icons/icons/task-announcement.icon';
import { VideoCircleIcon } from '@/icons/icons/video-circle.icon';
import type { ChatFooterCardInfo } from '@/interfaces/chat/chat-footer-card-info';
import { stillOf } from '@/util/chat/chat-utils';

/** A message in brief, where it is quoted or about to be sent: its thumbnail, whose it is, and its text or kind. */
@Component({
  selector: 'pm-message-excerpt',
  imports: [ImageBlueIcon, MicrophoneIcon, TaskAnnouncementIcon, TranslatePipe, VideoCircleIcon],
  templateUrl: './message-excerpt.component.html',
  styleUrl: './message-excerpt.component.scss',
})
export class MessageExcerptComponent {
  readonly info = input.required<ChatFooterCardInfo>();

  protected readonly stillOf = stillOf;
}
