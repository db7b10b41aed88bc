/*
 * Exposes icon-call.svg as a tag whose content is the inlined SVG.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-call',
  templateUrl: '../../../public/assets/svg/icon-call.svg',
})
export class CallIcon {}
