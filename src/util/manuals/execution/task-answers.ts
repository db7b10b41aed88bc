import { computed, inject, signal } from '@angular/core';
import type { ApiResponse } from '@/http-service/http.service';
import { recordOf } from '@/http-service/record-of';
import { statusOf } from '@/http-service/server-error';
import type { Evidence } from '@/interfaces/manuals/evidence';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { SessionService } from '@/providers/session/session.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { vibrate } from '@/util/device/vibration';
import { Action } from '@/util/failure/action';
import { SingleWrite } from '@/util/failure/single-write';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { type Question, QuestionService } from '@/util/notice/question.service';
import { type PhotoChoice, PhotoChoiceService, type PhotoSource } from '@/util/photos/photo-choice.service';
import { ManualUtils } from '../manual-utils';
import { StoreExecution } from './store-execution';
import type { StoreTask } from './store-task';

/** That in which the pages differ. */
export interface AnswerOptions {
  /** A phone offers no gallery where the manual asks for the camera. */
  readonly obeysCameraOnly?: boolean;
  /** "Not applicable" closes the button's list at once, with a buzz; otherwise the list waits for a reason. */
  readonly closesListForReason?: boolean;
  /** Milliseconds for which the loading notice stays after a new answer has arrived. */
  readonly pauseAfter?: { readonly photo: number; readonly notApply: number };
}

/** An answer on its way, new or changed. */
interface Delivery {
  readonly task: StoreTask;
  /** Shows it, too. */
  readonly send: () => Promise<void>;
  /** By what the task shows, it has arrived. */
  readonly isDone: () => boolean;
  /** Milliseconds for which the loading notice stays afterwards. */
  readonly pause: number;
  readonly tellRefusal?: (error: unknown) => void;
}

/** A changed answer shows this long (milliseconds) behind the loading notice, and a removed one as long before. */
const PAUSE = 1000;

/** What did not get through, and can go out once more. */
const NOT_SENT: Question = {
  title: 'store.answer_not_sent',
  message: 'store.answer_kept',
  confirm: 'store.send_again',
};

/** What the server means by its refusals of a new photo. */
const PHOTO_REFUSALS = new Map<number, string>([
  [404, 'store.photo_submit_error'],
  [406, 'store.max_size_error'],
]);

const isKnownRefusal = (error: unknown) => PHOTO_REFUSALS.has(statusOf(error));

/** How a store answers a task, and changes or withdraws an answer that nobody has evaluated. A field of the page. */
export class TaskAnswers {
  private readonly destinations = inject(DestinationsService);
  private readonly evidences = inject(EvidencesService);
  private readonly execution = inject(StoreExecution);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly photos = inject(PhotoChoiceService);
  private readonly questions = inject(QuestionService);
  private readonly session = inject(SessionService);
  private readonly sheets = inject(OptionSheetService);
  private readonly lifetime = new Lifetime();
  private readonly writing = new Action({ coversScreen: true });

  private readonly isStoresTurn = computed(
    () =>
      this.session.hasPermission('execute_manual') &&
      !this.execution.isUnderReview() &&
      !this.writing.running(),
  );

  /** The task on display may get a new answer. */
  readonly showFab = computed(
    () =>
      this.isStoresTurn() &&
      Boolean(this.execution.task()?.takesAnswer()) &&
      ManualUtils.hasSendingsLeft(this.execution.manual),
  );
  readonly fabIsOpened = signal(false);

  constructor(private readonly options: AnswerOptions = {}) {}

  /** The camera and the gallery, each with whether it is offered. A desktop's file goes out as it is. */
  photoSources(): readonly PhotoSource[] {
    return this.photos.sources(this.photoChoice());
  }

  /** Answers the task on display with the photo of one of the `photoSources`. */
  async sendEvidence(source: PhotoSource): Promise<void> {
    const task = this.execution.task();
    this.fabIsOpened.set(false);
    const photo = await source.handler();
    if (!task || !photo || !(await this.goToComparePhotoModal(task, photo, 'store.submission_cancelled')))
      return;
    await this.answer(
      task,
      () => this.evidences.sendEvidence(this.execution.storeId, task.resource.id, photo),
      this.options.pauseAfter?.photo,
      (error) => void this.leaveWithRefusal(error),
    );
  }

  /** Answers that the task on display does not apply, once the user has given a reason. */
  async sendNotApply(): Promise<void> {
    const task = this.execution.task();
    if (this.options.closesListForReason) {
      this.fabIsOpened.set(false);
      vibrate();
    }
    const reason = await this.navigation.openDialog('NotApplicableModal');
    if (!task || !reason) return;
    this.fabIsOpened.set(false);
    await this.answer(
      task,
      () => this.evidences.sendNotApply(this.execution.storeId, task.resource.id, reason),
      this.options.pauseAfter?.notApply,
    );
  }

