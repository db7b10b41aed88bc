import { Component } from '@angular/core';

/** The plain frame of most cards; its host lays out what stands in it. */
@Component({
  selector: 'pm-card',
  template: '<ng-content />',
  styles: ':host { display: flex }',
  host: { class: 'pm-card' },
})
export class CardComponent {}
