/*
 * Renders icon-microphone.svg, a different file from the one behind MicIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-microphone',
  templateUrl: '../../../public/assets/svg/icon-microphone.svg',
})
export class MicrophoneIcon {}
