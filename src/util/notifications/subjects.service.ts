import { inject, Injectable } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { Manual } from '@/interfaces/manuals/manual';
import { AnnouncementsAdmService } from '@/providers/announcements/announcements-adm.service';
import { ChecklistStoreViewService } from '@/providers/shipments/checklist-store-view.service';
import { ChecklistService } from '@/providers/shipments/checklist.service';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { ManualOpenerService } from '@/util/manuals/manual-opener.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';

/** Opens a page whose record is at hand. */
export type Opening = () => Promise<unknown>;

/**
 * What notifications are about. Each operation loads the record and gives the way to open its page, which
 * depends on the user's role; `open` then takes it.
 */
@Injectable({ providedIn: 'root' })
export class SubjectsService {
  private readonly session = inject(SessionService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly opener = inject(ManualOpenerService);
  private readonly manuals = inject(ManualsService);
  private readonly announcements = inject(AnnouncementsAdmService);
  private readonly shipments = inject(ChecklistService);
  private readonly storeShipments = inject(ChecklistStoreViewService);

  /** `opens` runs as the page is about to open, and never when its record could not be loaded. */
  async open(subject: Promise<Opening | null>, opens: () => void): Promise<void> {
    let opening: Opening | null;
    try {
      opening = await subject;
    } catch (error) {
      if (error instanceof NotStarted)
        this.notice.feedbackByKey('common.oops', 'common.manual_not_started', 'warning');
      else this.notice.feedbackByKey('common.error', 'common.error_message', 'info');
      return;
    }
    if (!opening) return;
    opens();
    await opening();
  }

  async announcement(
    announcementId: number,
    page: 'AnnouncementsListingAdmDetailPage' | 'AnnouncementListingStoreDetailPage',
  ): Promise<Opening> {
    const announcement = recordOf(await this.announcements.getAnnouncementsView(announcementId));
    return () => this.navigation.push(page, { announcement });
  }

  async manualFollowUp(manualId: number): Promise<Opening> {
    return this.followUp(await this.loadManual(manualId));
  }

  /**
   * `status` chooses among the spaces of the manual, null all of them. Where no store is named head office follows
   * the manual as a whole.
   */
  async manual(
    manualId: number,
    { storeId = null, status, section = 'manual' }: ManualView,
  ): Promise<Opening> {
    const manual = await this.loadManual(manualId);
    const shown = { manual, statusSpacesStores: status };
    if (this.session.isStore()) {
      return () => this.navigation.push('ManualsStoresViewDetailPage', { ...shown, sectionFilter: section });
    }
    if (!storeId && !manual.storeId) return this.followUp(manual);
    return () => this.navigation.push('ManualsDetailsPage', { ...shown, manualStoreId: storeId });
  }

  /** Null when the server does not take note that the store has seen it. */
  async newManual(manualId: number): Promise<Opening | null> {
    const manual = await this.loadManual(manualId);
    const seen = manual.status.code === 'NI' ? await this.opener.markSeen(manual) : manual;
    return (
      seen &&
      (() => this.navigation.push('ManualsStoresViewDetailPage', { manual: seen, statusSpacesStores: 'AT' }))
    );
  }

  /** The comments on a task or on a store's photo. */
  async manualComment(manualId: number, { storeId, spaceId, ...about }: CommentPlace): Promise<Opening> {
    const manual = await this.loadManual(manualId);
    const place = { manual, ...about, manualStoreId: storeId, spaceId: spaceId ?? null };
    return () =>
      this.session.isStore()
        ? this.navigation.push('ManualsStoresViewSpacePage', {
            ...place,
            statusSpacesStores: manual.status.code,
          })
        : this.navigation.push('ManualsDetailsPage', place);
  }

  async delivery(storeShipmentId: number): Promise<Opening> {
    const checklist = recordOf(await this.storeShipments.get(storeShipmentId));
    return () => this.navigation.push('ChecklistListingStoreDetailPage', { checklist });
  }

  /** The comments on an item of a shipment. */
  async shipmentComment(storeShipmentId: number, shipmentId: number, itemId?: number): Promise<Opening> {
    const store = recordOf(await this.storeShipments.get(storeShipmentId));
    if (this.session.isStore()) {
      return () => this.navigation.push('ChecklistListingStoreDetailPage', { checklist: store, itemId });
    }
    const checklist = recordOf(await this.shipments.get(shipmentId));
    return () => this.navigation.push('ChecklistSupplierItemsPage', { checklist, store, itemId });
  }

  private followUp(manual: Manual): Opening {
    return () => this.navigation.push('ManualsDetailsActivePage', { manual });
  }

  private async loadManual(manualId: number): Promise<Manual> {
    const { data } = await this.manuals.getManual(manualId);
    if (!data) throw new NotStarted();
    return data;
  }
}

interface ManualView {
  readonly storeId?: number | null;
  readonly status: string | null;
  readonly section?: 'manual' | 'gallery';
}

interface CommentPlace {
  readonly resourceId?: number;
  readonly evidenceId?: number;
  readonly storeId?: number;
  readonly spaceId?: number;
}

/** The server keeps a manual back until it is open to the user. */
class NotStarted extends Error {}
