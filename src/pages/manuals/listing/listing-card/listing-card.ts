/*
 * Shows one manual in the older list and carries out what a tap on it starts. The counters, the
 * limit text and the deadline are computed from the manual input, the first two also from the
 * role, so they follow a change of either. Options and counters are handed to the shared manual
 * actions. Opening a new manual is the one path with several steps: it asks the opener first, then
 * pushes the details page, and runs inside an Action that covers the screen meanwhile.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, inject, input, model, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CardCountersComponent } from '@/components/manuals/card-counters/card-counters.component';
import { CardOrientationComponent } from '@/components/manuals/card-orientation/card-orientation.component';
import { CardTitleComponent } from '@/components/manuals/card-title/card-title.component';
import { DayAtTimePipe } from '@/components/manuals/day-at-time.pipe';
import { ManualCovers } from '@/components/manuals/manual-covers/manual-covers';
import { TimeLeftComponent } from '@/components/manuals/time-left/time-left.component';
import { StatusChipComponent } from '@/components/status-chip/status-chip.component';
import { recordOf } from '@/http-service/record-of';
import type { CardCounter, Manual } from '@/interfaces/manuals/manual';
import { SessionService } from '@/providers/session/session.service';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { ManualActionsService } from '@/util/manuals/manual-actions.service';
import { ManualOpenerService } from '@/util/manuals/manual-opener.service';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { NavigationService } from '@/util/navigation/navigation.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PlatformService } from '@/util/platform/platform.service';
import { countersOf, sendLimitText } from './card-facts';

/** Milliseconds for which the loading notice stays above a manual that has opened. */
const PAUSE = 1000;

/** A published manual in the older list: its deadline, its send limit and its counters. */
@Component({
  selector: 'li[listing-card]',
  imports: [
    CardCountersComponent,
    CardOrientationComponent,
    CardTitleComponent,
    DayAtTimePipe,
    IonIcon,
    LowerCasePipe,
    ManualCovers,
    StatusChipComponent,
    TimeLeftComponent,
    TranslatePipe,
  ],
  templateUrl: './listing-card.html',
  styleUrl: './listing-card.scss',
  host: {
    class: 'pm-card',
    '[class.web]': 'isWeb',
    '[class.active]': '!isExpired()',
    '[style.border-left-color]': 'isExpired() ? null : manual().status.backColor',
  },
})
export class ListingCard {
  readonly manual = input.required<Manual>();
  /** It stands on the tab of the expired manuals. */
  readonly isExpired = input.required<boolean>();
  readonly masked = model.required<boolean>();

  private readonly actions = inject(ManualActionsService);
  private readonly navigation = inject(NavigationService);
  private readonly opener = inject(ManualOpenerService);
  private readonly sheets = inject(OptionSheetService);
  private readonly translate = inject(TranslateService);
  protected readonly isStore = inject(SessionService).isStore;
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Tells visualize, after its request, whether the card still exists.
   */
  private readonly lifetime = new Lifetime();
  private readonly seeing = new Action({ coversScreen: true });
  /**
   * An arrow function keeps `this`, so it can be passed to the card facts as a bare function; a
   * method passed the same way would lose it.
   */
  private readonly say = (key: string): string => this.translate.instant(key);

  protected readonly showsDetails = signal(false);
  protected readonly counters = computed(() => countersOf(this.manual(), this.isStore(), this.say));
  protected readonly sendLimit = computed(() => sendLimitText(this.manual(), this.isStore(), this.say));
  protected readonly deadline = computed(() => ManualUtils.deadlineOf(this.manual()));

  protected async presentOptions(): Promise<void> {
    // The manual is read once, so the three options and the title speak of the same record even if
    // the input changes while the sheet is open.
    const [actions, manual] = [this.actions, this.manual()];
    await this.sheets.choose(
      [
        actions.attachmentsOption(manual),
        actions.viewOption(manual, 'Exportou manual de montagem'),
        actions.shareOption(manual),
      ],
      { title: { plain: manual.manualName } },
    );
  }

  protected goToInternalPage(counter: CardCounter): void {
    void this.actions.openCounter(this.manual(), counter, { emptyText: 'store.empty_tab' });
  }

  /** Opens a new manual, which from then on counts as seen. */
  protected async visualize(): Promise<void> {
    // Read before the request, so the details page gets the status the card had at the tap,
    // whatever the input becomes meanwhile. It is undefined when the manual has no store counters.
    const statusSpacesStores = this.manual().spaces_stores?.do.status;
    await this.seeing.run(async () => {
      const manual = recordOf(await this.opener.visualize(this.manual()));
      // The card may have gone while the request ran, for instance because the user left the list.
      // Pushing then would pull the user to a page no longer waited for.
      if (this.lifetime.hasEnded) return;
      await this.navigation.push('ManualsDetailsPage', { manual, statusSpacesStores });
      // The wait belongs to the action, which thus goes on for 1000 ms after the push has
      // finished. Moved outside the run, it would no longer hold the notice.
      await this.lifetime.wait(PAUSE);
    });
  }
}
