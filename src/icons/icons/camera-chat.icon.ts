/*
 * Renders icon-camera-chat.svg, so edits to CameraIcon's drawing do not affect it.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-camera-chat',
  templateUrl: '../../../public/assets/svg/icon-camera-chat.svg',
})
export class CameraChatIcon {}
