/*
 * Renders icon-group.svg; GroupIcon, despite the closer name, uses icon-group-dash.svg.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-group-chat',
  templateUrl: '../../../public/assets/svg/icon-group.svg',
})
export class GroupChatIcon {}
