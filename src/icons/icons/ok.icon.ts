/*
 * Renders ok.svg inline; the filled circle variant is OkFilledIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-ok',
  templateUrl: '../../../public/assets/svg/ok.svg',
})
export class OkIcon {}
