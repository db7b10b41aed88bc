/*
 * Uses icon-time.svg as its template, compiled in rather than fetched.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-time',
  templateUrl: '../../../public/assets/svg/icon-time.svg',
})
export class TimeIcon {}
