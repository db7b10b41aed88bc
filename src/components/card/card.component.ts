import { Component } from '@angular/core';

/** The plain frame of most cards; its host lays out what stands in it. */
@Component({
  selector: 'pm-card',
  template: '<ng-content />',
  styleUrl: './card.component.scss',
})
export class CardComponent {}
