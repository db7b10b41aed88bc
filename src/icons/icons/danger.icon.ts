/*
 * Inlines danger-icon.svg; GroupDangerIcon takes its drawing from another SVG.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-danger',
  templateUrl: '../../../public/assets/svg/danger-icon.svg',
})
export class DangerIcon {}
