/*
 * Renders icon-download.svg inline; any download behaviour belongs to the surrounding template.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-download',
  templateUrl: '../../../public/assets/svg/icon-download.svg',
})
export class DownloadIcon {}
