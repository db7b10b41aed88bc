/*
 * Draws one store from a StoreCardData that is already prepared, turning its status entries into
 * coloured pills. It can also open the dialog of the store's contact, which receives the
 * announcement's card data along with the person.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import { MediaBadgeComponent } from '@/components/media-badge/media-badge.component';
import { UserOutlineIcon } from '@/icons/icons/user-outline.icon';
import type { AnnouncementCardData } from '@/interfaces/announcements/announcement-card-data';
import type { Tone } from '@/theme/tone';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { StoreCardData } from './card-data';

/**
 * With satisfies the keys stay exact, so a colour added to StoreStatusEntry without a tone here
 * fails to compile at the lookup below.
 */
const TONES = { RED: 'danger', YELLOW: 'warning', GREEN: 'success', ORANGE: 'attention' } satisfies Record<
  string,
  Tone
>;

/** How far one store is: a row of the table on the desktop, on a phone a card that leads to whoever answers for it. */
@Component({
  selector: 'pm-announcement-store-card, tr[pm-announcement-store-card]',
  imports: [InfoProfileComponent, MediaBadgeComponent, TranslatePipe, UserOutlineIcon],
  templateUrl: './announcement-store-card.component.html',
  styleUrls: ['./card.scss', './announcement-store-card.component.scss'],
  host: { '[class.pm-card]': 'isWeb() === "mobile"' },
})
export class AnnouncementStoreCardComponent {
  readonly store = input.required<StoreCardData>();
  readonly announcementInformation = input.required<AnnouncementCardData>();
  readonly isWeb = input.required<'web' | 'mobile'>();

  private readonly navigation = inject(NavigationService);

  /**
   * An unread store past its end has the entries RED and ORANGE, which give a 'danger' pill
   * followed by an 'attention' one. An entry whose colour is null becomes 'neutral'.
   */
  protected readonly pills = computed(() =>
    this.store().statusList.map(({ title, color }) => ({ title, tone: color ? TONES[color] : 'neutral' })),
  );

  protected openManager(): void {
    // The contact was put together by storeCard and is passed on unchanged; the result of the
    // dialog is not awaited.
    void this.navigation.openDialog('ManagerModal', {
      manager: this.store().responsible,
      announcement: this.announcementInformation(),
    });
  }
}
