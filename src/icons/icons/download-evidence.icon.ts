/*
 * Renders download-evidence.svg inline, separate from the drawing DownloadIcon uses.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-download-evidence',
  templateUrl: '../../../public/assets/svg/download-evidence.svg',
})
export class DownloadEvidenceIcon {}
