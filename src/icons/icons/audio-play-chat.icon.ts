/*
 * Draws icon-audio-play.svg inline, while PlayIcon and PlayVideoIcon have their own drawings.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-audio-play-chat',
  templateUrl: '../../../public/assets/svg/icon-audio-play.svg',
})
export class AudioPlayChatIcon {}
