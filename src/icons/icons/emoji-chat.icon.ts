/*
 * Inlines icon-emoji-chat.svg as a fixed drawing that takes no inputs.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-emoji-chat',
  templateUrl: '../../../public/assets/svg/icon-emoji-chat.svg',
})
export class EmojiChatIcon {}
