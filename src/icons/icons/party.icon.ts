/*
 * Makes icon-party.svg available as an inline drawing under its own tag.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-party',
  templateUrl: '../../../public/assets/svg/icon-party.svg',
})
export class PartyIcon {}
