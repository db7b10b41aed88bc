/*
 * Renders mic.svg, a different file from the one behind MicrophoneIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-mic',
  templateUrl: '../../../public/assets/svg/mic.svg',
})
export class MicIcon {}
