/*
 * Runs the preparation of a conversation as an Action, then pushes the chat page with the path it
 * gave. It must be created in an injection context, as its fields inject their services.
 */
import { inject } from '@angular/core';
import type { ChatUser } from '@/interfaces/chat/chat';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { Action } from '@/util/failure/action';
import { watchShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';

/** Leads from a page into a conversation that must first be found or written. */
export class ChatOpening {
  private readonly chatsService = inject(ChatsService);
  private readonly navigation = inject(NavigationService);
  /**
   * Read once, at creation. If there is no user then, each later open ends without preparing or
   * navigating.
   */
  private readonly user = inject(UsersService).me();
  private readonly action = new Action();
  private readonly isShown = watchShown();

  readonly running = this.action.running;

  async open(prepare: (user: ChatUser) => Promise<{ readonly path: string }>): Promise<void> {
    await this.action.run(async () => {
      if (!this.user) return;
      const { path } = await prepare(this.user);
      // The user may leave the page while the path is awaited; the chat is then not pushed over
      // wherever they went, though the preparation has already been done.
      if (this.isShown()) await this.navigation.push('ChattingPage', { chatPath: path });
    });
  }

  /** In the user's own company, unless another path is given. */
  openPrivate(friendId: string, companyPath?: string): Promise<void> {
    return this.open((user) =>
      this.chatsService.goToChatPrivate(companyPath ?? user.companyPath, user.id, friendId),
    );
  }
}
