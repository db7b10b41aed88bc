/*
 * Renders icon-attach.svg, a separate drawing from the one AttachChatIcon uses.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-attach',
  templateUrl: '../../../public/assets/svg/icon-attach.svg',
})
export class AttachIcon {}
