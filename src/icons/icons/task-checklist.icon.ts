/*
 * Makes icon-task-checklist.svg the template, so the element contains real SVG.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-task-checklist',
  templateUrl: '../../../public/assets/svg/icon-task-checklist.svg',
})
export class TaskChecklistIcon {}
