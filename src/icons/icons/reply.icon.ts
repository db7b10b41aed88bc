/*
 * Inlines icon-reply.svg, separate from the drawings behind the two forward icons.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-reply',
  templateUrl: '../../../public/assets/svg/icon-reply.svg',
})
export class ReplyIcon {}
