import { Component, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CloseIcon } from '@/icons/icons/close.icon';
import { MinusIcon } from '@/icons/icons/minus.icon';
import { OkIcon } from '@/icons/icons/ok.icon';
import { WatchIcon } from '@/icons/icons/watch.icon';
import type { StoreTask } from '@/util/manuals/execution/store-task';
import { keepCurrentInView } from '../keep-in-view';

/** How far a space has come: a dot for each task, of which the one on display says which it is. */
@Component({
  selector: 'pm-task-strip',
  imports: [CloseIcon, MinusIcon, OkIcon, TranslatePipe, WatchIcon],
  templateUrl: './task-strip.component.html',
  styleUrls: ['../../scrolling-row.scss', './task-strip.component.scss'],
})
export class TaskStripComponent {
  readonly tasks = input.required<readonly StoreTask[]>();
  readonly index = model.required<number>();

  constructor() {
    keepCurrentInView(this.index);
  }
}
