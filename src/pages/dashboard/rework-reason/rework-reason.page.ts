/*
 * Steps through the evaluations behind one reason, with the photo and details of the active one.
 * The reason arrives complete as an input, so the report gets no load function here and serves the
 * store and the record of the visit. activeIndex is the shared state: it starts at the photo that
 * was chosen before, and the active detail follows from it.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { type BarGraphData, BarGraphComponent } from '@/components/dashboard/bar-graph/bar-graph.component';
import { ReportBarComponent } from '@/components/dashboard/report-bar/report-bar.component';
import { NotApplicableAnswerComponent } from '@/components/manuals/not-applicable-answer/not-applicable-answer.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { PullUpComponent } from '@/components/pull-up/pull-up.component';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import type { DashReasonDetail, DashReasonStatus } from '@/interfaces/dashboard/dash-reason';
import type { DashReasonItem } from '@/interfaces/dashboard/dash-reason-item';
import type { ReportStore } from '@/interfaces/dashboard/report-store';
import { detailOfPhoto } from '@/util/dashboard/reasons';
import { StoreReport } from '@/util/dashboard/store-report';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { PlatformService } from '@/util/platform/platform.service';
import { EvaluationDetails } from './evaluation-details/evaluation-details';

/** The evaluations that carry one reason, photo by photo. */
@Component({
  selector: 'page-rework-reason',
  imports: [
    BarGraphComponent,
    EvaluationDetails,
    IonContent,
    NotApplicableAnswerComponent,
    PhotoTileComponent,
    PullUpComponent,
    ReportBarComponent,
    SlideDirective,
    SlidesComponent,
    TranslatePipe,
  ],
  templateUrl: './rework-reason.page.html',
  styleUrl: './rework-reason.page.scss',
})
export class ReworkReasonPage {
  readonly userStore = input<ReportStore | null>();
  readonly reason = input.required<DashReasonItem>();
  readonly type = input.required<DashReasonStatus>();
  /** The place of the photo to begin with, among the reason's photos. */
  readonly index = input(0);

  private readonly translate = inject(TranslateService);
  private readonly viewer = inject(PhotoswipeService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly report = new StoreReport({
    store: this.userStore,
    // Read only when the visit is recorded, which is why pageTitle may be declared further down.
    screen: () => `Acessou os ${this.translate.instant(this.pageTitle())} do Dash da Loja`,
  });
  /**
   * The index input counts photos while this one counts details, so detailOfPhoto has to translate
   * between them. It can be set while the user moves on, and starts over when the reason or the
   * index changes.
   */
  protected readonly activeIndex = linkedSignal(() => detailOfPhoto(this.reason().details, this.index()));
  /**
   * Undefined when the reason has no details, so the view has to allow for there being none.
   */
  protected readonly active = computed(() => this.reason().details.at(this.activeIndex()));
  protected readonly activeMaximized = signal(false);
  /**
   * Gives the key of a text and not the text itself. Reasons sent back and those approved with
   * reservation share one title, and only 'notApply' has its own.
   */
  protected readonly pageTitle = computed(() =>
    this.type() === 'notApply' ? 'common.not_applicable_head' : 'dashboard.reasons_for_rework',
  );
  /**
   * The reason's share as a single bar, with the same bar component that the quality page uses for
   * its categories.
   */
  protected readonly evolution = computed<BarGraphData>(() => {
    const { title, percentage } = this.reason();
    return { title, percentage, progress: true, colorDefault: true, activateAnimations: true };
  });

  constructor() {
    usePhoneFrame({ statusBar: 'dark' });
  }

  protected openImage({ media }: DashReasonDetail): void {
    // An evaluation may have no image, and a click on it then does nothing. The viewer takes a
    // list, so the one photo goes in alone and cannot be swiped on to the next evaluation.
    if (media.image) void this.viewer.openImage([{ src: media.image }]);
  }
}
