/*
 * Supplies an inline SVG through its template, with no inputs or state.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-audio-record-chat',
  templateUrl: '../../../public/assets/svg/icon-audio-pause.svg',
})
export class AudioRecordChatIcon {}
