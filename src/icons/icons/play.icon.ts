/*
 * Renders icon-play.svg inline and does not react to playback state.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-play',
  templateUrl: '../../../public/assets/svg/icon-play.svg',
})
export class PlayIcon {}
