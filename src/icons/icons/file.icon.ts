/*
 * Renders icon-file.svg, while named file types have drawings under icon-files.
 */
import { Component } from '@angular/core';

@Component({
  selector: 'icon-file',
  templateUrl: '../../../public/assets/svg/icon-file.svg',
})
export class FileIcon {}
