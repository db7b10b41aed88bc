/*
 * Keeps one manual under construction and carries it to the server. The parts share one
 * EditedManual, which holds the id, the status code and the edit flags, and most of them add their
 * share to a single draft. A save runs from store() through the turns to sendDraft(), which first
 * reads a stored manual back, then sends the draft, then lets the parts that write for themselves
 * catch up. Publishing builds on the same path: it stores, waits for uploads and tasks, and only
 * then sends the publication. begin() has to run first, because it decides between a new and a
 * stored manual.
 */
import { computed, inject, Injectable } from '@angular/core';
import { recordOf } from '@/http-service/record-of';
import type { Manual } from '@/interfaces/manuals/manual';
import type { ManualDraft } from '@/interfaces/manuals/manual-draft';
import { ManualsCreateService } from '@/providers/manuals/manuals-create.service';
import { AlertService } from '@/util/alert/alert.service';
import { FailureService } from '@/util/failure/failure.service';
import { SingleWrite } from '@/util/failure/single-write';
import { tellAndLeave } from '@/util/failure/tell-and-leave';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { CoverChoice } from '@/util/photos/cover-choice';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { Turns } from '@/util/wait/turns';
import { DynamicExecutions } from './contents/dynamic-executions';
import { ManualSpaces } from './contents/manual-spaces';
import { NewSpace } from './contents/new-space';
import { SpaceTasks } from './contents/space-tasks';
import { Attachments } from './description/attachments/attachments';
import { GeneralData } from './description/general-data';
import { Period } from './description/period/period';
import { Recurrence } from './description/recurrence/recurrence';
import { SegmentTags } from './description/settings/segment-tags';
import { Settings } from './description/settings/settings';
import { EditedManual } from './edited-manual';
import { ManualRecipients } from './manual-recipients';

/** How long the page stays covered after a stored manual has arrived, while the rest of it is read (milliseconds). */
const SETTLING = 5000;

