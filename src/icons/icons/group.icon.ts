/*
 * Renders icon-group-dash.svg; the plainly named icon-group.svg belongs to GroupChatIcon.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-group',
  templateUrl: '../../../public/assets/svg/icon-group-dash.svg',
})
export class GroupIcon {}
