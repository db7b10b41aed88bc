/*
 * Inlines icon-new-chat.svg, separate from the drawing that NewGroupChatIcon renders.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-new-chat',
  templateUrl: '../../../public/assets/svg/icon-new-chat.svg',
})
export class NewChatIcon {}
