/*
 * Draws icon-audio-mic.svg inline, separate from the drawings of MicIcon and MicrophoneIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-audio-mic-chat',
  templateUrl: '../../../public/assets/svg/icon-audio-mic.svg',
})
export class AudioMicChatIcon {}
