/*
 * Draws icon-refresh.svg inline, with no spinning or loading state here.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-refresh',
  templateUrl: '../../../public/assets/svg/icon-refresh.svg',
})
export class RefreshIcon {}
