/*
 * Shows icon-task-manual.svg inline; the path is relative to this source.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-task-manual',
  templateUrl: '../../../public/assets/svg/icon-task-manual.svg',
})
export class TaskManualIcon {}
