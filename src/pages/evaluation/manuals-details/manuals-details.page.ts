/*
 * Leads through one store's work on a manual: it begins the execution, reads the spaces, opens one
 * and loads its tasks. ngOnInit has to come before the first entry, because getSpaces works on the
 * execution begun there. After the first space that loads, the page warns about the send limit and
 * opens the comments named in its inputs; later changes of space skip both. The page provides its
 * own StoreExecution, and the helpers created in its fields inject that same instance. The back
 * button goes through goBack, which may ask before it closes the page.
 */
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { LoadingComponent } from '@/components/loading/loading.component';
import { AnswerButtonComponent } from '@/components/manuals/answer-button/answer-button.component';
import { AnswerCardComponent } from '@/components/manuals/answer-card/answer-card.component';
import { ManualTaskComponent } from '@/components/manuals/manual-task/manual-task.component';
import { SendBarComponent } from '@/components/manuals/send-bar/send-bar.component';
import { SpaceSelectorComponent } from '@/components/manuals/space-selector/space-selector.component';
import { TaskStripComponent } from '@/components/manuals/task-strip/task-strip.component';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualStoreStatusCode } from '@/interfaces/manuals/status-codes';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { SessionService } from '@/providers/session/session.service';
import { AlertService } from '@/util/alert/alert.service';
import { Action } from '@/util/failure/action';
import { Lifetime } from '@/util/lifetime/lifetime';
import { EvaluationUndo } from '@/util/manuals/execution/evaluation-undo';
import { FiveStarBanner } from '@/util/manuals/execution/five-star-banner';
import { ManualSending } from '@/util/manuals/execution/manual-sending';
import { StoreExecution } from '@/util/manuals/execution/store-execution';
import type { StoreTask } from '@/util/manuals/execution/store-task';
import { TaskAnswers } from '@/util/manuals/execution/task-answers';
import { TaskComments } from '@/util/manuals/execution/task-comments';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { type Question, QuestionService } from '@/util/notice/question.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { EvaluationRowComponent } from './evaluation-row/evaluation-row.component';
import { EvidenceEvaluation } from './evidence-evaluation';
import { EvidenceStars } from './evidence-stars';
import { ReviewSending } from './review-sending';
import { sendLimitWarning } from './send-limit-warning';

