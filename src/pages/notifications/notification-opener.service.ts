/*
 * Turns a notification into a way to open its subject. `wayTo` picks that way by the
 * notification's type without loading anything. `leadsOn` only asks whether there is one, while
 * `open` runs it. A way is a function that loads what is needed and yields a second function, the
 * opening, which does the navigating. This split lets `open` check, after the loading and before
 * any navigation, that the user is still on the list.
 */
import { inject, Injectable } from '@angular/core';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { type Opening, SubjectsService } from '@/util/notifications/subjects.service';
import type { UserNotification } from '@/interfaces/notifications/user-notification';
import { UserService } from '@/providers/account/user.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import type { ListedNotification } from './listed-notification';

/** Opens what a notification of the list is about. */
@Injectable({ providedIn: 'root' })
export class NotificationOpener {
  private readonly subjects = inject(SubjectsService);
  private readonly destinations = inject(DestinationsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly users = inject(UserService);

  /** Some kinds only tell something: nothing opens. */
  leadsOn({ record }: ListedNotification): boolean {
    // Cheap enough to ask for every row: `wayTo` only builds functions, so no request or
    // navigation starts here.
    return this.wayTo(record) !== null;
  }

  /** Marks it read as its page opens. */
  async open({ record, read }: ListedNotification): Promise<void> {
    // The loading starts when `way` is called below, not here.
    const way = this.wayTo(record);
    if (!way) return;
    // Whoever has gone on meanwhile stays there.
    const subject = way().then((opening) =>
      this.navigation.activePage() === 'NotificationsPage' ? opening : null,
    );
    // Receives the promise, not its result. It resolves to null when the record has nothing to
    // open or the user has left the list.
    await this.subjects.open(subject, () => {
      // Not awaited, so a slow answer does not hold up the page. The row turns read only after the
      // server has accepted it; on failure it silently stays unread, since the page itself has
      // opened.
      this.users.readNotification(record.id).then(
        () => read.set(true),
        () => undefined,
      );
    });
  }

  /**
   * The ids in `content` are optional, and `!` merely assures the compiler. Each type listed here
   * therefore relies on its notifications carrying the ids that its branch uses. A new type needs
   * a case here, otherwise its rows lead nowhere.
   */
  private wayTo({ type, content }: UserNotification): Way | null {
    const { subjects } = this;
    const { announcement_id, manual_id, store_id, checklist_store_id } = content;
    // Shared by the two manual comment cases, which add the id of the resource or of the evidence.
    const place = { storeId: store_id, spaceId: content.storeSpace_id };
    switch (type) {
      case 'AnnouncementAdminNotReadNotification':
      case 'AnnouncementSupervisorNotReadNotification':
        return this.covered(() =>
          subjects.announcement(announcement_id!, 'AnnouncementsListingAdmDetailPage'),
        );
      case 'NewAnnouncementNotification':
      case 'AnnouncementStoreNotReadNotification':
      case 'AnnouncementFinishedNotification':
        return this.covered(() =>
          subjects.announcement(announcement_id!, 'AnnouncementListingStoreDetailPage'),
        );

      case 'ManualViewerExpirationNotification':
      case 'ManualCommercialExpirationNotification':
      case 'ManualAdminExpirationNotification':
      case 'ManualCommercialNotDoneNotification':
        return this.covered(() => subjects.manualFollowUp(manual_id!));
      case 'NewManualNotification':
        return this.covered(() => subjects.newManual(manual_id!));
      case 'ManualExpirationNotification':
      case 'ReprovedManualNotification':
      case 'ManualPendingSpacesNotification':
      case 'SendManualtoApproveNotification':
        return this.covered(() => subjects.manual(manual_id!, { storeId: store_id, status: 'AT' }));
      case 'ManualSendNotification':
        return this.covered(() => subjects.manual(manual_id!, { storeId: store_id, status: 'AA' }));
      // These may come without a manual. With a `manual_id` that manual is loaded and opened;
      // without one the listing page becomes the root, which needs no record.
      case 'DailyManualRejectionNotification':
      case 'ManualRejectionExpirationNotification':
        return manual_id
          ? this.covered(() => subjects.manual(manual_id, { status: 'AT' }))
          : straight(() => this.navigation.setRoot('ManualsStoresViewListingPage'));
      case 'EvidenceInTopNotification':
        return this.covered(() =>
          subjects.manual(manual_id!, { storeId: content.user_id, status: null, section: 'gallery' }),
        );

      case 'NewResourceCommentNotification':
        return this.covered(() =>
          subjects.manualComment(manual_id!, { ...place, resourceId: content.resource_id }),
        );
      case 'NewEvidenceCommentNotification':
        return this.covered(() =>
          subjects.manualComment(manual_id!, { ...place, evidenceId: content.evidence_id }),
        );

      // From here to the report case the target is a page of its own, so nothing is loaded and no
      // loading notice is shown.
      case 'ManualStoresToApproveNotification':
        return straight(() => this.navigation.setRoot('ManualsListingActivePage'));
      case 'ManualActivityNotification':
        return straight(() => this.destinations.goToManualsCreatePage(true));
      case 'ManualEndReportNotification':
        return straight(() => this.destinations.goToReportsPageOptionManualReport());

      case 'NewDeliveryNotification':
        return this.covered(() => subjects.delivery(checklist_store_id!));
      case 'NewChecklistCommentNotification':
        // Returned without `covered`, so this way does not run inside `whileLoading`.
        return () => subjects.shipmentComment(checklist_store_id!, content.checklist_id!, content.item_id);
    }
    // Types without a case end here. Null makes `leadsOn` false and `open` return at once.
    return null;
  }

  /**
   * Wraps the way in another function, so the loading notice appears when the way is run and not
   * when `wayTo` merely looks it up.
   */
  private covered(way: Way): Way {
    return () => this.notice.whileLoading(way);
  }
}

/** Loads what a notification is about; null when there is nothing to open after all. */
type Way = () => Promise<Opening | null>;

/** For a page that needs no record. */
function straight(opening: Opening): Way {
  // The opening is handed back uncalled. Calling it here would navigate before `open` has checked
  // which page is active.
  return async () => opening;
}
