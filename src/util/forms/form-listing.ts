import { computed, inject } from '@angular/core';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { watchShown } from '@/util/lifetime/while-shown';
import { onBackButton } from '@/util/navigation/back-button';
import { NoticeService } from '@/util/notice/notice.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

interface FormListingOptions {
  readonly read: () => Promise<ApiResponse<readonly ChecklistForm[]>>;
  /** The page's way back, which a list that cannot be read takes too. */
  readonly goBack: () => void;
}

/** The forms of head office's list or of a store's, created with that page. */
export class FormListing {
  private readonly notice = inject(NoticeService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly isShown = watchShown();

  private readonly load = new LatestLoad(async () => recordOf(await this.options.read()), {
    onFailure: () => {
      this.notice.showError();
      if (this.isShown()) this.options.goBack();
    },
  });

  readonly forms = computed(() => this.load.value() ?? []);
  readonly formsInRequest = this.load.isLoading;
  readonly isEmpty = computed(() => this.load.value()?.length === 0);

  constructor(private readonly options: FormListingOptions) {
    onBackButton(options.goBack);
  }

  /** On each visit. A return finds the rows as they were, with what has changed meanwhile. */
  enter(): void {
    this.tracking.screen('Acessou a listagem de checklist');
    if (this.forms().length) void this.load.renew();
    else this.getForms();
  }

  getForms(): void {
    void this.notice.whileLoading(() => this.load.restart());
  }
}
