import { inject, Injectable } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { Manual, SpaceCounter } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { Action } from '@/util/failure/action';
import { FailureService } from '@/util/failure/failure.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { wait } from '@/util/wait/wait';

/** Milliseconds before a new manual counts as seen, and again before the user hears that this failed. */
const SEEN_DELAY = 1000;

/** A row of a store's list, or only the id that a notification names. */
type NamedManual = Pick<Manual, 'id'> & Partial<Pick<Manual, 'status' | 'storeId' | 'isFuture'>>;

/** Brings a store to one of its manuals, which counts as seen from then on. */
@Injectable({ providedIn: 'root' })
export class ManualOpenerService {
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly failure = inject(FailureService);
  private readonly opening = new Action();

  /** From a store's home. A manual that cannot be had leaves the home as it is, without a word. */
  async goToManualsPage(
    named: NamedManual,
    statusSpacesStores: SpaceCounter['status'] | null = null,
    sectionFilter: 'manual' | 'gallery' = 'manual',
  ): Promise<void> {
    const isNew = !named.isFuture && named.status?.code === 'NI';
    const load = async () => (isNew ? this.markSeen(named) : (await this.manuals.getManual(named.id)).data);
    await this.opening.run(
      async () => {
        const manual = await this.notice.whileLoading(load);
        if (!manual) return;
        await this.navigation.push('ManualsStoresViewDetailPage', {
          manual,
          statusSpacesStores,
          isHome: true,
          sectionFilter,
        });
      },
      () => undefined,
    );
  }

  /** As `visualize`, but null when the server refuses, which only ends an expired session. */
  async markSeen(named: NamedManual): Promise<Manual | null> {
    const answer = await this.visualize(named).catch(async (error: unknown) => {
      if (statusOf(error) === 401) await this.failure.endSession();
      return null;
    });
    return answer === null ? null : recordOf(answer);
  }

  /** Tells the server that the store has seen a manual. The answer holds it as the store has it from now on. */
  async visualize({ id, storeId }: NamedManual): ReturnType<ManualsService['visualize']> {
    await wait(SEEN_DELAY);
    try {
      return await this.manuals.visualize(id, storeId!);
    } catch (error) {
      await wait(SEEN_DELAY);
      throw error;
    }
  }
}
