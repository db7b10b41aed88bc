import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { StarsComponent } from '@/components/stars/stars.component';
import type { Evidence } from '@/interfaces/manuals/evidence';
import type { StoreTask } from '@/util/manuals/execution/store-task';
import { CommentsButtonComponent } from '../comments-button/comments-button.component';
import { NotApplicableAnswerComponent } from '../not-applicable-answer/not-applicable-answer.component';
import { TaskDatePipe } from '../task-date.pipe';
import { TaskPhotoComponent } from '../task-photo/task-photo.component';

/**
 * One answer to a task: the photo, or why the task does not apply. Only the newest has date and rating; an earlier one
 * leads to its comments as long as it has any. What is marked `cover` lies over the photo, anything else below it.
 */
@Component({
  selector: 'pm-answer-card',
  imports: [
    CommentsButtonComponent,
    NotApplicableAnswerComponent,
    StarsComponent,
    TaskDatePipe,
    TaskPhotoComponent,
    TranslatePipe,
  ],
  templateUrl: './answer-card.component.html',
  styleUrls: ['../task-block.scss', './answer-card.component.scss'],
})
export class AnswerCardComponent {
  readonly task = input.required<StoreTask>();
  readonly evidence = input.required<Evidence>();
  /** In place of "1st attempt" while there is no other. */
  readonly onlyTitle = input<string>();
  /** A photo that awaits evaluation says when it was sent. */
  readonly showsSentOn = input(false, { transform: booleanAttribute });
  /** The stars show, where it has any. */
  readonly showsRating = input(false);
  readonly onComments = output();

  private readonly position = computed(() => this.task().evidences().indexOf(this.evidence()));
  protected readonly isNewest = computed(() => this.position() === 0);
  protected readonly attempt = computed(() => this.task().evidences().length - this.position());
  protected readonly vote = computed(() => Number(this.evidence().vote));
}
