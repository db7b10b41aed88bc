/*
 * Edits the name and picture of a chat group, or prepares those of a new one. Whether chatPath is
 * set decides the way: with it, the stored group is loaded into the two signals and confirm writes
 * them back and closes the page; without it, confirm hands an unwritten group to the page where
 * members are chosen. Both ways go through describeGroup, which uploads a new picture first.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { CameraChatIcon } from '@/icons/icons/camera-chat.icon';
import { CheckIcon } from '@/icons/icons/check.icon';
import { EditIcon } from '@/icons/icons/edit.icon';
import type { ChatInfo, ChatUser, NewChat } from '@/interfaces/chat/chat';
import { ChatsFilesService } from '@/providers/chat/chats-files.service';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { photoMedium } from '@/util/chat/chat-utils';
import { Action } from '@/util/failure/action';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';

/** A group's name and picture. A new group is written only once its members are chosen, on the next page. */
@Component({
  selector: 'page-form-group',
  imports: [
    AvatarComponent,
    CameraChatIcon,
    CheckIcon,
    EditIcon,
    IonContent,
    ListStateComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './form-group-chat.page.html',
  styleUrl: './form-group-chat.page.scss',
  host: { class: 'pm-narrow-page' },
})
export class FormGroupChatPage {
  private readonly chatsFiles = inject(ChatsFilesService);
  private readonly chatsService = inject(ChatsService);
  private readonly navigation = inject(NavigationService);
  private readonly photos = inject(PhotoChoiceService);
  private readonly sheets = inject(OptionSheetService);
  private readonly user = inject(UsersService).me();
  private readonly lifetime = new Lifetime();

  /** Of the group that is edited. */
  readonly chatPath = input<string>();

  protected readonly page = inject(PageRef);
  protected readonly groupName = signal('');
  /** The stored picture's address, the data URL of a new one, or empty for none. */
  protected readonly base64Image = signal('');
  /**
   * One action serves both ways of confirm, so it covers the upload as well as the write or the
   * step to the next page.
   */
  protected readonly saving = new Action();
  /** The group that is edited. */
  protected readonly chatData = new LatestLoad(() => this.getChat(), { renews: false });
  /** What is stored would otherwise come over what has been typed. */
  protected readonly isReady = computed(() => !this.chatPath() || !!this.chatData.value());

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
  }

  /**
   * A new group has no path, so nothing is loaded for it and isReady is true from the start.
   */
  ionViewWillEnter(): void {
    if (this.chatPath()) void this.chatData.ensure();
  }

  protected async openCoverOptions(): Promise<void> {
    const chosen = await this.sheets.choose(
      [
        ...this.photos.sources(),
        {
          text: 'common.delete_photo',
          icon: 'trash-outline',
          destructive: true,
          when: !!this.base64Image(),
          // The empty string is a choice like a picked photo: it stands for no picture.
          handler: () => '',
        },
      ],
      { title: 'common.more_options' },
    );
    // Compared with undefined and not by truth, because '' must pass to delete the picture.
    // Undefined leaves the one that is shown.
    if (chosen !== undefined) this.base64Image.set(chosen);
  }

  protected confirm(): void {
    // A new group needs its creator. Without a user the right side is undefined and nothing is
    // written or opened.
    void this.saving.run(() => (this.chatPath() ? this.save() : this.user && this.chooseMembers(this.user)));
  }

  private async getChat(): Promise<ChatInfo> {
    const chat = await this.chatsService.getChatInfo(this.chatPath() ?? '', this.user?.id ?? '');
    // Thrown so that a missing group counts as a failed load. Returned as a value, it would leave
    // the form empty for a group that cannot be saved.
    if (!chat) throw new Error('The group is gone');
    // Both fields are filled before the chat is returned. When isReady turns true through the
    // loaded value, they already hold what is stored.
    this.groupName.set(chat.name ?? '');
    this.base64Image.set(chat.image ?? '');
    return chat;
  }

  /**
   * Runs only where confirm has found a chatPath, which the assertion below relies on. If the
   * upload or the update rejects, the page stays open with what was typed.
   */
  private async save(): Promise<void> {
    await this.chatsService.updateChat(this.chatPath()!, await this.describeGroup());
    await this.page.close();
  }

  private async chooseMembers({ id }: ChatUser): Promise<void> {
    // The creator starts as the only member and as the admin; the next page receives the group in
    // this state.
    const chat: NewChat = { ...(await this.describeGroup()), members: [id], type: 'group', adminId: id };
    // The upload may outlast the page. Once the user has left it, the next page must not open over
    // whatever is on screen.
    if (!this.lifetime.hasEnded) await this.navigation.push('SelectMemberPage', { chat, isCreate: true });
  }

  /** Uploads a picture that is new. */
  private async describeGroup(): Promise<Pick<NewChat, 'name' | 'image'>> {
    // Name and picture are read together before the upload, so typing during it does not change
    // what is written.
    const name = this.groupName();
    const shown = this.base64Image();
    // With 'a.jpg' stored and still shown, the address goes back as it is, without an upload. A
    // deleted picture is '' and goes through as ''. A new group has no loaded value, so any
    // picture in it counts as new.
    const isNew = shown && shown !== this.chatData.value()?.image;
    return { name, image: isNew ? await this.chatsFiles.store(photoMedium(shown)) : shown };
  }
}
