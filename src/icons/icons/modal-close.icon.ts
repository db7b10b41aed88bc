/*
 * Draws icon-modal-close.svg inline; closing the modal is up to its user.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-modal-close',
  templateUrl: '../../../public/assets/svg/icon-modal-close.svg',
})
export class ModalCloseIcon {}
