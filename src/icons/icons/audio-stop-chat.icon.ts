/*
 * Places icon-audio-stop.svg in the page as the content of icon-audio-stop-chat.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-audio-stop-chat',
  templateUrl: '../../../public/assets/svg/icon-audio-stop.svg',
})
export class AudioStopChatIcon {}
