/*
 * Renders icon-office.svg; the drawing's name omits the tag's chat suffix.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-office-chat',
  templateUrl: '../../../public/assets/svg/icon-office.svg',
})
export class OfficeChatIcon {}
