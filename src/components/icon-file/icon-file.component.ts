import { NgComponentOutlet } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { DocIcon } from '@/icons/icons/doc.icon';
import { DocxIcon } from '@/icons/icons/docx.icon';
import { GifIcon } from '@/icons/icons/gif.icon';
import { JpegIcon } from '@/icons/icons/jpeg.icon';
import { JpgIcon } from '@/icons/icons/jpg.icon';
import { PdfIcon } from '@/icons/icons/pdf.icon';
import { PngIcon } from '@/icons/icons/png.icon';
import { PptIcon } from '@/icons/icons/ppt.icon';
import { PptxIcon } from '@/icons/icons/pptx.icon';
import { XlsIcon } from '@/icons/icons/xls.icon';
import { XlsxIcon } from '@/icons/icons/xlsx.icon';

/** The first name that an extension contains counts, so a longer name stands before its beginning. */
const ICONS = Object.entries({
  xlsx: XlsxIcon,
  xls: XlsIcon,
  pdf: PdfIcon,
  docx: DocxIcon,
  doc: DocIcon,
  gif: GifIcon,
  png: PngIcon,
  pptx: PptxIcon,
  ppt: PptIcon,
  jpg: JpgIcon,
  jpeg: JpegIcon,
});

/** The icon of a file type; none for a type that has no icon. */
@Component({
  selector: 'icon-file-component',
  imports: [NgComponentOutlet],
  template: '<ng-container *ngComponentOutlet="icon()" />',
})
export class IconFileComponent {
  readonly extension = input('');

  protected readonly icon = computed(
    () => ICONS.find(([name]) => this.extension().includes(name))?.[1] ?? null,
  );
}
