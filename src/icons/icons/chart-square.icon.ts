/*
 * Inlines chart-square.svg as a template without inputs, outputs or bindings here.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-chart-square',
  templateUrl: '../../../public/assets/svg/chart-square.svg',
})
export class ChartSquareIcon {}
