import { NgTemplateOutlet, TitleCasePipe } from '@angular/common';
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { SectionStepsComponent } from '@/components/forms/section-steps/section-steps.component';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { recordOf } from '@/http-service/record-of';
import { isRefusal } from '@/http-service/server-error';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import type { FormAnswerSheet } from '@/interfaces/forms/form-answer-sheet';
import { DateFormatPipe } from '@/pipes/date-format.pipe';
import { FormsStoreService } from '@/providers/forms/forms-store.service';
import { Action } from '@/util/failure/action';
import { SingleWrite } from '@/util/failure/single-write';
import { tellAndLeave } from '@/util/failure/tell-and-leave';
import { StoredFileService } from '@/util/file/stored-file.service';
import { FailureService } from '@/util/failure/failure.service';
import { tellFormFailure } from '@/util/forms/tell-form-failure';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { Lifetime } from '@/util/lifetime/lifetime';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { watchShown } from '@/util/lifetime/while-shown';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { beforeLeaving, onReturn, PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { CategoryTabsComponent } from './category-tabs.component';
import { QuestionPhotos } from './evidence/question-photos';
import { QuestionListComponent } from './question/question-list.component';
import { AnswerSheet, startOf } from './sheet/answer-sheet';
import { SheetDraftsService } from './sheet/sheet-draft';

/** One store's sheet of one form: filled in, saved and sent by the store or by head office for it, or only read. */
@Component({
  selector: 'page-form-store-details',
  imports: [
    CategoryTabsComponent,
    DateFormatPipe,
    IonContent,
    NgTemplateOutlet,
    PMIcon,
    ProgressBarComponent,
    QuestionListComponent,
    SectionStepsComponent,
    TitleBarComponent,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './form-store-details.page.html',
  styleUrl: './form-store-details.page.scss',
})
export class FormStoreDetailsPage implements OnInit, ViewWillEnter {
  readonly form = input.required<Pick<ChecklistForm, 'id' | 'name'>>();
  /** The store for which head office opens the sheet. */
  readonly storeId = input<number>();
  /** An entry of the store's history. It is only read: a save would go into the running round. */
  readonly history = input<number>();

  private readonly forms = inject(FormsStoreService);
  private readonly drafts = inject(SheetDraftsService);
  private readonly failure = inject(FailureService);
  private readonly files = inject(StoredFileService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly questions = inject(QuestionService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly platform = inject(PlatformService);

  private readonly isShown = watchShown();
  private readonly draft = computed(() => this.drafts.of(this.form().id, this.storeId()));
  private readonly leave = tellAndLeave((error) => tellFormFailure(this.notice, error));
  private readonly opening = new LatestLoad(() => this.openForm(), {
    onFailure: (error) => this.failToOpen(error),
  });
  private readonly working = new Action({ coversScreen: true, onFailure: (error) => this.tell(error) });
  private readonly finishing = new SingleWrite();

  protected readonly sheet = this.opening.value;
  protected readonly startOf = startOf;

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
    onBackButton(() => this.goBack());
    beforeLeaving(() => this.mayLeave());
    // Another round may have begun, into which yesterday's answers would go.
    onReturn(() => this.notice.whileLoading(() => this.opening.reload()));
    new Lifetime().onHidden(() => this.storeEntries().catch(console.debug));
  }

  ngOnInit(): void {
    this.tracking.screen('Acessou o checklist');
  }

  ionViewWillEnter(): void {
    void this.notice.whileLoading(() => this.opening.restart());
  }

  protected goBack(): void {
    void this.page.close();
  }

  protected async save(sheet: AnswerSheet): Promise<void> {
    if (await this.working.run(() => this.store(sheet))) {
      this.notice.showFeedback('Sucesso!', 'Respostas salvas com sucesso', 'success');
    }
  }

  protected async confirmFinish(sheet: AnswerSheet): Promise<void> {
    sheet.leaveTextField();
    if (sheet.pendingRequiredQuestions() > 0) return;
    const title = 'Deseja mesmo terminar de responder este checklist?';
    if (await this.questions.confirm({ title, cancel: 'Cancelar', confirm: 'Finalizar' }))
      await this.finish(sheet);
  }

  protected async downloadAwswers(): Promise<void> {
    await this.working.run(async () => {
      const { path, fileName } = await this.forms.downloadAwswers(
        this.form().id,
        this.storeId(),
        this.history(),
      );
      const hasArrived = await this.files.open(path, fileName);
      // In a browser the file service has shown this very notice.
      if (!hasArrived && this.platform.isApp) this.notice.showError();
    });
  }

  private async read(): Promise<FormAnswerSheet> {
    return recordOf(await this.forms.open(this.form().id, this.storeId(), this.history()));
  }

  private async openForm(): Promise<AnswerSheet> {
    const { id } = this.form();
    const sheet = this.history() ? new AnswerSheet(await this.read()) : await this.withDraft();
    for (const question of sheet.questions) {
      // A photo may be on its way.
      if (!question.record.send_evidences || question.photos) continue;
      question.photos = new QuestionPhotos(
        this.forms,
        { formId: id, storeId: this.storeId() },
        question.record,
      );
      void question.photos.load();
    }
    return sheet;
  }

  private failToOpen(error: unknown): void {
    // On a new day the phone may have no line yet, or the server no answer: the sheet stays until the next return.
    if (this.sheet() && !isRefusal(error)) return;
    void this.failure.report(error, () => {
      // Nobody is asked before a sheet is left that takes no answers.
      this.opening.clear();
      this.leave(error);
    });
  }

  /** What was entered outlasts the end of the session: the next one of the same user goes on with the draft. */
  private tell(error: unknown): void {
    void this.failure.report(error, () => tellFormFailure(this.notice, error));
  }

  private async withDraft(): Promise<AnswerSheet> {
    const draft = this.draft();
    const [record, unsaved] = await draft.reopen(() => this.read());
    const held = this.sheet();
    if (held?.continuesIn(record)) {
      // Whoever comes back to it is still where they were.
      held.receive(record.answers, unsaved);
      return held;
    }
    return new AnswerSheet(record, { unsaved, onEntry: (id, entry) => draft.note(id, entry) });
  }

  /** Nobody has asked for it, nor waits: what it fails to store stays in the draft. */
  private async storeEntries(): Promise<void> {
    const sheet = this.sheet();
    if (sheet?.editable && this.draft().hasEntries) await this.store(sheet, { isSilent: true });
  }

  /** A save replaces all answers, and another device may have stored some since this one has read the sheet. */
  private store(sheet: AnswerSheet, { isSilent = false } = {}): Promise<void> {
    sheet.leaveTextField();
    return this.draft().save(async (unsaved) => {
      const stored = await this.read();
      // A phone that had no line in the morning still shows the sheet of yesterday's round.
      if (isSilent && !this.draft().isOfRound(stored)) throw new Error('Another round has begun');
      // The server refuses a sheet that another device has sent, and the page shows what was sent.
      if (stored.answeredAt !== null) void this.opening.renew();
      sheet.receive(stored.answers, unsaved);
      const answers = sheet.answersToSend();
      await this.forms.saveAnswers(this.form().id, answers, this.storeId());
      sheet.receive(answers, unsaved);
    });
  }

  private async finish(sheet: AnswerSheet): Promise<void> {
    const isSent = await this.working.run(async () => {
      await this.store(sheet);
      await this.finishing.send(
        () => this.forms.finish(this.form().id, this.storeId()),
        async () => (await this.read()).answeredAt !== null,
      );
    });
    if (!isSent) return;
    // A sheet that is sent is not saved again on the way out.
    this.opening.clear();
    // A notification may have been opened meanwhile, and stays.
    if (this.isShown()) await this.navigation.setRoot(this.storeId() ? 'HomePage' : 'HomeStorePage');
    else await this.page.close();
    this.notice.showFeedback('Sucesso', 'Checklist enviado com sucesso', 'success');
  }

  private mayLeave(): boolean | Promise<boolean> {
    const sheet = this.sheet();
    if (!sheet?.editable) return true;
    sheet.leaveTextField();
    this.storeEntries().catch((error) => this.tell(error));
    const pending = sheet.pendingRequiredQuestions();
    const isCovered = this.navigation.activePage() !== 'FormStoreDetailsPage';
    return pending <= 0 || isCovered || this.goToConfirmation(pending);
  }

  private goToConfirmation(pendingQuestions: number): Promise<boolean> {
    return new Promise((resolve) => {
      void this.notice.showFormLeaveConfirmation(pendingQuestions, (leaves) => resolve(leaves === true));
    });
  }
}
