import { computed, DestroyRef, inject, signal } from '@angular/core';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import type { PagingMeta } from '@/interfaces/paging-meta';
import { ReportService } from '@/providers/reports/report.service';
import { SessionService } from '@/providers/session/session.service';
import { FailureService } from '@/util/failure/failure.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { EvidenceManual, type EvidencePhoto, evidencePhoto, EvidenceSpace } from './evidence';

type OnFailure = (error: unknown) => unknown;

/**
 * The photos that a filter finds. All manuals ask for their spaces at once, and all spaces for their photos, so that
 * answers come in any order. What belongs to an earlier filter is dropped when it comes. Made with its page, which it
 * closes when the report cannot be had.
 */
export class EvidenceReport {
  private readonly destroyed = inject(DestroyRef);
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly reports = inject(ReportService);
  private readonly dateHourFormat =
    inject(SessionService).language() === 'en' ? 'DD/MM/YYYY - h:mm A' : 'DD/MM/YYYY - HH:mm';

  readonly manuals = signal<readonly EvidenceManual[]>([]);
  readonly metaManuals = signal<PagingMeta | null>(null);
  /** In the order in which they came. */
  readonly gallerys = signal<readonly EvidencePhoto[]>([]);
  readonly isGalleryEmpty = computed(() => !this.gallerys().length);
  /** There is something to show, or nothing to wait for. */
  readonly hasReport = signal(false);
  /** False from the press for further manuals until something of them has come. */
  readonly mainContent = signal(true);

  /** None once the page has given up. */
  private filters: FilterData | null = null;

  async load(filters: FilterData): Promise<void> {
    this.filters = filters;
    this.manuals.set([]);
    this.metaManuals.set(null);
    this.gallerys.set([]);
    this.hasReport.set(false);
    this.mainContent.set(true);

    const loading = this.notice.showLoading();
    const answer = await this.ask(
      () => this.reports.getResources(filters),
      async (error) => {
        await loading.dismiss();
        await this.leaveUnlessExpired(error);
      },
    );
    const manuals = this.addManuals(answer);
    const loads = manuals.map((manual) => this.loadSpaces(manual));
    await loading.dismiss();
    if (answer && !manuals.length) {
      this.leave();
      this.notice.feedbackByKey('common.warning', 'common.no_data_found');
    }
    await Promise.all(loads);
    if (this.filters === filters) this.hasReport.set(true);
  }

  async getMoreManuals(): Promise<void> {
    const showContent = () => this.mainContent.set(true);
    this.mainContent.set(false);
    const answer = await this.ask(
      (filters) => this.reports.getResources(filters, pageAfter(this.metaManuals())),
      async (error) => {
        showContent();
        await this.failure.report(error);
      },
    );
    const manuals = this.addManuals(answer);
    if (answer && !manuals.length) showContent();
    await Promise.all(manuals.map((manual) => this.loadSpaces(manual, showContent)));
  }

  getMoreSpacesImages(manual: EvidenceManual): Promise<void> {
    return this.loadSpaces(manual);
  }

  async getMoreImages(space: EvidenceSpace, manual: EvidenceManual): Promise<void> {
    space.isLoading.set(true);
    await this.loadImages(manual, space, this.leaveUnlessExpired);
    space.isLoading.set(false);
  }

  private addManuals(answer: Awaited<ReturnType<ReportService['getResources']>> | null): EvidenceManual[] {
    if (!answer) return [];
    const manuals = (answer.data ?? []).map((manual) => new EvidenceManual(manual));
    this.metaManuals.set(answer.meta);
    this.manuals.update((before) => [...before, ...manuals]);
    return manuals;
  }

  /** The next page of a manual's spaces, and the first photos of each. */
  private async loadSpaces(manual: EvidenceManual, onContent?: () => void): Promise<void> {
    const answer = await this.ask(
      (filters) => this.reports.getSpaces(filters, manual.id, pageAfter(manual.metaSpaces())),
      this.leaveUnlessExpired,
    );
    if (!answer) return;
    const spaces = (answer.data ?? []).map((space) => new EvidenceSpace(space));
    manual.metaSpaces.set(answer.meta);
    manual.spaces.update((before) => [...before, ...spaces]);
    if (!spaces.length) onContent?.();
    if (this.isLast(manual) && !this.manuals().some((one) => one.spaces().length)) this.hasReport.set(true);
    await Promise.all(
      spaces.map((space) => this.loadImages(manual, space, this.leaveWithError).then(onContent)),
    );
  }

  /** The next page of a space's photos. */
  private async loadImages(
    manual: EvidenceManual,
    space: EvidenceSpace,
    onFailure: OnFailure,
  ): Promise<void> {
    const answer = await this.ask(
      (filters) => this.reports.getImages(filters, manual.id, space.id, pageAfter(space.metaImages())),
      onFailure,
    );
    if (!answer?.data) return;
    // What joins photos that are all ticked is ticked too.
    const isChecked = space.images().length > 0 && space.allSelected();
    const photos = answer.data.map((photo) => evidencePhoto(photo, this.dateHourFormat, isChecked));
    space.metaImages.set(answer.meta);
    space.images.update((before) => [...before, ...photos]);
    this.gallerys.update((before) => [...before, ...photos]);
    if (this.isGalleryEmpty() || (photos.length && this.isLast(manual))) this.hasReport.set(true);
  }

  private isLast(manual: EvidenceManual): boolean {
    return this.manuals().at(-1) === manual;
  }

  /** Null for an answer that failed or counts no more. Of the failures that lead away only the first is acted on. */
  private async ask<Answer>(
    request: (filters: FilterData) => Promise<Answer>,
    onFailure: OnFailure,
  ): Promise<Answer | null> {
    const { filters } = this;
    if (!filters) return null;
    const counts = () => this.filters === filters && !this.destroyed.destroyed;
    try {
      const answer = await request(filters);
      return counts() ? answer : null;
    } catch (error) {
      if (counts()) await onFailure(error);
      return null;
    }
  }

  private readonly leaveUnlessExpired = (error: unknown) => {
    this.filters = null;
    return this.failure.report(error, this.leaveWithError);
  };

  private readonly leaveWithError = () => {
    this.leave();
    this.notice.showError();
  };

  private leave(): void {
    this.filters = null;
    void this.page.close();
  }
}

function pageAfter(meta: PagingMeta | null): number {
  return (meta?.current_page ?? 0) + 1;
}
