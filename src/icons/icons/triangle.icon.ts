/*
 * Static component whose template is the drawing in icon-triangle.svg.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-triangle',
  templateUrl: '../../../public/assets/svg/icon-triangle.svg',
})
export class TriangleIcon {}
