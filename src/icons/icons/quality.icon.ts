/*
 * Renders quality-icon.svg inline; tag and drawing place "icon" at opposite ends.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-quality',
  templateUrl: '../../../public/assets/svg/quality-icon.svg',
})
export class QualityIcon {}
