/*
 * Leads from a pressed card to its goal: a sheet of options, a list behind a counter, the detail
 * page of a manual, or its sending for approval. The longest path is `visualize`, which reports a
 * started manual as opened and hands the manual it gets back to `goToManuals`. That method and the
 * one for the gallery both end in `openDetail`, so the loading notice and the pause after the push
 * are settled in one place.
 */
import { inject, Injectable } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { Manual, SpaceCounter } from '@/interfaces/manuals/manual';
import { SessionService } from '@/providers/session/session.service';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { ManualSending } from '@/util/manuals/execution/manual-sending';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { ManualOpenerService } from '@/util/manuals/manual-opener.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import type { PageParams } from '@/util/navigation/page-types';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';

/** Milliseconds: before a manual that has not started opens, and after a manual's page has opened. */
const PAUSE = 1000;

/** What the cards of the listing lead to. The page provides it. */
@Injectable()
export class CardActions {
  private readonly actions = inject(ManualActionsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly opener = inject(ManualOpenerService);
  private readonly session = inject(SessionService);
  private readonly sheets = inject(OptionSheetService);
  private readonly lifetime = new Lifetime();
  private readonly seeing = new Action({ coversScreen: true });
  private readonly sending = new ManualSending({ endsAt: 'home', failsTo: 'root' });

  /** A store has no gallery before it has opened the manual. */
  hasGallery({ status }: Manual): boolean {
    // Status and permission must both allow it: `VS` with `view-five-stars` gives true, `NI` gives
    // false whatever the user may do.
    return status.code !== 'RS' && status.code !== 'NI' && this.session.hasPermission('view-five-stars');
  }

  async presentOptions(manual: Manual): Promise<void> {
    const { actions } = this;
    await this.sheets.choose(
      [
        actions.attachmentsOption(manual),
        actions.viewOption(manual, 'Exportou manual de montagem'),
        {
          text: 'common.gallery_five_star',
          icon: 'star-outline',
          when: this.hasGallery(manual),
          handler: () => this.goToGalleryFiveStarsManual(manual),
        },
        actions.shareOption(manual),
        actions.dailyProgressOption(manual),
      ],
      { title: { plain: manual.manualName } },
    );
  }

  goToInternalPage(manual: Manual, counter: SpaceCounter): Promise<void> {
    return this.actions.openCounter(manual, counter, { emptyText: 'common.empty_tab' });
  }

  /** Opens a new manual, which from then on counts as seen, unless it has not started yet. */
  async visualize(manual: Manual): Promise<void> {
    // Stays the card's own manual when nothing is reported, so that both branches leave something
    // to open.
    let seen = manual;
    const isDone = await this.seeing.run(async () => {
      // With `isFuture` the opener is not called. The action just waits 1000 ms, and the manual
      // then opens unchanged.
      if (manual.isFuture) await this.lifetime.wait(PAUSE);
      else seen = recordOf(await this.opener.visualize(manual));
    });
    // The opener and the pause take time. Without the second check a user who has left meanwhile
    // would be pulled to the detail page.
    if (isDone && !this.lifetime.hasEnded) await this.goToManuals(seen);
  }

  goToManuals(manual: Manual): Promise<void> {
    return this.openDetail({ manual, statusSpacesStores: manual.spaces_stores?.do.status });
  }

  goToGalleryFiveStarsManual(manual: Manual): Promise<void> {
    return this.openDetail({ manual, sectionFilter: 'gallery' });
  }

  sendForAnalisys(manual: Manual): Promise<void> {
    // `storeId` is asserted and not checked, so the manual must carry one.
    return this.sending.sendManualToApprove({ manual, storeId: manual.storeId! });
  }

  private openDetail(params: PageParams<'ManualsStoresViewDetailPage'>): Promise<void> {
    return this.notice.whileLoading(async () => {
      await this.navigation.push('ManualsStoresViewDetailPage', params);
      // The pause lies inside the loading callback, so the notice outlasts the push by 1000 ms.
      await this.lifetime.wait(PAUSE);
    });
  }
}
