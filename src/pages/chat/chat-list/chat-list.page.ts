/*
 * Loads the user's conversations on each entry, keeps them current through a subscription while
 * the page is open, and drops both on leaving. The list on screen is the result of the last search
 * if there is one, and otherwise the loaded list. Updates change only the loaded list. Loading and
 * subscribing belong together in fetchChats, so that each new load also replaces the subscription.
 */
import { Component, computed, effect, inject, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnnouncementEmptyListingComponent } from '@/components/announcements/announcement-empty-listing/announcement-empty-listing.component';
import { ProfileChatComponent } from '@/components/chat/profile-chat/profile-chat.component';
import { CountComponent } from '@/components/count/count.component';
import { FabComponent } from '@/components/fab/fab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { SearchBoxComponent } from '@/components/search-box/search-box.component';
import { SearchToggleComponent } from '@/components/search-toggle/search-toggle.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { NewChatIcon } from '@/icons/icons/new-chat.icon';
import type { ChatSummary, ChatUser } from '@/interfaces/chat/chat';
import { ChatsService } from '@/providers/chat/chats.service';
import { UsersService } from '@/providers/chat/users.service';
import { profileOf } from '@/util/chat/chat-utils';
import { formatSendDate } from '@/util/dates/send-date';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime, type Stop } from '@/util/lifetime/lifetime';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { normalizeString } from '@/util/texts/normalize-string';

/** The user's conversations, the newest first. One that gets an unread message moves to the top. */
@Component({
  selector: 'page-chat-list',
  imports: [
    AnnouncementEmptyListingComponent,
    CountComponent,
    FabComponent,
    IonContent,
    ListStateComponent,
    NewChatIcon,
    ProfileChatComponent,
    SearchBoxComponent,
    SearchToggleComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './chat-list.page.html',
  styleUrl: './chat-list.page.scss',
  host: { class: 'pm-narrow-page' },
})
export class ChatListPage {
  private readonly chatsService = inject(ChatsService);
  private readonly destinations = inject(DestinationsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly lifetime = new Lifetime();
  private readonly searchBox = viewChild(SearchBoxComponent);
  /**
   * Ends the current subscription. There is at most one: it is replaced on each fetch and ended
   * when the page is left.
   */
  private stopUpdates: Stop | undefined;

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly user = inject(UsersService).me();
  protected readonly chats = new LatestLoad(() => this.fetchChats());
  /**
   * True while there is neither a list nor a failure. A user without conversations counts as
   * loaded, since an empty array is truthy.
   */
  protected readonly loading = computed(() => !this.chats.value() && !this.chats.hasFailed());

  protected readonly showFilter = signal(false);
  protected readonly textFilter = signal('');
  /** What the last search found. Messages that come after it do not reach it. */
  private readonly found = signal<readonly ChatSummary[] | null>(null);
  /**
   * Null in `found` means that no search is on. A search without hits is an empty array, which
   * `??` keeps, so the screen shows no rows instead of all of them.
   */
  protected readonly filtredChats = computed(() => this.found() ?? this.chats.value() ?? []);

  /**
   * A template reaches only members of its class, so the imported functions are offered as fields.
   */
  protected readonly profileOf = profileOf;
  protected readonly formatSendDate = formatSendDate;

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
    onBackButton(() => this.goBack());
    // The box is undefined while it is not drawn. The effect runs again once it appears, and gives
    // it the focus then.
    effect(() => this.searchBox()?.focus());
  }

  ionViewWillEnter(): void {
    if (this.user) void this.getChats();
  }

  /** The rows would be out of date on the way back. */
  ionViewDidLeave(): void {
    // Stopped before the list is cleared, so that no update arrives for a list that is gone.
    this.stopUpdates?.();
    this.chats.clear();
    // The hits are a copy apart from the list, and would otherwise still be on screen after the
    // list is cleared.
    this.found.set(null);
  }

  protected goBack(): void {
    void this.destinations.goBackToHomePage();
  }

  protected searchToggle(): void {
    this.showFilter.update((isShown) => !isShown);
    // Done on opening as well as on closing, so that a search begins and ends with the whole list.
    this.removeFilter();
  }

  protected search(value: string): void {
    const wanted = normalizeString(value);
    // Name and description are normalised just as the wanted text is, so the two sides compare
    // alike. A hit in either one is enough.
    const fits = ({ name, typeUserDescription }: ChatSummary) =>
      [name, typeUserDescription].some((text) => normalizeString(text).includes(wanted));
    this.textFilter.set(wanted);
    // Text of only spaces ends the search. Before the list has come there is nothing to search,
    // and the result is null too, so the conversations appear unfiltered once they arrive.
    this.found.set(wanted.trim() ? (this.chats.value()?.filter(fits) ?? null) : null);
  }

  protected removeFilter(): void {
    this.textFilter.set('');
    this.found.set(null);
  }

  protected newChat({ myPath, companyPath }: ChatUser): void {
    // Closed before moving on, so that the page is without a search on the way back.
    this.showFilter.set(false);
    this.removeFilter();
    void this.navigation.push('ContactListPage', { myPath, companyPath });
  }

  protected chatting(chatPath: string): void {
    void this.navigation.push('ChattingPage', { chatPath });
  }

  private async getChats(): Promise<void> {
    await this.notice.whileLoading(() => this.chats.restart());
  }

  private async fetchChats(): Promise<readonly ChatSummary[]> {
    if (!this.user) return [];
    const { companyPath, myPath, id } = this.user;
    // Subscribed before the list is requested, so that listening does not wait for the answer. If
    // the request fails, the subscription stays until the next fetch or until the page is left.
    this.getChatOnUpdate(this.user);
    // A missing answer becomes an empty list, or `loading` would stay true.
    return (await this.chatsService.getMyChats(companyPath, myPath, id)) ?? [];
  }

  private getChatOnUpdate({ companyPath, myPath, id }: ChatUser): void {
    // Without this, each new load would add one more listener beside the old one.
    this.stopUpdates?.();
    this.stopUpdates = this.lifetime.hold(() =>
      this.chatsService.getChatOnUpdate(companyPath, myPath, id, (changed) => {
        // A change that leaves nothing unread, such as a count set back to zero, does not move or
        // alter the row.
        if (!changed.noReadCount) return;
        // The old row is dropped by its key and the new one put first: A, B, C with a change to B
        // becomes B, A, C. A conversation not yet in the list is simply added at the top.
        this.chats.update((chats) => [changed, ...chats.filter(({ key }) => key !== changed.key)]);
      }),
    );
  }
}
