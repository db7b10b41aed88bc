/*
 * Exposes location.svg as a tag that renders it inline, without inputs.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-location',
  templateUrl: '../../../public/assets/svg/location.svg',
})
export class LocationIcon {}
