/*
 * Draws one row of the progress listing: name, number of stores and a bar whose width is
 * answeredPercent. It computes no figure itself and leaves opening to its parent through onOpen.
 */
import { Component, input, output } from '@angular/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import type { FormGroupProgress } from '@/interfaces/forms/checklist-form';
import { CountedPipe } from '@/pipes/counted.pipe';

/** A group or a user, with a bar of how many of their stores have answered. */
@Component({
  selector: 'li[pm-progress-card]',
  imports: [AvatarComponent, CountedPipe],
  template: `
    @let stores = row().stores | counted: 'store';
    <div class="pm-row">
      @if (hasPicture()) {
        <pm-avatar [src]="row().avatar" />
      }
      <button type="button" class="pm-stretched grows" (click)="onOpen.emit()">
        <strong>{{ row().name }}</strong>&ngsp;<span class="pm-muted">({{ stores }})</span>
      </button>
    </div>
    <div class="bar" role="img" [attr.aria-label]="'Respondeu: ' + row().answered">
      @if (row().answered > 0) {
        <span [style.width.%]="row().answeredPercent">{{ row().answered }}</span>
      }
    </div>
  `,
  styleUrl: './progress-card.component.scss',
  host: { class: 'pm-card' },
})
export class ProgressCardComponent {
  /**
   * With answered at 0 the bar stays empty, while its label still reads 'Respondeu: 0'. With 3
   * answered and answeredPercent 25, a quarter of the bar is filled and carries the 3.
   */
  readonly row = input.required<FormGroupProgress>();
  /**
   * Decided by the parent for the row, not by whether the row has an avatar.
   */
  readonly hasPicture = input.required<boolean>();
  readonly onOpen = output();
}
