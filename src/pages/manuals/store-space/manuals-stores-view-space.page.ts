/*
 * Reads the spaces of a manual and the tasks of one of them, and decides what the store may do
 * there. `ngOnInit` puts the space to open into the shared `StoreExecution`, and
 * `ionViewWillEnter` then reads the spaces, or for a preview just the tasks of that alternative.
 * Whichever way tasks are read for display, they pass through `showTasks`, which tells whether
 * they are on screen; comments and the five-star banner wait for that. A changed alternative is
 * sent first, and the execution then swaps the space.
 */
import { Component, computed, inject, input, type OnInit, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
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
import type { ManualStoreSpace, SpaceOption } from '@/interfaces/manuals/manual-store-space';
import { ALL_SPACE_STATUSES, type SpaceStatusCode } from '@/interfaces/manuals/status-codes';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { SessionService } from '@/providers/session/session.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { AlternativeChoice } from '@/util/manuals/execution/alternative-choice';
import { EvaluationUndo } from '@/util/manuals/execution/evaluation-undo';
import { FiveStarBanner } from '@/util/manuals/execution/five-star-banner';
import { ManualSending } from '@/util/manuals/execution/manual-sending';
import { StoreExecution } from '@/util/manuals/execution/store-execution';
import type { StoreTask } from '@/util/manuals/execution/store-task';
import { TaskAnswers } from '@/util/manuals/execution/task-answers';
import { TaskComments } from '@/util/manuals/execution/task-comments';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

/** Where a store carries a manual out: one space at a time, and in it one task at a time. */
@Component({
  selector: 'page-manuals-stores-view-spaces',
  imports: [
    AnswerButtonComponent,
    AnswerCardComponent,
    IonContent,
    IonIcon,
    ManualTaskComponent,
    SendBarComponent,
    SlideDirective,
    SlidesComponent,
    SpaceSelectorComponent,
    TaskStripComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  providers: [StoreExecution],
  templateUrl: './manuals-stores-view-space.page.html',
  styleUrl: './manuals-stores-view-space.page.scss',
})
export class ManualsStoresViewSpacePage implements OnInit {
  /** As the store has it, with `storeId`. */
  readonly manual = input.required<Manual>();
  /** The space to open, or the dynamic execution whose chosen alternative that is. */
  readonly space = input<ManualStoreSpace | null>();
  /** The space to open where there is no `space`; the first when the list has none of this id. */
  readonly spaceId = input<number | null>();
  /** Narrows the spaces that are offered. */
  readonly status = input<readonly SpaceStatusCode[] | null>();
  /** An alternative of `space`, whose tasks are then only shown. */
  readonly dynamicExecutionPreview = input<SpaceOption | null>();
  /** The task, and the answer, whose comments open once the tasks are there. */
  readonly resourceId = input<number | null>();
  readonly evidenceId = input<number | null>();
  /** Openers may pass these two as they do to the evaluator's page; here `manual` and `status` say it. */
  readonly manualStoreId = input<number | null>();
  readonly statusSpacesStores = input<string | null>();

  private readonly evidences = inject(EvidencesService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly execution = inject(StoreExecution);
  protected readonly page = inject(PageRef);
  protected readonly session = inject(SessionService);

  private readonly lifetime = new Lifetime();
  private readonly fiveStarBanner = new FiveStarBanner();
  private readonly alternative = new AlternativeChoice();
  private readonly undo = new EvaluationUndo();
  protected readonly answers = new TaskAnswers({ obeysCameraOnly: true });
  protected readonly comments = new TaskComments();
  protected readonly sending = new ManualSending({ endsAt: 'home' });

  /**
   * Filled by `getSpaces` and kept up to date by `editDynamicExecution`. A preview reads no list,
   * so there it stays empty.
   */
  private readonly dynamicSpaces = signal<readonly ManualStoreSpace[]>([]);
  /**
   * The first listed space or dynamic execution with a status other than `AP`. It holds back the
   * five-star banner.
   */
  private unapproved?: ManualStoreSpace;
  /**
   * The company is read when the load runs, so a user with a company must be signed in by then. A
   * failure is passed over in silence, and `haveNotApply` is false as long as no count has
   * arrived.
   */
  private readonly notApplyReasons = new LatestLoad(
    () => this.evidences.countReasonsNotApplyByCompany(this.session.user()!.company!.id),
    { onFailure: () => undefined },
  );

  /**
   * Without a `space` the preview parameter has no effect.
   */
  protected readonly preview = computed(() => this.space() && this.dynamicExecutionPreview());
  protected readonly haveNotApply = computed(() => Boolean(this.notApplyReasons.value()?.count));
  /** The dynamic execution of which the space on display is an alternative. */
  private readonly dynamicSpace = computed(() =>
    this.dynamicSpaces().find(({ spacesOptions }) =>
      spacesOptions?.some(
        ({ manualStoreSpaceId }) => manualStoreSpaceId === this.execution.spaceSelectedId(),
      ),
    ),
  );
  /**
   * True only where there is something to choose between: `countSpaces` 3 gives true, 1 gives
   * false, and a missing count is taken as 0. The count of the dynamic execution itself goes
   * before that of the space on display.
   */
  protected readonly dynamicExecution = computed(() => {
    const space = this.execution.spaceSelected() ?? this.space();
    return Boolean(space?.dynamicExecution) && ((this.dynamicSpace() ?? space)?.countSpaces ?? 0) > 1;
  });
  /**
   * Until the execution knows the space, the name comes from the opener: for a dynamic execution
   * that of its chosen alternative, otherwise the space's own.
   */
  protected readonly spaceSelectedName = computed(() => {
    const opened = this.space();
    const openedName = opened?.dynamicExecution ? opened.spaceSelectedName : opened?.spaceName;
    return this.execution.spaceSelected()?.spaceName ?? openedName;
  });
  private readonly isReadOnly = computed(() => Boolean(this.preview()) || this.execution.blockAvaliation());
  /**
   * A manual that is still to start can be looked at, but takes no work.
   */
  protected readonly takesWork = computed(() => !this.isReadOnly() && !this.manual().isFuture);
  protected readonly canSend = computed(
    () =>
      this.takesWork() &&
      this.session.hasPermission('execute_manual') &&
      this.execution.statusCode() === 'PE',
  );

  ngOnInit(): void {
    const space = this.space();
    // Begins the execution before a space is selected in it. The manual must carry a `storeId`.
    this.execution.begin(this.manual(), this.manual().storeId!);
    // `space` wins over `spaceId`, even if it is a dynamic execution without a choice and
    // therefore gives null.
    this.execution.spaceSelectedId.set(space ? executedId(space) : (this.spaceId() ?? null));
  }

  /** Reads on the first visit, and again where that failed behind another page. A preview reads on every visit. */
  ionViewWillEnter(): void {
    const preview = this.preview();
    // The return also skips the count of reasons and the tracking, so coming back to tasks that
    // are already there is not tracked as another visit.
    if (!preview && this.execution.hasResources()) return;
    void (preview ? this.getResources(preview.manualStoreSpaceId) : this.getSpaces());
    void this.notApplyReasons.reload();
    this.tracking.screen('Acessou o espaço do manual');
  }

  protected spaceChanged(id: number): Promise<boolean> {
    this.execution.spaceSelectedId.set(id);
    const space = this.execution.spaceSelected();
    // The selected id and the id that is read can differ: for a dynamic execution the tasks are
    // those of its chosen alternative. Where there is no choice, or the execution does not know
    // the space, the given id is used.
    return this.getResources((space && executedId(space)) ?? id);
  }

  protected hasMenu(task: StoreTask): boolean {
    // A task gets a menu if it has something to offer: a change of its answers, or the undoing of
    // its evaluation.
    return !this.isReadOnly() && (this.answers.canChange(task) || this.undo.isOffered(task));
  }

  protected openMenu(task: StoreTask): void {
    // An evaluated task leads to the undoing, any other to the options for an answer.
    void (task.isEvaluated() ? this.undo.confirm(task) : this.answers.presentOptions(task));
  }

  protected async editDynamicExecution(): Promise<void> {
    // This object is kept through the dialog and the sending, and serves below to find the entry
    // again.
    const space = this.dynamicSpace();
    if (!space) return;
    const choice = await this.navigation.openDialog('DynamicExecutionModal', {
      manual: this.manual(),
      space,
      hasEvidences: this.execution.resources().some((task) => task.newest()),
    });
    // A closed dialog and the alternative that is already chosen both end here, without a request.
    if (!choice || choice.spaceSelected === space.spaceSelected) return;
    const { spaceSelected } = choice;
    await this.alternative.send(this.execution, space, spaceSelected, async (active) => {
      if (this.lifetime.hasEnded) return;
      // Compares by identity: had the list been read anew meanwhile, no entry would match and the
      // newer list would stay. The choice is noted before the tasks are swapped, so the next
      // dialog starts from it.
      this.dynamicSpaces.update((all) =>
        all.map((dynamic) => (dynamic === space ? { ...space, spaceSelected } : dynamic)),
      );
      if (await this.execution.replaceSpace(active)) this.openFiveStarAlert();
    });
  }

  private async getSpaces(): Promise<void> {
    const { execution } = this;
    // The opener's space is shown even where the list lacks it, so its tasks do not wait for that.
    const opened = this.space() && execution.spaceSelectedId();
    // Starts before the list is asked for, so both requests run side by side. A dynamic execution
    // without a choice has no id here and must wait for the list.
    const tasksRead = opened ? execution.getResources(opened) : undefined;
    const answer = await execution.getSpaces(this.status() ?? ALL_SPACE_STATUSES);
    if (!answer) return;
    // Dynamic executions alone do not keep the page open. Past this line `data` has an entry, on
    // which the fallback to the first space relies.
    if (!answer.data.length) return execution.leaveWithError();
    this.dynamicSpaces.set(answer.dynamicSpaces);
    // Must be set before `showTasks` is called below, because the banner is decided there.
    this.unapproved = [...answer.data, ...answer.dynamicSpaces].find(({ status }) => status.code !== 'AP');
    // Tasks already under way are just awaited. Otherwise the selected space opens, or the first
    // one: if `spaceId` is 9 and the execution knows no such space, `spaces()[0]` takes its place.
    const areShown = tasksRead
      ? this.showTasks(tasksRead)
      : this.spaceChanged((execution.spaceSelected() ?? execution.spaces()[0]).id);
    // A comment belongs to a task or an answer, so nothing can be opened by name before the tasks
    // are shown.
    if (await areShown)
      await this.comments.openNamed({ resourceId: this.resourceId(), evidenceId: this.evidenceId() });
  }

  private getResources(manualStoreSpaceId: number): Promise<boolean> {
    return this.showTasks(this.execution.getResources(manualStoreSpaceId));
  }

  /**
   * Takes a promise and not an id, so that `getSpaces` can hand over a reading that it started
   * earlier.
   */
  private async showTasks(tasksRead: Promise<boolean>): Promise<boolean> {
    // The tasks must have been read and the execution still be on display. If either fails,
    // neither the banner nor the comments open over another page.
    const areShown = (await this.notice.whileLoading(() => tasksRead)) && this.execution.isShown();
    if (areShown) this.openFiveStarAlert();
    return areShown;
  }

  /** Only for a photo with five stars in a manual of which everything is approved. */
  private openFiveStarAlert(): void {
    const image = this.execution.fiveStarImage();
    // With spaces in `AP`, `AP` and `RP` the third is the unapproved one, and no banner appears.
    const isDone = !this.unapproved && this.execution.statusCode() !== 'PE';
    if (!image || !isDone || !this.session.hasPermission('view-five-stars')) return;
    this.fiveStarBanner.openFiveStarAlert(image, () =>
      this.navigation.push('ManualsStoresViewDetailPage', {
        manual: this.manual(),
        sectionFilter: 'gallery',
      }),
    );
  }
}

/** The space whose tasks the store does: of a dynamic execution the chosen alternative, where there is one. */
function executedId({ id, dynamicExecution, spaceSelected }: ManualStoreSpace): number | null {
  // A plain space with id 7 gives 7. A dynamic execution with id 7 gives 12 if alternative 12 is
  // chosen, and null if none is.
  return dynamicExecution ? (spaceSelected ?? null) : id;
}
