/*
 * Renders icon-cloud-download.svg inline and starts no download by itself.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-cloud-download',
  templateUrl: '../../../public/assets/svg/icon-cloud-download.svg',
})
export class CloudDownloadIcon {}
