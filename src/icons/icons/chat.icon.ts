/*
 * Makes icon-chat.svg available to templates as an inline, stateless drawing.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-chat',
  templateUrl: '../../../public/assets/svg/icon-chat.svg',
})
export class ChatIcon {}
