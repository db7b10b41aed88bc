/*
 * Renders icon-attach-chat.svg inline; the drawing is edited in that SVG.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-attach-chat',
  templateUrl: '../../../public/assets/svg/icon-attach-chat.svg',
})
export class AttachChatIcon {}
