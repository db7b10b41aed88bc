import { inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { Action } from '@/util/failure/action';
import { SingleWrite } from '@/util/failure/single-write';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ManualUtils } from '../manual-utils';

/** At home, or on the page beneath all others. */
type Destination = 'home' | 'root';

export interface SendingOptions {
  /** Where the user is afterwards. */
  readonly endsAt: Destination;
  /** Where they are after a failure, if that is elsewhere. */
  readonly failsTo?: Destination;
}

/** One store's work on one manual. */
export interface Work {
  readonly manual: Manual;
  readonly storeId: number;
}

/** How a store hands its work to head office, which ends the page that it was on. A field of that page. */
export class ManualSending {
  private readonly destinations = inject(DestinationsService);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly question = inject(QuestionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly lifetime = new Lifetime();
  private readonly asking = new Action();
  private readonly sending = new Action({ coversScreen: true });

  constructor(private readonly options: SendingOptions) {}

  async sendManualToApprove(work: Work): Promise<void> {
    await this.asking.run(async () => {
      const isSure = await this.question.confirm({
        title: 'store.submit_for_approval',
        cancel: 'store.dont_send',
        confirm: 'common.send',
      });
      if (isSure && (await this.sendAtOnce(work))) this.tracking.action('Loja enviou manual');
    });
  }

  /** For a store that has answered another question with "send". True when it has gone out. */
  async sendAtOnce(work: Work): Promise<boolean> {
    const { endsAt, failsTo = endsAt } = this.options;
    const isSent = await this.sending.run(
      () => this.send(work),
      () => void this.leave(failsTo).then(() => this.notice.showError()),
    );
    if (!isSent) return false;
    await this.leave(endsAt);
    this.notice.feedbackByKey('common.congratulations', 'store.manual_sent', 'success');
    return true;
  }

  private send({ manual, storeId }: Work): Promise<void> {
    return new SingleWrite().send(
      () => this.manuals.sendManualToApprove(manual.id, storeId),
      async () =>
        ManualUtils.isHandedIn({ status: recordOf(await this.manuals.getStatus(manual.id, storeId)) }),
    );
  }

  private async leave(destination: Destination): Promise<void> {
    if (this.lifetime.hasEnded) return;
    if (destination === 'home') await this.destinations.goBackToHomePage();
    else await this.navigation.backToRoot();
  }
}
