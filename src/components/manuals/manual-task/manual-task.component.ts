import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { StoreTask } from '@/util/manuals/execution/store-task';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { PlatformService } from '@/util/platform/platform.service';
import { CommentsButtonComponent } from '../comments-button/comments-button.component';
import { TaskDatePipe } from '../task-date.pipe';
import { TaskPhotoComponent } from '../task-photo/task-photo.component';

/** The card of a task: its state, the `pm-answer-card`s that it holds, and the reference photo with its instructions. */
@Component({
  selector: 'pm-manual-task',
  imports: [CommentsButtonComponent, IonIcon, TaskDatePipe, TaskPhotoComponent, TranslatePipe],
  templateUrl: './manual-task.component.html',
  styleUrls: ['../task-block.scss', './manual-task.component.scss'],
  host: { class: 'pm-card flush' },
})
export class ManualTaskComponent {
  readonly task = input.required<StoreTask>();
  /** The title and the date of the head while there is no answer. */
  readonly pendingTitle = input.required<string>();
  readonly pendingSince = input.required<string>();
  /** The manual's start, and the words before it. */
  readonly start = input.required<string>();
  readonly startLabel = input.required<string>();
  readonly hasMenu = input(false);
  readonly onMenu = output();
  /** The task's own thread, which is offered while there is no answer, and as long as it has comments. */
  readonly onComments = output();

  private readonly viewer = inject(PhotoswipeService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected openGallery(): void {
    void this.viewer.openGallery(
      this.task().resource.details.map(({ url, ...photo }) => ({ src: url, ...photo })),
    );
  }
}
