/*
 * Renders icon-new-group.svg; the drawing's name omits the tag's chat suffix.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-new-group-chat',
  templateUrl: '../../../public/assets/svg/icon-new-group.svg',
})
export class NewGroupChatIcon {}
