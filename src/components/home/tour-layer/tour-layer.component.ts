import { Component } from '@angular/core';

/** Lies over a page that has a guided tour. `TourAppModal` shows it and moves its highlight. */
@Component({
  selector: 'pm-tour-layer',
  template: '<div class="detach-tour" hidden></div><div class="background-tour"></div>',
  styleUrl: './tour-layer.component.scss',
  host: { class: 'tour', hidden: '' },
})
export class TourLayerComponent {}
