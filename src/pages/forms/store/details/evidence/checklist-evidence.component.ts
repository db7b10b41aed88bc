/*
 * Manages the photos of one question: picking them from camera or gallery, sending, replacing and
 * deleting them. The list itself belongs to the QuestionPhotos passed in; the slots are derived
 * from it. New photos go through addPhotoEvidence, which tells refused ones from those that got no
 * answer. The latter go to offerAgain, which reloads the list before anything is sent again, and
 * the two call each other until the photos are in or the user gives up.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { ActionDirective } from '@/directives/action.directive';
import { statusOf } from '@/http-service/server-error';
import type { FormQuestionEvidence } from '@/interfaces/forms/form-content';
import { Action } from '@/util/failure/action';
import { FailureService } from '@/util/failure/failure.service';
import { tellFormFailure } from '@/util/forms/tell-form-failure';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { type Question, QuestionService } from '@/util/notice/question.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { ChecklistEvidencePhotoComponent } from './checklist-evidence-photo.component';
import type { QuestionPhotos } from './question-photos';

const MAX_LENGTH = 4;
const SHEET = { title: 'common.options' };
const NOT_SENT: Question = {
  title: 'common.photo_not_sent',
  message: 'common.photos_kept',
  confirm: 'dashboard.try_again',
};

/** The photos of one question in four slots, where they are added, replaced and deleted. */
@Component({
  selector: 'pm-checklist-evidence',
  imports: [ActionDirective, ChecklistEvidencePhotoComponent, IonSpinner, TranslatePipe],
  templateUrl: './checklist-evidence.component.html',
  styleUrl: './checklist-evidence.component.scss',
})
export class ChecklistEvidenceComponent {
  readonly listPhotos = input.required<QuestionPhotos>();
  readonly editable = input(false);

  private readonly choice = inject(PhotoChoiceService);
  private readonly failure = inject(FailureService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly sheets = inject(OptionSheetService);
  private readonly removing = new Action({ coversScreen: true });

  /**
   * The list may have no value yet; it counts as empty then.
   */
  private readonly photos = computed(() => this.listPhotos().photos() ?? []);
  /** The address in each slot; the empty text in a free one. */
  protected readonly photosList = computed(() => {
    const addresses = this.photos().map(({ media, url }) => media?.image || url);
    // Two photos give four slots, the last two free. Should a question hold five, there are five
    // slots, so that none is hidden.
    return Array.from({ length: Math.max(MAX_LENGTH, addresses.length) }, (_, slot) => addresses[slot] ?? '');
  });

  protected async addPhoto(): Promise<void> {
    // Limits the choice to the free slots: with one photo present, at most three more can be
    // picked.
    const most = MAX_LENGTH - this.photos().length;
    const photos = await this.choice.chooseSeveral({ most }, SHEET);
    if (photos.length) await this.addPhotoEvidence(photos);
  }

  protected async selectPhoto(index: number): Promise<void> {
    // Counts from 0, unlike the index of a photo slot, which counts from 1. The photo is taken
    // before the sheet opens, so a list that changes meanwhile does not shift the choice to
    // another one.
    const photo = this.photos()[index];
    const [camera, gallery] = this.choice.sources();
    const chosen = await this.sheets.choose(
      [
        { ...camera, text: 'common.take_photo_again' },
        { ...gallery, text: 'common.select_from_gallery_again' },
        {
          text: 'common.erase_photo',
          icon: 'trash-outline',
          destructive: true,
          // With void the handler returns undefined, not the outcome of the removal, and the
          // sheet's result is not mistaken for a new photo.
          handler: () => void this.removePhoto(photo),
        },
      ],
      SHEET,
    );
    if (chosen) await this.editPhotoEvidence(photo, chosen, index);
  }

  /** Side by side: one that fails leaves the others alone. True when all have arrived. */
  private async addPhotoEvidence(photos: readonly string[], place = 0): Promise<boolean> {
    const list = this.listPhotos();
    const refusals: unknown[] = [];
    const unanswered: string[] = [];
    const note = (error: unknown, photo: string) => {
      // Status 0 means that no answer came, so the photo may or may not have been stored. Any
      // other error is a refusal, and sending the same photo again is not offered.
      if (statusOf(error) === 0) unanswered.push(photo);
      else refusals.push(error);
    };
    await this.notice.whileLoading(() =>
      Promise.all(
        photos.map((photo, index) => list.add(photo, place + index).catch((error) => note(error, photo))),
      ),
    );
    // Told after the loading has ended, and without waiting, so that the question about unanswered
    // photos can follow at once.
    for (const error of refusals) void this.failure.report(error, () => this.tellRefusal(error));
    const haveArrived = !unanswered.length || (await this.offerAgain(unanswered, place));
    // A single refusal makes the result false even if the rest has arrived; editPhotoEvidence
    // relies on this to keep the old photo.
    return haveArrived && !refusals.length;
  }

  /** On a bad line a photo may have arrived without an answer. It shows then, and nobody sends it twice. */
  private async offerAgain(photos: readonly string[], place: number): Promise<boolean> {
    const triesAgain = await this.questions.confirm(NOT_SENT);
    // Must be counted before the reload, as the growth of the list is the one sign of what has
    // arrived.
    const known = this.photos().length;
    const isRead = await this.notice.whileLoading(() => this.listPhotos().reload());
    // The reload comes before the user's answer is looked at, so even after a no the list shows
    // what got through.
    if (!triesAgain) return false;
    // Without a fresh list it is unknown what arrived, so nothing is sent and the question is put
    // again.
    if (!isRead) return this.offerAgain(photos, place);
    const arrived = this.photos().length - known;
    // Example with three unanswered photos and one known: still one after the reload means none
    // arrived, and all three are sent again. Three in the list means two arrived, which ends with
    // an error notice and false. Four means all are there, and the result is true.
    if (arrived <= 0) return this.addPhotoEvidence(photos, place);
    // Which of several are missing only the user can see.
    if (arrived < photos.length) this.notice.showError();
    return arrived >= photos.length;
  }

  /** The old one goes last, so that a failure loses no photo. Only a full question must make room first. */
  private async editPhotoEvidence(old: FormQuestionEvidence, photo: string, index: number): Promise<void> {
    // Settled before anything is removed or added, because both change the count and the last line
    // needs the state from the start.
    const isFull = this.photos().length >= MAX_LENGTH;
    // With four photos there is no room for a fifth. If the removal fails, the new photo is not
    // sent and the old one stays.
    if (isFull && !(await this.removePhoto(old))) return;
    const hasArrived = await this.addPhotoEvidence([photo], index);
    if (!isFull && hasArrived) await this.removePhoto(old);
  }

  private tellRefusal(error: unknown): void {
    // For a 400 the message speaks of an unsupported file; all other refusals get the usual
    // wording for forms.
    if (statusOf(error) !== 400) tellFormFailure(this.notice, error);
    else this.notice.feedbackByKey('common.oops', 'common.file_not_supported', 'error');
  }

  /**
   * The result tells whether the removal went through, which editPhotoEvidence needs before it
   * fills the freed place.
   */
  private removePhoto(photo: FormQuestionEvidence): Promise<boolean> {
    return this.removing.run(
      () => this.listPhotos().remove(photo),
      (error) => tellFormFailure(this.notice, error),
    );
  }
}
