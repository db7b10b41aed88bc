import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { statusOf } from '@/http-service/server-error';
import type { Manual } from '@/interfaces/manual';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { ChecklistStoreViewService } from '@/providers/checklist/checklist-store-view.service';
import { ChecklistService } from '@/providers/checklist/checklist.service';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { FailureService } from '@/util/failure/failure.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { type NoticeIcon, NoticeService } from '@/util/notice/notice.service';
import { DestinationsService } from '../destinations.service';
import type { PushNotificationData as Push } from './push-notification-data';

/** Milliseconds before a new manual counts as seen, and again before the user hears that this failed. */
const SEEN_DELAY = 1000;

/** Opens what a tapped push notification is about. */
@Injectable({ providedIn: 'root' })
export class PushRoutingService {
  private readonly session = inject(SessionService);
  private readonly navigation = inject(NavigationService);
  private readonly destinations = inject(DestinationsService);
  private readonly notice = inject(NoticeService);
  private readonly failure = inject(FailureService);
  private readonly translate = inject(TranslateService);
  private readonly manuals = inject(ManualsService);
  private readonly announcements = inject(AnnouncementsAdmService);
  private readonly shipments = inject(ChecklistService);
  private readonly storeShipments = inject(ChecklistStoreViewService);

  /** Nothing opens without a session, nor for a type that is not known. */
  async redirectTo(push: Push = {}): Promise<void> {
    // A tap that starts the app is faster than the reading of the session.
    if (!this.session.user()) await this.session.load();
    if (!this.session.user()) return;
    try {
      await this.open(push);
    } catch {
      this.tell('common.error', 'common.error_message');
    }
  }

  private async open(push: Push): Promise<unknown> {
    switch (push.type) {
      case 'announcementAdminNotRead':
      case 'announcementSupervisorNotRead':
        return this.openAnnouncement(push, 'AnnouncementsListingAdmDetailPage');
      case 'newAnnouncement':
      case 'announcementStoreNotRead':
      case 'announcementFinished':
        return this.openAnnouncement(push, 'AnnouncementListingStoreDetailPage');

      case 'manualViewerExpiration':
      case 'manualCommercialExpiration':
      case 'manualAdminExpiration':
      case 'manualCommercialNotDone':
        return this.openFollowUp(push);
      case 'newManual':
        return this.openNewManual(push);
      case 'manualStoreExpiration':
      case 'manualReproved':
      case 'manualPendingSpaces':
      case 'sendManualToApprove':
        return this.openManual(push);
      case 'manualSend':
        return this.openManual(push, 'AA');
      case 'dailyManualRejection':
      case 'manualRejectionExpiration':
        return push.manualId
          ? this.openManual({ ...push, storeId: undefined })
          : this.destinations.goToManualsListingStorePage(push.hash);
      case 'newResourceComment':
        return this.openComment(push, { resourceId: push.resourceId });
      case 'newEvidenceComment':
        return this.openComment(push, { evidenceId: push.evidenceId });

      case 'manualStoresToApprove':
        return this.destinations.goToManualsListingPage(push.hash);
      case 'manualInactivity':
        return this.destinations.goToManualsCreatePage(true, push.hash);
      case 'manualEndReport':
        return this.destinations.goToReportsPageOptionManualReport(push.hash);

      case 'newDelivery':
        return this.openDelivery(push);
      case 'newChecklistComment':
        return this.openShipmentComment(push);
    }
    return undefined;
  }

  private async openAnnouncement(
    push: Push,
    page: 'AnnouncementsListingAdmDetailPage' | 'AnnouncementListingStoreDetailPage',
  ): Promise<void> {
    const announcement = recordOf(await this.announcements.getAnnouncementsView(push.announcementId!));
    this.destinations.readNotification(push.hash);
    await this.navigation.push(page, { announcement });
  }

  private async openFollowUp(push: Push): Promise<void> {
    const manual = recordOf(await this.manuals.getManual(push.manualId!));
    this.destinations.readNotification(push.hash);
    await this.navigation.push('ManualsDetailsActivePage', { manual });
  }

  private async openManual(push: Push, statusSpacesStores: string | null = null): Promise<void> {
    const manual = await this.loadManual(push);
    if (!manual) return;
    this.destinations.readNotification(push.hash);
    if (this.session.isStore()) {
      await this.navigation.push('ManualsStoresViewDetailPage', { manual, statusSpacesStores });
    } else {
      const manualStoreId = push.storeId ?? null;
      await this.navigation.push('ManualsDetailsPage', { manual, manualStoreId, statusSpacesStores });
    }
  }

  private async openNewManual(push: Push): Promise<void> {
    const manual = await this.loadManual(push);
    const seen = manual?.status.code === 'NI' ? await this.markSeen(manual) : manual;
    if (!seen) return;
    this.destinations.readNotification(push.hash);
    await this.navigation.push('ManualsStoresViewDetailPage', { manual: seen, statusSpacesStores: 'AT' });
  }

  /** The manual as the store has it from now on; null when the server refuses, which only ends an expired session. */
  private async markSeen(manual: Manual): Promise<Manual | null> {
    await wait(SEEN_DELAY);
    try {
      return (await this.manuals.visualize(manual.id, manual.storeId!)).data;
    } catch (error) {
      await wait(SEEN_DELAY);
      if (statusOf(error) === 401) await this.failure.endSession();
      return null;
    }
  }

  private async openComment(
    push: Push,
    about: { readonly resourceId?: number } | { readonly evidenceId?: number },
  ): Promise<void> {
    const manual = await this.loadManual(push);
    if (!manual) return;
    this.destinations.readNotification(push.hash);
    const place = { manual, ...about, manualStoreId: push.storeId, spaceId: push.storeSpace_id ?? null };
    if (this.session.isStore()) {
      const statusSpacesStores = manual.status.code;
      await this.navigation.push('ManualsStoresViewSpacePage', { ...place, statusSpacesStores });
    } else {
      await this.navigation.push('ManualsDetailsPage', place);
    }
  }

  private async openDelivery(push: Push): Promise<void> {
    const checklist = recordOf(await this.storeShipments.get(push.checklistStoreId!));
    this.destinations.readNotification(push.hash);
    await this.navigation.push('ChecklistListingStoreDetailPage', { checklist });
  }

  private async openShipmentComment({ checklistStoreId, checklistId, itemId, hash }: Push): Promise<void> {
    const store = recordOf(await this.storeShipments.get(checklistStoreId!));
    if (this.session.isStore()) {
      this.destinations.readNotification(hash);
      await this.navigation.push('ChecklistListingStoreDetailPage', { checklist: store, itemId });
    } else {
      const checklist = recordOf(await this.shipments.get(checklistId!));
      this.destinations.readNotification(hash);
      await this.navigation.push('ChecklistSupplierItemsPage', { checklist, store, itemId });
    }
  }

  /** Null, and the user is told, while the manual is not open to them yet. */
  private async loadManual({ manualId }: Push): Promise<Manual | null> {
    const { data } = await this.manuals.getManual(manualId!);
    if (!data) this.tell('common.oops', 'common.manual_not_started', 'warning');
    return data ?? null;
  }

  private tell(title: string, text: string, icon: NoticeIcon = 'info'): void {
    this.notice.showFeedback(this.translate.instant(title), this.translate.instant(text), icon);
  }
}

/** An answer without its record is a failure: no page opens without what it is about. */
function recordOf<T>({ data }: { readonly data?: T }): T {
  if (!data) throw new Error('The answer holds no record');
  return data;
}

function wait(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds));
}
