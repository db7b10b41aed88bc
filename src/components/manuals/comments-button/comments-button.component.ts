import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CountComponent } from '@/components/count/count.component';

/** Opens the thread of a task or of an answer. */
@Component({
  selector: 'pm-comments-button',
  imports: [CountComponent, TranslatePipe],
  template: `
    <button type="button" class="pm-icon-button" (click)="onOpen.emit()">
      <img src="assets/imgs/chat.svg" width="24" height="24" [alt]="'common.comments' | translate" />
      <pm-count [of]="unread()" />
    </button>
  `,
})
export class CommentsButtonComponent {
  readonly unread = input.required<number>();
  readonly onOpen = output();
}
