import { Component } from '@angular/core';

/** What somebody said, in a `pm-message-row`. Its sharp corner points at the speaker. */
@Component({
  selector: 'pm-bubble',
  template: '<ng-content />',
  styleUrl: './bubble.component.scss',
})
export class BubbleComponent {}
