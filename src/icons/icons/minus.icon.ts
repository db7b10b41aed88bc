/*
 * Inlines minus.svg as static markup; PlusIcon takes its drawing from plus-icon.svg.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-minus',
  templateUrl: '../../../public/assets/svg/minus.svg',
})
export class MinusIcon {}
