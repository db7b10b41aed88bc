/*
 * Turns pictures, file names, byte counts, texts and records into the forms that callers show or
 * compare. Nothing is kept between calls, so their order does not matter. The media type and the
 * icon of a file both start from its extension, which is looked up in the tables at the end. An
 * extension that is not listed has a fallback there, but an empty name or one that ends in a dot
 * throws.
 */
import { Injectable } from '@angular/core';
import { fetchedAddress } from '@/util/file/file-names';
import { encodeAsJpeg, loadPicture } from '@/util/photos/picture';

/** Small conversions used all over the application. */
@Injectable({ providedIn: 'root' })
export class HelpersService {
  /** A stored picture as a JPEG data URL. */
  async convertImgToBase64URL(url: string): Promise<string> {
    return encodeAsJpeg(await loadPicture(fetchedAddress(url)));
  }

  /**
   * The address is loaded exactly as given, without the `fetchedAddress` step above.
   */
  async getImageDimensionsFromUrl(url: string): Promise<{ readonly w: number; readonly h: number }> {
    const { naturalWidth: w, naturalHeight: h } = await loadPicture(url);
    return { w, h };
  }

  /** What follows the last "." in lower case, a query included; the whole text when there is no ".". */
  getExtension(file: string): string {
    const extension = /[^.]+$/.exec(file)?.[0];
    if (!extension) throw new Error(`The file name "${file}" has no extension`);
    return extension.toLowerCase();
  }

  /** The media type that a data URL names. */
  getBase64MIMEtype(encoded: unknown): string | null {
    // "data:image/png;base64,AAAA" gives "image/png"; a text with no comma after the type, or
    // anything but a string, gives null.
    const found = typeof encoded === 'string' && /data:([a-z\d]+\/[-.+a-z\d]+).*,/i.exec(encoded);
    return found ? found[1] : null;
  }

  getMIMEtype(file: string): string | null {
    return MEDIA_TYPES[this.getExtension(file)] ?? null;
  }

  /**
   * "photo.JPEG" leads to jpg.svg, and an extension that is not listed to default.svg.
   */
  getIcon(file: string): string {
    const extension = this.getExtension(file);
    return `assets/imgs/extensions/${ICONS[extension] ?? 'default'}.svg`;
  }

  formatBytes(bytes: number | string): string {
    // Text that does not begin with a number counts as 0.
    let size = parseInt(String(bytes), 10) || 0;
    let unit = 0;
    for (; size >= 1024 && unit < UNITS.length - 1; unit++) size /= 1024;
    // One decimal below 10, except for plain bytes: 1536 gives "1.5 KB", 10240 gives "10 KB".
    return `${size.toFixed(unit > 0 && size < 10 ? 1 : 0)} ${UNITS[unit]}`;
  }

  /** Without white space at the ends and with single blanks inside. */
  allTrim(text: string): string {
    return text.replace(/\s+/g, ' ').trim();
  }

  valuesToArray<Value>(record: Readonly<Record<string, Value>>): Value[] {
    return Object.values(record);
  }

  /** Copies what JSON carries. */
  deepCopyObject<Value>(value: Value): Value {
    // Dates come back as strings, and properties that are undefined are lost.
    return JSON.parse(JSON.stringify(value));
  }

  /**
   * The texts are compared, so the same keys in another order count as a difference.
   */
  objectEquals(one: unknown, other: unknown): boolean {
    return JSON.stringify(one) === JSON.stringify(other);
  }

  /** January first, in lower case. */
  getMonthNames(locale = 'pt-br'): string[] {
    const month = new Intl.DateTimeFormat(locale === 'en' ? 'en' : 'pt-BR', { month: 'long' });
    // The first of each month is built and formatted in local time, so the time zone cannot shift
    // the name.
    return Array.from({ length: 12 }, (_, index) => month.format(new Date(2000, index)).toLowerCase());
  }
}

const UNITS = ['bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB'];

const MEDIA_TYPES: Readonly<Record<string, string | undefined>> = {
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  bmp: 'image/bmp',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  pdf: 'application/pdf',
  txt: 'text/plain',
  rtf: 'application/rtf',
  mp4: 'video/mp4',
  avi: 'video/x-msvideo',
  m3u8: 'application/x-mpegURL',
  wmv: 'video/x-ms-wmv',
  mov: 'video/quicktime',
  mpeg: 'video/mpeg',
  flv: 'video/x-flv',
  '3gp': 'video/3gpp',
};

/** The icon's name by extension. */
const ICONS: Readonly<Record<string, string | undefined>> = {
  png: 'png',
  jpg: 'jpg',
  jpeg: 'jpg',
  bmp: 'bmp',
  doc: 'doc',
  docx: 'docx',
  xls: 'xls',
  xlsx: 'xlsx',
  ppt: 'ppt',
  pptx: 'ppt',
  pdf: 'pdf',
  txt: 'txt',
  rtf: 'rtf',
};
