import { inject, Injectable } from '@angular/core';
import { SessionService } from '@/providers/session/session.service';
import { UserService } from '@/providers/account/user.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { type Opening, SubjectsService } from '@/util/notifications/subjects.service';

/** What the server adds to a push notification: its kind, and what it is about. */
export interface PushNotificationData {
  readonly type?: string;
  /** Names the server's own notification, which is marked read when its page opens. */
  readonly hash?: string;
  readonly announcementId?: number;
  readonly manualId?: number;
  readonly storeId?: number;
  readonly resourceId?: number;
  readonly evidenceId?: number;
  readonly storeSpace_id?: number;
  readonly checklistStoreId?: number;
  readonly checklistId?: number;
  readonly itemId?: number;
}

/** Opens what a tapped push notification is about. */
@Injectable({ providedIn: 'root' })
export class PushRoutingService {
  private readonly session = inject(SessionService);
  private readonly subjects = inject(SubjectsService);
  private readonly destinations = inject(DestinationsService);
  private readonly users = inject(UserService);

  /** Nothing opens without a session, nor for a type that is not known. */
  async redirectTo(push: PushNotificationData = {}): Promise<void> {
    // A tap that starts the app is faster than the reading of the session.
    if (!this.session.user()) await this.session.load();
    if (!this.session.user()) return;
    await this.subjects.open(this.subjectOf(push), () => this.markRead(push));
  }

  private async subjectOf(push: PushNotificationData): Promise<Opening | null> {
    const { subjects, destinations } = this;
    const { announcementId, manualId, storeId, checklistStoreId } = push;
    const place = { storeId, spaceId: push.storeSpace_id };
    switch (push.type) {
      case 'announcementAdminNotRead':
      case 'announcementSupervisorNotRead':
        return subjects.announcement(announcementId!, 'AnnouncementsListingAdmDetailPage');
      case 'newAnnouncement':
      case 'announcementStoreNotRead':
      case 'announcementFinished':
        return subjects.announcement(announcementId!, 'AnnouncementListingStoreDetailPage');

      case 'manualViewerExpiration':
      case 'manualCommercialExpiration':
      case 'manualAdminExpiration':
      case 'manualCommercialNotDone':
        return subjects.manualFollowUp(manualId!);
      case 'newManual':
        return subjects.newManual(manualId!);
      case 'manualStoreExpiration':
      case 'manualReproved':
      case 'manualPendingSpaces':
      case 'sendManualToApprove':
        return subjects.manual(manualId!, { storeId, status: null });
      case 'manualSend':
        return subjects.manual(manualId!, { storeId, status: 'AA' });
      case 'dailyManualRejection':
      case 'manualRejectionExpiration':
        return manualId
          ? subjects.manual(manualId, { status: null })
          : () => destinations.goToManualsListingStorePage();
      case 'newResourceComment':
        return subjects.manualComment(manualId!, { ...place, resourceId: push.resourceId });
      case 'newEvidenceComment':
        return subjects.manualComment(manualId!, { ...place, evidenceId: push.evidenceId });

      case 'manualStoresToApprove':
        return () => destinations.goToManualsListingPage(Boolean(push.hash));
      case 'manualInactivity':
        return () => destinations.goToManualsCreatePage(true);
      case 'manualEndReport':
        return () => destinations.goToReportsPageOptionManualReport();

      case 'newDelivery':
        return subjects.delivery(checklistStoreId!);
      case 'newChecklistComment':
        return subjects.shipmentComment(checklistStoreId!, push.checklistId!, push.itemId);
    }
    return null;
  }

  /** Nobody waits for it, and a failure is not worth a notice. */
  private markRead({ hash }: PushNotificationData): void {
    if (hash) this.users.readNotificationByHash(hash).catch(() => undefined);
  }
}