/** Where head office judges one store's work on a manual, task by task. Whoever may answer tasks can do that here too. */
@Component({
  selector: 'page-manuals-details',
  imports: [
    AnswerButtonComponent,
    AnswerCardComponent,
    EvaluationRowComponent,
    IonContent,
    LoadingComponent,
    ManualTaskComponent,
    NormalizeNamePipe,
    SendBarComponent,
    SlideDirective,
    SlidesComponent,
    SpaceSelectorComponent,
    TaskStripComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  providers: [StoreExecution],
  templateUrl: './manuals-details.page.html',
  styleUrls: ['./star-bar.scss', './manuals-details.page.scss'],
})
export class ManualsDetailsPage implements OnInit {
  readonly manual = input.required<Manual>();
  /** The store, and its name for the title. Without one it is the manual's own `storeId`. */
  readonly manualStoreId = input<number | null>();
  readonly manualStoreName = input<string | null>();
  /** Goes to the server as the filter of the spaces. */
  readonly statusSpacesStores = input<string | readonly string[] | null>();
  /** The space to open; the first when the store has none of this id. */
  readonly spaceId = input<number | null>();
  /** The task, and the answer, whose comments open once the tasks are there. */
  readonly resourceId = input<number | null>();
  readonly evidenceId = input<number | null>();
  /** Lists of stores hand it on; here the server's list of spaces tells it. */
  readonly dynamicSpaceNotSelected = input<unknown>();

  private readonly alerts = inject(AlertService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly question = inject(QuestionService);
  private readonly session = inject(SessionService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly execution = inject(StoreExecution);

  private readonly lifetime = new Lifetime();
  private readonly leaving = new Action();
  private readonly fiveStarBanner = new FiveStarBanner();
  /**
   * This helper and those below are created in field initialisers because they call inject, which
   * works only while the page is being constructed; in ngOnInit it would throw.
   */
  protected readonly evaluation = new EvidenceEvaluation();
  protected readonly stars = new EvidenceStars();
  protected readonly undo = new EvaluationUndo();
  protected readonly review = new ReviewSending();
  protected readonly comments = new TaskComments();
  protected readonly answers = new TaskAnswers({
    closesListForReason: true,
    pauseAfter: { photo: 2000, notApply: 1000 },
  });
  protected readonly sending = new ManualSending({ endsAt: 'root' });

  /** Some space was not approved when the spaces were read. */
  private unapproved = false;
  /**
   * Set once the tasks of a first space are there, and never taken back.
   */
  private hasBegun = false;

  /**
   * A name counts only together with a store id; without one the title gets no store.
   */
  protected readonly storeName = computed(() => (this.manualStoreId() ? this.manualStoreName() : null));
  protected readonly seesStars = computed(
    () => this.session.hasPermission('five-stars') || this.session.hasPermission('view-five-stars'),
  );
  protected readonly canSend = computed(
    () => this.session.hasPermission('execute_manual') && this.execution.statusCode() === 'PE',
  );

  constructor() {
    // No leave guard: after a sending or a failure the page goes without a question.
    onBackButton(() => void this.goBack());
  }

  /**
   * The inputs are read here because a required input throws when it is read in the constructor.
   */
  ngOnInit(): void {
    // With || an id of 0 falls back too: a manualStoreId of 0 and a manual with storeId 12 begin
    // store 12. If neither gives an id, the exclamation mark only quiets the type check.
    this.execution.begin(this.manual(), this.manualStoreId() || this.manual().storeId!);
    this.execution.end.openBlockModal(this.manual(), {
      title: 'common.blocked_rating',
      text: 'common.end_term',
    });
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o manual');
    // What failed to load behind another page is read again.
    if (this.execution.hasResources()) void this.recheckSendLimit();
    else void this.getSpaces();
    // Read on each entry, so the evaluation works with the current reasons after a return as well.
    this.evaluation.getReasons();
  }

  /** A task that was added to a running manual has waited only since then. */
  protected pendingSince({ resource: { createdAt } }: StoreTask): string {
    const { dtStart } = this.manual();
    // The times are compared as strings, which gives the later one only while both have the same
    // sortable format.
    return createdAt > dtStart ? createdAt : dtStart;
  }

  protected async spaceChanged(id: number): Promise<void> {
    this.execution.spaceSelectedId.set(id);
    // If the tasks do not come, hasBegun stays false, and the next space that loads still brings
    // the warning and the comments.
    if (!(await this.execution.getResources(id))) return;
    this.offerFiveStarGallery();
    if (this.hasBegun) return;
    // Set before the comments are awaited, so a change of space in the meantime does not open them
    // a second time.
    this.hasBegun = true;
    this.notifySendLimit(this.execution.statusCode());
    await this.comments.openNamed({ resourceId: this.resourceId(), evidenceId: this.evidenceId() });
  }

  protected async goBack(): Promise<void> {
    await this.leaving.run(async () => {
      // Decided by the status known so far. Without a question the page closes at once and spares
      // the request below.
      const question = this.leaveQuestion();
      if (question) {
        await this.notice.whileLoading(() => this.execution.getManualStatus());
        // The page may have gone while the status was read, and then there is nobody left to ask.
        if (this.lifetime.hasEnded) return;
        if (!(await this.question.confirm({ ...question, cancel: 'common.return', confirm: 'common.exit' })))
          return;
      }
      await this.page.close();
    });
  }

  /** Whose turn it is, is reminded that nothing has been sent. */
  private leaveQuestion(): Question | undefined {
    const { session, execution } = this;
    const status = execution.statusCode();
    // This comes first, so a blocked evaluation lets everyone leave without a question, whatever
    // the status and permissions.
    if (execution.blockAvaliation()) return undefined;
    // Whoever may execute the manual is asked only in these two statuses. In any other status, or
    // without the permission, the next question is still possible, if evaluating is offered.
    if (session.hasPermission('execute_manual') && (status === 'EM' || status === 'AT')) {
      return { title: 'common.logout_notice_title', message: 'store.go_back_confirmation' };
    }
    return this.evaluation.isOffered() ? { title: 'common.go_back_confirmation' } : undefined;
  }

  private async getSpaces(): Promise<void> {
    const { execution } = this;
    const answer = await execution.getSpaces(this.statusSpacesStores() ?? null);
    if (!answer) return;
    // An answer without spaces has two meanings. If it names dynamic spaces, the store has yet to
    // choose and the user is told so; if it names none either, it is treated as an error.
    if (!answer.data.length) {
      return answer.dynamicSpaces.length ? this.leaveUntilStoreChooses() : execution.leaveWithError();
    }
    // One space with another status is enough: AP, AP, PE gives true. It must be set before
    // spaceChanged, which reads it through offerFiveStarGallery.
    this.unapproved = answer.data.some(({ status }) => status.code !== 'AP');
    const spaces = execution.spaces();
    // With spaces 3 and 5, a spaceId of 5 opens 5, while 9 or none opens 3.
    await this.spaceChanged((spaces.find(({ id }) => id === this.spaceId()) ?? spaces[0]).id);
  }

  private leaveUntilStoreChooses(): Promise<void> {
    // Not awaited, so leaving begins at once and does not wait for the user to answer the alert.
    void this.alerts.notify({
      type: TypeNotificationEnum.WARNING,
      title: 'common.store_hasnt_choice',
      message: 'common.manual_with_dynamic_space',
      button: 'common.close_uppercase',
      stays: true,
    });
    return this.goBack();
  }

  /** On a return only the warning needs the status, so a failure is not told. */
  private async recheckSendLimit(): Promise<void> {
    // A manual without a send limit can bring no warning, so the request for the status is spared.
    if (ManualUtils.sendLimitOf(this.manual()) === null) return;
    // A failure becomes undefined, for which notifySendLimit shows nothing.
    this.notifySendLimit(await this.execution.readStatus().catch(() => undefined));
  }

  private notifySendLimit(status?: ManualStoreStatusCode): void {
    const warning = status && sendLimitWarning(this.manual(), status);
    // The status may arrive after the page has gone; the warning would then appear over another
    // page.
    if (warning && !this.lifetime.hasEnded) this.notice.feedbackByKey('common.warning', warning);
  }

  private offerFiveStarGallery(): void {
    const image = this.execution.fiveStarImage();
    // The spaces as they were read and the present status must both agree. If all were AP and the
    // status is not PA, the work counts as done; one space with another code rules the gallery out
    // until the spaces are read again.
    const isDone = !this.unapproved && this.execution.statusCode() !== 'PA';
    if (!image || !isDone || !this.session.hasPermission('five-stars')) return;
    // The gallery opens only through this callback, so showing the banner does not itself leave
    // the page.
    this.fiveStarBanner.openFiveStarAlert(image, () =>
      this.navigation.push('ManualsDetailsActivePage', { manual: this.manual(), sectionFilter: 'gallery' }),
    );
  }
}
