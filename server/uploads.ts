import type { Supply } from './company/supply.ts';
import { Refusal } from './router.ts';

/** Files that users sent, by their path below "/files/". They live as long as the server. */
export class Uploads {
  private readonly files = new Map<string, Buffer>();
  private readonly supply: Supply;

  constructor(supply: Supply) {
    this.supply = supply;
  }

  /** Keeps a file that came as a data URL and gives its address. */
  keep(dataUrl: unknown): string {
    const [, subtype, content] = /^data:\w+\/([\w.+-]+)[^,]*;base64,(.+)$/s.exec(String(dataUrl)) ?? [];
    if (!content) throw new Refusal(400, 'Este tipo de arquivo não é aceito');
    const path = `uploads/${this.supply.nextId()}.${ENDINGS[subtype] ?? subtype}`;
    this.files.set(path, Buffer.from(content, 'base64'));
    return this.supply.file(path);
  }

  find(path: string): Buffer | undefined {
    return this.files.get(path);
  }
}

/** Where the type's name is not the file's ending. */
const ENDINGS: Readonly<Record<string, string>> = {
  jpeg: 'jpg',
  'svg+xml': 'svg',
  mpeg: 'mp3',
  'vnd.openxmlformats-officedocument.spreadsheetml.sheet': 'xlsx',
  'vnd.openxmlformats-officedocument.wordprocessingml.document': 'docx',
};
