/*
 * Exposes comment.svg as an element, with its shapes inside the host.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-comment',
  templateUrl: '../../../public/assets/svg/comment.svg',
})
export class CommentIcon {}
