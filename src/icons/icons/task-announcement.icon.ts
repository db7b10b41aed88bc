/*
 * Inlines icon-task-announcements.svg; the file name is plural, the selector singular.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-task-announcement',
  templateUrl: '../../../public/assets/svg/icon-task-announcements.svg',
})
export class TaskAnnouncementIcon {}
