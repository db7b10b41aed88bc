/*
 * Renders icon-next-blue.svg under icon-next-blue; importers refer to it as IconTextBlue.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-next-blue',
  templateUrl: '../../../public/assets/svg/icon-next-blue.svg',
})
export class IconTextBlue {}
