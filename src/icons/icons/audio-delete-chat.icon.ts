/*
 * Inlines icon-audio-delete.svg; the tag adds a chat suffix the drawing lacks.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-audio-delete-chat',
  templateUrl: '../../../public/assets/svg/icon-audio-delete.svg',
})
export class AudioDeleteChatIcon {}