/** The manual that is being written, theme by theme, and what concerns it as a whole: loading, saving, publishing. */
@Injectable()
export class ManualWizard {
  private readonly alerts = inject(AlertService);
  private readonly failure = inject(FailureService);
  private readonly manuals = inject(ManualsCreateService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly tracking = inject(UsageTrackingService);
  /**
   * Asked after each long wait that would otherwise navigate, fill parts or report an error for a
   * page that has been left.
   */
  private readonly lifetime = new Lifetime();
  private readonly publication = new SingleWrite();
  private readonly giveUp = tellAndLeave();

  /**
   * Stands before the parts because field initialisers run from top to bottom and each part
   * receives this same object. For the same reason recurrence has to stay above period.
   */
  readonly manual = new EditedManual();

  // These travel in the draft.
  readonly general = new GeneralData(this.manual);
  readonly recurrence = new Recurrence(this.manual);
  readonly period = new Period(this.manual, this.recurrence);
  readonly cover = new CoverChoice({ record: this.manual.record });
  readonly settings = new Settings(this.manual);
  readonly recipients = new ManualRecipients(this.manual);

  // These send each change themselves.
  readonly attachments = new Attachments(this.manual);
  readonly segments = new SegmentTags(this.manual);
  /**
   * The spaces are reached through a function, since they are created one line later and take this
   * object themselves. Passing `this.spaces` directly would hand over undefined.
   */
  readonly dynamic = new DynamicExecutions(this.manual, () => this.spaces.spacesManual());
  /**
   * The written type is needed: this field and the one above refer to each other, so TypeScript
   * could not infer both.
   */
  readonly spaces: ManualSpaces = new ManualSpaces(this.manual, this.dynamic);
  readonly newSpace = new NewSpace(this.manual, this.spaces);
  readonly tasks = new SpaceTasks(this.manual, this.spaces);

  /**
   * A name of nothing but blanks counts as missing. store() and publish() both stop on this, which
   * is what lets draft() take the dates for granted.
   */
  readonly hasRequiredData = computed(
    () => !!this.general.manualName().trim() && !!this.period.dates() && !!this.cover.base64CoverDisplay(),
  );

  /** Of the saves only one creates the manual, and the newest is the last to arrive. */
  private readonly turns = new Turns();

  /**
   * An id of undefined or 0 starts a new manual. The recurrence flag is set first, so it already
   * holds while a stored manual is loading. The loading is not awaited, and editMode() deals with
   * its own errors.
   */
  begin(manualId: number | undefined, isEditRecurrence: boolean): void {
    this.manual.isEditRecurrence.set(isEditRecurrence);
    if (manualId) void this.editMode(manualId);
    else this.general.orientation.set('');
  }

  /** `saveButton` is a press that is answered with a message; a change of step saves without one. */
  async save({ saveButton = false } = {}): Promise<void> {
    // Nothing is said here after a failure, because store() has already told the user.
    if (await this.store({ saveButton })) this.tellSaved(saveButton);
  }

  askForRequiredData(): void {
    if (!this.general.manualName().trim()) this.general.manualName.set('');
    this.notice.feedbackByKey('common.warning', 'common.required_fields');
  }

  /** Only what the server has is published, so that must first be all that the page shows. */
  async publish(): Promise<void> {
    if (!this.hasRequiredData()) return this.askForRequiredData();
    if (this.period.startsTooEarly()) {
      return this.notice.feedbackByKey('common.oops', 'common.invalid_start_date', 'error');
    }
    // The last step can be reached past the check of the one before.
    const { choice } = this.recipients;
    // Stores can only be counted once they are loaded. Until then the check is passed over instead
    // of reporting that none is selected.
    if (choice.isLoaded() && !choice.countCheckedStores()) {
      return this.notice.feedbackByKey('common.warning', 'common.select_store_warning');
    }
    const question = { title: 'common.publish_now', confirm: 'common.publish', cancel: 'common.return' };
    // The checks above need no answer from the server, so the user is asked only when they have
    // passed. Declining ends here, before anything has been sent.
    if (!(await this.questions.confirm(question))) return;
    const { attachments, manual, spaces } = this;
    if (!(await attachments.finishUploads())) return;
    // Stores without `saveButton`, so no success message appears in the middle of publishing. A
    // false result ends the publication.
    if (!(await choice.insist(() => this.store()))) return;
    if (!(await spaces.finishUploads())) {
      return this.notice.feedbackByKey('common.oops', 'common.photo_not_sent', 'error');
    }
    // sendDraft() settles the tasks too, but the photo uploads have been waited for since then.
    // The check for spaces without a task comes after this, so that it judges the settled state.
    if (!(await manual.change(() => spaces.settleTasks()))) return;
    if (spaces.hasSpaceWithoutTask()) {
      return this.notice.feedbackByKey('common.oops', 'common.no_photo_error', 'error');
    }
    const publish = () => this.manuals.publish(manual.storedId);
    // The order matters: read() brings the current status code from the server, and only then is
    // isActive() asked.
    const isStored = async () => (await this.read()) && manual.isActive();
    // A colleague may have been faster.
    const isPublished =
      manual.isActive() || (await manual.change(() => this.publication.send(publish, isStored)));
    // The page goes to the home whether or not publishing succeeded. Only the tracking and the
    // success message depend on the result, and they also follow when the user has already left.
    if (!this.lifetime.hasEnded) await this.navigation.setRoot('HomePage');
    if (!isPublished) return;
    this.tracking.action('Publicou manual');
    this.notice.feedbackByKey(
      'common.successfully_publish',
      'common.successfully_published_message',
      'success',
    );
  }

  /**
   * The id is set before read() asks for the manual. Groups and spaces are requested only after
   * the record has arrived, and neither is awaited: the cover stays for the fixed settling time,
   * however long they take.
   */
  private async editMode(manualId: number): Promise<void> {
    this.manual.manualId.set(manualId);
    this.manual.isEditMode.set(true);
    try {
      await this.manual.whileLoading(async () => {
        const stored = await this.read();
        if (this.lifetime.hasEnded) return;
        this.segments.fill(stored);
        void this.recipients.choice.getGroups();
        void this.spaces.load();
        await this.lifetime.wait(SETTLING);
      }, 'common.wait_loading_info');
    } catch (error) {
      // Nothing that is entered over the defaults could be saved.
      if (!this.lifetime.hasEnded) this.giveUp(error);
    }
  }

  /** Takes over what colleagues have saved. */
  private async read(): Promise<Manual> {
    const { attachments, isAddingAttachs } = this.attachments;
    // Both are noted before the request so they can be compared after it. An unchanged signal
    // returns the same array, so a different reference means that the list was altered while the
    // answer was on its way.
    const [held, isUploading] = [attachments(), isAddingAttachs()];
    const stored = recordOf(await this.manuals.getManual(this.manual.storedId));
    const { dynamic, general, period, recurrence, settings } = this;
    for (const part of [general, period, recurrence, settings, dynamic]) part.fill(stored);
    this.cover.fill(stored.manualCover.at(0)?.url);
    // A file that has come or gone meanwhile could be missing, come back, or stand there twice.
    if (!isUploading && held === attachments()) this.attachments.fill(stored);
    this.manual.manualStatusCode.set(stored.status.code);
    return stored;
  }

  /** True when the server has what the page shows; otherwise the user is told. */
  private async store({ saveButton = false } = {}): Promise<boolean> {
    if (!this.hasRequiredData()) {
      this.askForRequiredData();
      return false;
    }
    // Decides whether the page is covered during the save. A change of step in a manual without a
    // status code saves in the background, unless a series is being edited.
    const { isEditRecurrence, isActive, manualStatusCode } = this.manual;
    // The draft is put together when its turn comes, not when the save is asked for. If two steps
    // are changed quickly in a new manual, the first save sends a null id and receives, say, 7;
    // the second then finds 7 and updates that manual.
    const send = () => this.turns.take(() => this.sendDraft());
    const isCovered = saveButton || isEditRecurrence() || manualStatusCode();
    const text = isActive() ? 'common.wait_manual_update' : undefined;
    try {
      await (isCovered ? this.manual.whileLoading(send, text) : send());
      return true;
    } catch (error) {
      // The error ends here as false, which is how save() knows to stay silent and publish() to
      // stop.
      await this.failure.report(error);
      return false;
    }
  }

  private async sendDraft(): Promise<void> {
    const { choice } = this.recipients;
    // Noted now because the id is filled in further down, while the question is asked again after
    // that.
    const isFirst = this.manual.manualId() === null;
    // A stored manual is read again before each save, so the draft is built on what the server
    // holds now and not on what it held when the page was opened.
    if (!isFirst) await this.read();
    // Also noted before sending, as the answer is needed afterwards to decide whether the groups
    // of the spaces must be fetched again.
    const changesStores = choice.isUnsent();
    if (changesStores || this.manual.isEditRecurrence()) await choice.follow();
    // A function, so that draft() collects the values only when the request is really made, after
    // the reading and following above.
    const save = () => this.manuals.save(this.draft());
    const { id, status } = recordOf(await this.manual.record.send(() => choice.send(save)));
    // Id and status are kept before the remaining steps. If one of those awaited below fails,
    // store() returns false, yet the next save updates this manual and does not create a second
    // one.
    this.manual.manualId.set(id);
    this.manual.manualStatusCode.set(status.code);
    void this.attachments.sendKept();
    if (isFirst) void this.segments.sendKept();
    // The server has fitted the groups of each space to the recipients.
    if (changesStores) await this.spaces.getGroupsBySpace();
    await this.segments.removeSwitchedOff(id);
    await this.spaces.settleTasks();
  }

  /**
   * The dates are asserted because store() lets no save through without them. Should two parts
   * ever supply the same field, the later spread wins.
   */
  private draft(): ManualDraft {
    return {
      id: this.manual.manualId(),
      ...this.general.draft(),
      ...this.period.dates()!,
      resource: this.cover.base64Cover(),
      ...this.settings.draft(),
      recurrenceId: this.recurrence.recurrenceId(),
      editRecurrence: this.manual.isEditRecurrence(),
      ...this.recipients.draft(),
    };
  }

  /**
   * A pressed button is always answered: by an alert if the manual belongs to a series, otherwise
   * by a short notice. A save without the button is mentioned only for an active manual, with the
   * text for an edit.
   */
  private tellSaved(saveButton: boolean): void {
    if (saveButton && this.recurrence.recurrenceId() !== null) {
      void this.alerts.notify({
        type: 'success',
        title: 'common.success_register_recurrence',
        message: 'common.success_register_recurrence_desc',
        button: 'common.confirm',
      });
    } else if (saveButton || this.manual.isActive()) {
      this.notice.showSuccess(saveButton ? 'common.save_manual_success' : 'common.edit_manual_success');
    }
  }
}
