import { inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { ManualStoreSpace } from '@/interfaces/manuals/manual-store-space';
import { ALL_SPACE_STATUSES } from '@/interfaces/manuals/status-codes';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { Action } from '@/util/failure/action';
import { NoticeService } from '@/util/notice/notice.service';
import type { Work } from './manual-sending';

/** How a store makes one alternative of a dynamic execution its own. A field of the page. */
export class AlternativeChoice {
  private readonly manuals = inject(ManualsService);
  private readonly notice = inject(NoticeService);
  private readonly choosing = new Action({ coversScreen: true, onFailure: () => this.notice.showError() });

  /** `show` gets the alternative as the store has it from now on, still behind the loading notice. */
  async send(
    work: Work,
    dynamic: ManualStoreSpace,
    spaceSelected: number,
    show: (active: ManualStoreSpace) => unknown,
  ): Promise<void> {
    await this.choosing.run(async () => show(await this.change(work, dynamic, spaceSelected)));
  }

  private async change(
    { manual, storeId }: Work,
    dynamic: ManualStoreSpace,
    spaceSelected: number,
  ): Promise<ManualStoreSpace> {
    try {
      return recordOf(await this.manuals.changeActiveDynamicSpace(dynamic.id, spaceSelected));
    } catch (error) {
      // It may have arrived all the same: then the alternative is among the store's spaces.
      const { data } = await this.manuals.getSpaces(manual.id, storeId, ALL_SPACE_STATUSES, '1');
      const active = data.find(({ id }) => id === spaceSelected);
      if (!active) throw error;
      return active;
    }
  }
}
