import { inject } from '@angular/core';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { StoreExecution } from './store-execution';

export interface SendingOptions {
  /** Where the user is afterwards, also when it failed: at home, or on the page beneath all others. */
  readonly endsAt: 'home' | 'root';
}

/** How a store hands its work to head office, which ends the page that it was on. A field of that page. */
export class ManualSending {
  private readonly destinations = inject(DestinationsService);
  private readonly execution = inject(StoreExecution);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly question = inject(QuestionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly lifetime = new Lifetime();
  private readonly sending = new Action();

  constructor(private readonly options: SendingOptions) {}

  async sendManualToApprove(): Promise<void> {
    const { manual, storeId } = this.execution;
    await this.sending.run(
      async () => {
        const isSure = await this.question.confirm({
          title: 'store.submit_for_approval',
          cancel: 'store.dont_send',
          confirm: 'common.send',
        });
        if (!isSure) return;
        await this.notice.whileLoading(() => this.manuals.sendManualToApprove(manual.id, storeId));
        this.tracking.action('Loja enviou manual');
        await this.leave();
        this.notice.feedbackByKey('common.congratulations', 'store.manual_sent', 'success');
      },
      () => void this.leave().then(() => this.notice.showError()),
    );
  }

  private async leave(): Promise<void> {
    if (this.lifetime.hasEnded) return;
    if (this.options.endsAt === 'home') await this.destinations.goBackToHomePage();
    else await this.navigation.backToRoot();
  }
}
