import { randomUUID } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import type { Supply } from './company/supply.ts';
import { UPLOAD_TYPES } from './file-types.ts';
import { pictureSize, type Size } from './picture-size.ts';
import { Refusal } from './refusal.ts';

export interface StoredFile {
  readonly url: string;
  /** Below the address of the file storage. */
  readonly path: string;
  readonly bytes: number;
}

export interface Picture extends Size {
  readonly url: string;
}

export const MEGABYTE = 1024 * 1024;
const LARGEST_PICTURE = 10 * MEGABYTE;

/** Where the sample company's files lie. */
export const SAMPLE_FILES = join(import.meta.dirname, 'files');

/** The folder of the files that may differ each time they are fetched. */
export const ON_DEMAND = 'on-demand';

const ENDINGS = new Map([
  ...Object.entries(UPLOAD_TYPES).map(([ending, type]) => [type, ending] as const),
  // As some browsers name them.
  ['application/x-zip-compressed', '.zip'],
  ['audio/mp3', '.mp3'],
  ['audio/vnd.dlna.adts', '.aac'],
  ['audio/x-aiff', '.aiff'],
  ['audio/x-m4a', '.m4a'],
  ['audio/x-wav', '.wav'],
  ['video/avi', '.avi'],
]);

/** Files that users sent or the server wrote, by their path below "/files/". They live as long as the server. */
export class Uploads {
  private readonly files = new Map<string, Buffer>();
  private readonly writers = new Map<string, () => Promise<Buffer>>();
  private readonly file: Supply['file'];

  constructor(file: Supply['file']) {
    this.file = file;
  }

  /**
   * Keeps a file that came as a data URL. An unknown type is refused with 400, too many bytes with 406. The file's
   * `name` tells the type where the sender's device did not know it.
   */
  keep(dataUrl: string, mostBytes = Infinity, name = ''): StoredFile {
    const { content, ending } = decode(dataUrl, mostBytes, extname(name).toLowerCase());
    return this.store(content, ending);
  }

  /** The same for what must be a picture. */
  keepPicture(dataUrl: string): StoredFile & Picture {
    const { content, ending } = decode(dataUrl, LARGEST_PICTURE);
    const size = UPLOAD_TYPES[ending].startsWith('image/') && pictureSize(content);
    if (!size) throw new Refusal(400, 'Este arquivo não é uma imagem');
    return { ...this.store(content, ending), ...size };
  }

  /** Keeps what the server has written itself, such as a report; `ending` is ".pdf" or the like. */
  store(content: Buffer, ending: string): StoredFile {
    const path = `uploads/${randomUUID()}${ending}`;
    this.files.set(path, content);
    return { url: this.file(path), path, bytes: content.length };
  }

  remove({ path }: StoredFile): void {
    this.files.delete(path);
  }

  /** The address of a file that is written whenever somebody fetches it. */
  offer(write: () => Promise<Buffer>, ending: string): string {
    const path = `${ON_DEMAND}/${randomUUID()}${ending}`;
    this.writers.set(path, write);
    return this.file(path);
  }

  async find(path: string): Promise<Buffer | undefined> {
    return this.files.get(path) ?? this.writers.get(path)?.();
  }

  /** What stands behind an address that the server has given out, a sample's too. */
  async read(url: string): Promise<Buffer> {
    const path = url.slice(this.file('').length);
    return (await this.find(path)) ?? readFile(join(SAMPLE_FILES, path));
  }
}

function decode(dataUrl: string, mostBytes: number, named = ''): { content: Buffer; ending: string } {
  const [head, type] = /^data:([^;,]*)[^,]*;base64,/.exec(dataUrl.slice(0, 200)) ?? [];
  const ending = head && (ENDINGS.get(type) ?? (named in UPLOAD_TYPES && named));
  if (!ending) throw new Refusal(400, 'Este tipo de arquivo não é aceito');
  const content = Buffer.from(dataUrl.slice(head.length), 'base64');
  if (content.length > mostBytes) throw new Refusal(406, 'O arquivo é grande demais');
  return { content, ending };
}
