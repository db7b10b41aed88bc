/*
 * Shows the medium of one message in a dark frame and closes itself on the way back. The message
 * comes in as an input and is not changed here. The back button and goBack share one path, the
 * PageRef of this page.
 */
import { Component, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ProfileHeaderChatComponent } from '@/components/chat/profile-header-chat/profile-header-chat.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { VideoComponent } from '@/components/video/video.component';
import type { ChatMessageView } from '@/interfaces/chat/chat';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { onBackButton } from '@/util/navigation/back-button';
import { PageRef } from '@/util/navigation/page-ref';

/** The photo or the video of one message over the whole screen, under its sender. */
@Component({
  selector: 'page-fullscreen-image-chat',
  imports: [ProfileHeaderChatComponent, TitleBarComponent, TranslatePipe, VideoComponent],
  templateUrl: './fullscreen-image-chat.page.html',
  styleUrl: './fullscreen-image-chat.page.scss',
})
export class FullscreenImageChatPage {
  private readonly page = inject(PageRef);

  /**
   * Angular throws if this is read before it is set, so the constructor must leave it alone.
   */
  readonly message = input.required<ChatMessageView>();

  constructor() {
    usePhoneFrame({ statusBar: 'dark' });
    // Registered while the page is constructed, where injection is possible. The arrow function
    // keeps `this` for the later call.
    onBackButton(() => this.goBack());
  }

  protected goBack(): void {
    void this.page.close();
  }
}
