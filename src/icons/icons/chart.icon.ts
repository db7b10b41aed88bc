/*
 * Inlines icon-chart.svg, a separate file from ChartSquareIcon's chart-square.svg.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-chart',
  templateUrl: '../../../public/assets/svg/icon-chart.svg',
})
export class ChartIcon {}