  canChange(task: StoreTask): boolean {
    return this.isStoresTurn() && task.state() === 'waiting';
  }

  /** The menu of a task for which `canChange` holds. */
  async presentOptions(task: StoreTask): Promise<void> {
    const answer = task.newest();
    if (!answer) return;
    const isPhoto = answer.status.code === 'AA';
    vibrate();
    await this.sheets.choose([
      {
        text: 'common.change_photo',
        icon: 'swap-horizontal-outline',
        when: isPhoto,
        handler: () => this.changeEvidence(task, answer),
      },
      {
        text: 'common.delete_photo',
        icon: 'trash-outline',
        when: isPhoto,
        destructive: true,
        handler: () => {
          vibrate();
          return this.withdraw(task, answer, () => this.evidences.removeEvidence(answer.id));
        },
      },
      {
        text: 'store.undo_not_applicable',
        icon: 'arrow-undo-outline',
        when: !isPhoto,
        destructive: true,
        handler: () => this.withdraw(task, answer, () => this.evidences.removeNotApply(answer.id)),
      },
    ]);
  }

  private photoChoice(): PhotoChoice {
    const cameraOnly = this.options.obeysCameraOnly && this.execution.manual.disabled_access_gallery;
    return { unchanged: true, anyFormat: true, cameraOnly };
  }

  /** True when the user, having seen it beside the reference, wants the photo sent. */
  private async goToComparePhotoModal(
    task: StoreTask,
    evidence: string,
    cancelled: string,
  ): Promise<boolean> {
    if (this.lifetime.hasEnded) return false;
    const result = await this.navigation.openDialog('ComparePhotoModal', {
      manualPhoto: task.resource.image,
      evidence,
    });
    if (result?.action === 'disapproved') this.notice.feedbackByKey('common.warning', cancelled);
    return result?.action === 'approved';
  }

  private async answer(
    task: StoreTask,
    send: () => Promise<ApiResponse<Evidence>>,
    pause = 0,
    tellRefusal?: (error: unknown) => void,
  ): Promise<void> {
    if (!task.takesAnswer()) return;
    await this.deliver({
      task,
      send: async () => task.add(recordOf(await send())),
      isDone: () => !task.takesAnswer(),
      pause,
      tellRefusal,
    });
  }

  private async changeEvidence(task: StoreTask, answer: Evidence): Promise<void> {
    const photo = await this.photos.choose(this.photoChoice());
    if (!photo || !(await this.goToComparePhotoModal(task, photo, 'store.edition_cancelled'))) return;
    await this.deliver({
      task,
      send: async () => {
        const { image, updatedAt } = recordOf(await this.evidences.changeEvidence(answer.id, photo));
        task.replace({ ...answer, image, updatedAt });
      },
      isDone: () => task.newest()?.id === answer.id && task.newest()?.image !== answer.image,
      pause: PAUSE,
    });
  }

  /** What the user has entered outlasts a bad line: unless the server refuses it, it is offered to go out again. */
  private async deliver(delivery: Delivery, write = new SingleWrite()): Promise<void> {
    const { task, send, isDone, pause, tellRefusal = () => this.notice.showError() } = delivery;
    const offerAgain = async () => {
      if (await this.questions.confirm(NOT_SENT)) await this.deliver(delivery, write);
      // It may have arrived all the same.
      else await this.execution.readTask(task).catch(() => undefined);
    };
    await this.writing.run(
      async () => {
        await this.execution.write(task, send, isDone, write);
        await this.lifetime.wait(pause);
      },
      (error) => (isKnownRefusal(error) ? tellRefusal(error) : void offerAgain()),
    );
  }

  private async withdraw(task: StoreTask, answer: Evidence, remove: () => Promise<unknown>): Promise<void> {
    await this.writing.run(async () => {
      const removeAndShow = async () => {
        await remove();
        if (await this.lifetime.wait(PAUSE)) task.remove(answer);
      };
      await this.execution.write(task, removeAndShow, () => task.newest()?.id !== answer.id);
      await this.lifetime.wait(PAUSE);
    });
  }

  /** The server no longer takes this photo, so the page does not go on with what it shows. */
  private async leaveWithRefusal(error: unknown): Promise<void> {
    if (!this.lifetime.hasEnded) await this.destinations.goBackToHomePage();
    this.notice.feedbackByKey('store.could_not_send_photo', PHOTO_REFUSALS.get(statusOf(error))!, 'error');
  }
}
