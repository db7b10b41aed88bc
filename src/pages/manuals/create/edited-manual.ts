import { computed, inject, signal } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { EditedRecord } from '@/util/edited-record/edited-record';
import { FailureService } from '@/util/failure/failure.service';
import type { LoadOptions } from '@/util/latest-load/load-options';
import type { LoadingHandle } from '@/util/notice/loading-notices';
import { NoticeService } from '@/util/notice/notice.service';

/** For a read whose failure is not told, and is made good by the next one. */
export const QUIETLY: LoadOptions = { onFailure: () => undefined };

/** What all parts of the wizard share: which manual this is, what may still change in it, and the wait for the server. */
export class EditedManual {
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);
  private readonly translate = inject(TranslateService);
  private loading?: LoadingHandle;
  private waiting = 0;

  /** All that travels in the draft, except for the recipients. */
  readonly record = new EditedRecord();
  /** A new manual has none until its first save has answered. */
  readonly manualId = signal<number | null>(null);
  readonly manualStatusCode = signal<Manual['status']['code'] | null>(null);
  /** The page was opened on a stored manual. */
  readonly isEditMode = signal(false);
  /** It is the series of a recurring manual that is edited, in which nothing is locked. */
  readonly isEditRecurrence = signal(false);

  private readonly isPublished = computed(() => (this.manualStatusCode() || 'RS') !== 'RS');
  /** Recipients and contents are locked. */
  readonly isActive = computed(() => this.isPublished() && !this.isEditRecurrence());
  /** There is nothing to publish. */
  readonly isActiveOrRecurrence = computed(() => this.isPublished() || this.isEditRecurrence());

  /** For the contents, which are not reached before the manual exists. */
  get storedId(): number {
    const id = this.manualId();
    if (id === null) throw new Error('The manual is not stored yet');
    return id;
  }

  /** Covers the page while `work` runs. Work that overlaps shares one notice, with the text (a key) of the first. */
  async whileLoading<T>(work: () => Promise<T>, text?: string): Promise<T> {
    if (!this.waiting++) this.loading = this.notice.showLoading(text && this.translate.instant(text));
    try {
      return await work();
    } finally {
      if (!--this.waiting) await this.loading?.dismiss();
    }
  }

  /** Sends a change behind the loading notice; true when it is done. */
  async change(
    work: (manualId: number) => Promise<unknown>,
    tell: (error: unknown) => void = () => this.notice.showError(),
  ): Promise<boolean> {
    try {
      await this.whileLoading(() => work(this.storedId));
      return true;
    } catch (error) {
      await this.failure.report(error, () => tell(error));
      return false;
    }
  }
}
