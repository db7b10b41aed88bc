/*
 * Renders camera.svg, so edits to CameraChatIcon's drawing do not affect it.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-camera',
  templateUrl: '../../../public/assets/svg/camera.svg',
})
export class CameraIcon {}
