/*
 * Shows the photo kept on the device and lets the user replace or delete it. A choice from the
 * sheet goes through the crop dialog and is then stored and sent; deleting runs from the sheet's
 * own handler. Both ways share one Turns object, write through store(), and publish the same event
 * once device and server are done. The signal holds what is shown, and storage what outlasts the
 * component.
 */
import { Component, computed, inject, type OnInit, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CONFIG } from '@/config/config';
import { StorageService } from '@/providers/storage/storage.service';
import { UserService } from '@/providers/account/user.service';
import { EventsService } from '@/util/events/events.service';
import { FailureService } from '@/util/failure/failure.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { PhotoChoiceService } from '@/util/photos/photo-choice.service';
import { Turns } from '@/util/wait/turns';

/** The user's photo, with the ways to replace and to delete it. */
@Component({
  selector: 'profile-photo',
  imports: [TranslatePipe],
  templateUrl: './profile-photo.html',
  styleUrl: './profile-photo.scss',
})
export class ProfilePhoto implements OnInit {
  private readonly storage = inject(StorageService);
  private readonly users = inject(UserService);
  private readonly photos = inject(PhotoChoiceService);
  private readonly navigation = inject(NavigationService);
  private readonly events = inject(EventsService);
  private readonly notice = inject(NoticeService);
  private readonly failure = inject(FailureService);
  private readonly sheet = inject(OptionSheetService);

  private readonly changes = new Turns();

  protected readonly stored = signal<string | null>(null);
  /**
   * Only null falls back to the default drawing, which is the case before storage has answered and
   * after a deletion.
   */
  protected readonly photo = computed(() => this.stored() ?? 'assets/imgs/photo-default.svg');

  async ngOnInit(): Promise<void> {
    this.stored.set(await this.storage.getPhoto());
  }

  protected async changePhoto(): Promise<void> {
    // Deleting yields no value, hence the void in the type: the work is done in the handler, and
    // the check below ends the method.
    const photo = await this.sheet.choose<string | void>([
      ...this.photos.sources({ unchanged: true }),
      {
        text: 'common.delete_photo',
        icon: 'trash-outline',
        destructive: true,
        handler: () => this.deletePhoto(),
      },
    ]);
    if (!photo) return;
    const answer = await this.navigation.openDialog('CropPhotoModal', { photo, aspectRatio: 1 });
    // No answer from the crop dialog means nothing is sent. An answer without a crop sends the
    // photo as it was chosen.
    if (answer) await this.send(answer.cropped ? answer.croppedImage : photo);
  }

  /** A photo that the server refuses stays on the device. */
  private async send(photo: string): Promise<void> {
    try {
      await this.changes.take(async () => {
        // Stored first, so the new photo shows at once and is kept even if the request after it
        // fails.
        await this.store(photo);
        await this.users.changePhoto(photo);
      });
      this.events.publish(CONFIG.EVENTS.USER_PHOTO_CHANGED);
      this.notice.feedbackByKey('common.success', 'common.photo_change_success', 'success');
    } catch (error) {
      await this.failure.report(error);
    }
  }

  private async deletePhoto(): Promise<void> {
    // Asks storage, not the signal; with nothing stored the user gets a hint and the server no
    // request.
    if (!(await this.storage.getPhoto())) {
      this.notice.feedbackByKey('common.notice', 'configs.insert_photo', 'info');
      return;
    }
    try {
      const remove = async () => {
        // The reverse order of send(): if the server fails, store() is not reached and the photo
        // stays both on the device and on the screen.
        await this.users.changePhoto(null);
        await this.store(null);
      };
      await this.notice.whileLoading(() => this.changes.take(remove));
      this.events.publish(CONFIG.EVENTS.USER_PHOTO_CHANGED);
      this.notice.feedbackByKey('common.success', 'common.photo_delete_success', 'success');
    } catch (error) {
      await this.failure.report(error);
    }
  }

  private async store(photo: string | null): Promise<void> {
    await this.storage.setPhoto(photo);
    // Set after the write, so a failed write leaves the shown photo unchanged.
    this.stored.set(photo);
  }
}
