/*
 * Exposes not-applicable.svg as a tag that renders fixed inline markup.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-not-applicable',
  templateUrl: '../../../public/assets/svg/not-applicable.svg',
})
export class NotApplicableIcon {}
