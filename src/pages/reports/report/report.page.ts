/*
 * Presents the photos that an EvidenceReport gathers and lets the user tick them and have them
 * saved or sent. The report owns manuals, spaces and photos, while the page keeps the current
 * filters and derives the selection from the tick that each photo carries. New filters from the
 * dialog start a new load on the same report. What is ticked is then either downloaded one by one
 * or requested from the server by id, depending on the number.
 */
import { Component, computed, inject, input, linkedSignal, type OnInit, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { LoadingComponent } from '@/components/loading/loading.component';
import { PhotoGridComponent } from '@/components/photo-grid/photo-grid.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { ActionDirective } from '@/directives/action.directive';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { FilterData } from '@/interfaces/dashboard/filter-data';
import { LessTextPipe } from '@/pipes/less-text.pipe';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { ReportService } from '@/providers/reports/report.service';
import { SessionService } from '@/providers/session/session.service';
import { Action } from '@/util/failure/action';
import { escapeMarkup } from '@/util/markup/clean-markup';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { type EvidenceManual, type EvidencePhoto, type EvidenceSpace, hasFurtherPage } from './evidence';
import { EvidenceReport } from './evidence-report';

/** So many photos are saved one by one. For more, the server e-mails a link. */
const MOST_SAVED = 10;

/** The photos of the stores that a filter finds, by manual and space: to look through, to like and to download. */
@Component({
  selector: 'page-report',
  imports: [
    ActionDirective,
    CommonEmptyListingComponent,
    IonContent,
    IonIcon,
    IonSpinner,
    LessTextPipe,
    LoadingComponent,
    NormalizeNamePipe,
    PhotoGridComponent,
    PhotoTileComponent,
    PMIcon,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './report.page.html',
  styleUrl: './report.page.scss',
})
export class ReportPage implements OnInit {
  readonly filters = input.required<FilterData>();

  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly photoswipe = inject(PhotoswipeService);
  private readonly reports = inject(ReportService);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly translate = inject(TranslateService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Has to be made in a field initialiser or the constructor, because the report injects its
   * services, among them the PageRef with which it closes this page.
   */
  protected readonly report = new EvidenceReport();
  /**
   * Starts with the input, but can be overwritten by the dialog, which an input does not allow. A
   * new value of the input replaces what the dialog has set.
   */
  private readonly currentFilters = linkedSignal(this.filters);
  protected readonly showsStars = computed(() => this.currentFilters().photosStatus.includes('5S'));
  protected readonly hideStoreName = signal(true);
  protected readonly hideStatus = signal(false);
  /**
   * A template reaches only members of its class, so the imported function is offered as one.
   */
  protected readonly hasFurtherPage = hasFurtherPage;

  /**
   * Derived from the ticks, so there is no separate list to keep in step. The order is by manual
   * and space, not the order of arrival that the gallery has.
   */
  private readonly selected = computed(() =>
    this.report.manuals().flatMap((manual) => manual.images().filter(({ isChecked }) => isChecked())),
  );
  protected readonly countSelectedImages = computed(() => this.selected().length);
  private readonly saving = new Action();
  private readonly sending = new Action({ coversScreen: true, onFailure: () => this.notice.showError() });

  ngOnInit(): void {
    // The first moment at which the required input can be read.
    void this.report.load(this.filters());
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o relatório de fotos');
  }

  protected async goToFiltersModal(): Promise<void> {
    const answer = await this.navigation.openDialog('FiltersModal', {
      mode: 'reports',
      originPage: 'ReportPage',
      filters: this.currentFilters(),
    });
    // A dialog closed without an answer leaves the filters and the loaded photos as they are.
    if (!answer) return;
    // Set before the load is awaited, so that the stars and a reopened dialog already go by the
    // new filters while the photos are on their way.
    this.currentFilters.set(answer.filters);
    await this.report.load(answer.filters);
  }

  /** The viewer goes through all photos that have come. */
  protected openGallery(photo: EvidencePhoto): Promise<void> {
    // The position is found by identity, which works because the report puts the same photo
    // objects into the space and into this list. A photo shown in the first manual may stand late
    // here if its answer came late.
    const images = this.report.gallerys();
    return this.photoswipe.openGallery(images, { index: images.indexOf(photo), likeEnabled: true });
  }

  /** Ticks all photos of a space or manual that have come, or, when all are ticked, none. */
  protected selectImages({ images, allSelected }: EvidenceSpace | EvidenceManual): void {
    // Read once, before the loop, because each tick changes the result. Read inside it, two ticked
    // photos would end up as one unticked and one ticked: after the first is cleared, not all are
    // ticked any more.
    const isChecked = !allSelected();
    for (const photo of images()) photo.isChecked.set(isChecked);
  }

  protected deselectAll(): void {
    // The loop runs over the array as it was at the start; unticking makes the computed value
    // produce a new one and skips no photo.
    for (const photo of this.selected()) photo.isChecked.set(false);
  }

  protected async sendEvidences(): Promise<void> {
    // The selection is fixed at the press, so ticks changed during the saving do not count. Ten
    // photos are still saved one by one, eleven go by link.
    const photos = this.selected();
    if (photos.length > MOST_SAVED) await this.receiveLink(photos);
    else await this.saving.run(() => this.savePhotos(photos));
  }

  protected closeModal(): void {
    void this.page.close();
  }

  /** Each failure is told as it happens, and is the last. */
  private async savePhotos(photos: readonly EvidencePhoto[]): Promise<void> {
    // One after the other, each awaited. If the third of five fails, two have been saved, the last
    // two are not tried and no success is announced.
    for (const photo of photos) {
      if (!(await this.photoswipe.downloadImage(photo, this.isWeb))) return;
    }
    this.notice.feedbackByKey('common.success', 'common.photos_successfully_saved', 'success');
  }

  private async receiveLink(photos: readonly EvidencePhoto[]): Promise<void> {
    const { photosStatus, dateChanged } = this.currentFilters();
    // The favourite status goes before a changed date: with both, the type is 'favorite'. Only
    // when neither applies is it 'manual'.
    const type = photosStatus === 'FV' ? 'favorite' : dateChanged ? 'date' : 'manual';
    const ids = photos.map(({ id }) => id);
    // Without a truthy result the method ends here, so the message about the e-mail appears only
    // after the request has gone through.
    if (!(await this.sending.run(() => this.reports.sendEvidences(ids, type)))) return;
    // The address becomes part of a translated text, so characters that count as markup are
    // escaped first. Without a user or an address, an empty text is put in.
    const email = escapeMarkup(this.session.user()?.email ?? '');
    this.notice.showFeedback(
      this.translate.instant('common.all_very_well'),
      this.translate.instant('common.receive_an_email_with_link', { email }),
      'success',
    );
  }
}
