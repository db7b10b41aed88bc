/*
 * Connects the shared choice of groups and stores with one manual. The choice asks back through
 * `saved` for what the server has, and `draft` hands over what was chosen when the manual is
 * saved. Whether the manual is new, published or a series decides both what is read and what is
 * sent.
 */
import { inject } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { ManualDraft } from '@/interfaces/manuals/manual-draft';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { FailureService } from '@/util/failure/failure.service';
import { NoticeService } from '@/util/notice/notice.service';
import { RecipientChoice } from '@/util/stores/recipient-choice';
import type { SavedRecipients } from '@/util/stores/recipient-options';
import { type EditedManual, QUIETLY } from './edited-manual';

/** The groups and stores that receive the manual. They reach the server only with the draft. */
export class ManualRecipients {
  private readonly failure = inject(FailureService);
  private readonly manuals = inject(ManualsCreateService);
  private readonly notice = inject(NoticeService);

  readonly choice = new RecipientChoice({
    // Null for a manual without an id, which also keeps `storedId` below from throwing.
    saved: () => (this.manual.manualId() === null ? null : this.getGroupsStoresInManual()),
    onGroupFailure: (error) =>
      this.failure.report(error, () =>
        this.notice.feedbackByKey('common.oops', 'common.load_data_error', 'error'),
      ),
    onLoadFailure: QUIETLY.onFailure,
  });

  constructor(private readonly manual: EditedManual) {}

  /** Nothing where the stored ones stay. A series is always told its recipients. */
  draft(): Pick<ManualDraft, 'groups' | 'stores'> {
    const { manualId, isEditRecurrence } = this.manual;
    // A series counts as kept only until its choice is loaded, so an unread, empty choice is not
    // sent. Another stored manual is kept while nothing is unsent; a new one never is.
    const isKept = isEditRecurrence()
      ? !this.choice.isLoaded()
      : manualId() !== null && !this.choice.isUnsent();
    if (isKept) return {};
    return { groups: this.choice.chosenGroups(), stores: this.choice.markedStores() };
  }

  private async getGroupsStoresInManual(): Promise<SavedRecipients> {
    const { storedId, isActive, isEditRecurrence } = this.manual;
    // Both reads run together, and if either fails the whole result fails, so no half-read
    // recipients are returned.
    const [groups, stores] = await Promise.all([
      this.manuals.getGroupsInManual(storedId).then(recordOf),
      this.manuals.getStoresInManual(storedId).then(recordOf),
    ]);
    // The stage is determined after the reads, from the status at that moment. `isActive` is false
    // for a series, which therefore reaches 'running'.
    return {
      stage: isActive() ? 'locked' : isEditRecurrence() ? 'running' : 'draft',
      groups: groups.filter(({ active }) => active === 1),
      stores: stores.filter(({ active }) => active === 1),
    };
  }
}
