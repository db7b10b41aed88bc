/*
 * Draws icon-audio-pause.svg inline, while PauseIcon and PauseVideoIcon have their own drawings.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-audio-pause-chat',
  templateUrl: '../../../public/assets/svg/icon-audio-pause.svg',
})
export class AudioPauseChatIcon {}
