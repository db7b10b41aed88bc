/*
 * Draws icon-edit-members-group.svg, whose name says group where the tag says chat.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-edit-members-chat',
  templateUrl: '../../../public/assets/svg/icon-edit-members-group.svg',
})
export class EditMembersChatIcon {}
