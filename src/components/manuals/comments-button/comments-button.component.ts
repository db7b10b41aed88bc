import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';

/** Leads to the comments on a task, on an answer, or on all of a store's work. */
@Component({
  selector: 'pm-comments-button',
  imports: [CountComponent, TranslatePipe],
  template: `
    <button type="button" class="pm-icon-button" [disabled]="disabled()" (click)="onOpen.emit()">
      <img src="assets/imgs/chat.svg" width="24" height="24" [alt]="'common.comments' | translate" />
      <pm-count [of]="unread()" [most]="most()" />
    </button>
  `,
})
export class CommentsButtonComponent {
  readonly unread = input.required<number>();
  /** Above it the count is cut short. */
  readonly most = input(99);
  readonly disabled = input(false);
  readonly onOpen = output();
}
