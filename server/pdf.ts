import dayjs from 'dayjs';
import { escapeTypedSigns } from '../src/util/markup/typed-signs.ts';
import type { Uploads } from './uploads.ts';

const MARGIN = 48;
const GAP = 12;
const COLOURS = { brand: '#063dfe', ink: '#1e2834', muted: '#55657a', line: '#dce2ea', ground: '#edf0f4' };

export interface PdfPhoto {
  readonly url: string;
  readonly caption?: string;
}

export interface PdfColumn {
  readonly title: string;
  /** Its share of the page's width; the shares add up to 1. */
  readonly share: number;
}

/** A document that the server writes: headings, text, photos and tables, one below the other on A4. */
export class Pdf {
  private readonly doc: PDFKit.PDFDocument;
  private readonly uploads: Uploads;
  /** As data URLs, by which the library embeds each picture once however often it is shown. */
  private readonly pictures = new Map<string, string>();

  private constructor(doc: PDFKit.PDFDocument, uploads: Uploads) {
    this.doc = doc;
    this.uploads = uploads;
  }

  /** `kind` says what it is, above the title and at the foot of each page. */
  static async begin(kind: string, title: string, uploads: Uploads): Promise<Pdf> {
    // Loaded here, or every start of the server would pay for it.
    const { default: Document } = await import('pdfkit');
    const info = { Title: title, Subject: kind };
    const pdf = new Pdf(new Document({ size: 'A4', margin: MARGIN, bufferPages: true, info }), uploads);
    pdf.write(kind.toUpperCase(), 'Helvetica-Bold', 10, COLOURS.brand);
    pdf.write(title, 'Helvetica-Bold', 24);
    return pdf;
  }

  /** It never stands alone at the foot of a page: `room` (points) of what follows fits below it. */
  heading(text: string, room = 80): void {
    this.doc.y += GAP;
    this.makeRoom(room + 30);
    this.write(text, 'Helvetica-Bold', 15, COLOURS.brand);
  }

  subheading(text: string, room = 80): void {
    this.makeRoom(room + 20);
    this.write(text, 'Helvetica-Bold', 11);
  }

  text(text: string): void {
    if (text) this.write(text, 'Helvetica', 11);
  }

  note(text: string): void {
    this.write(text, 'Helvetica', 9, COLOURS.muted);
  }

  /** In rows of frames that are `height` points high, each photo whole. */
  async photos(
    photos: readonly PdfPhoto[],
    { columns, height }: { columns: number; height: number },
  ): Promise<void> {
    const { doc } = this;
    const width = (this.width - GAP * (columns - 1)) / columns;
    for (let first = 0; first < photos.length; first += columns) {
      const row = photos.slice(first, first + columns);
      doc.font('Helvetica').fontSize(9);
      const captions = row.map(({ caption = '' }) => printable(caption));
      const below = Math.max(...captions.map((caption) => doc.heightOfString(caption, { width })));
      this.makeRoom(height + below + GAP);
      const top = doc.y;
      for (const [place, { url }] of row.entries()) {
        const left = MARGIN + place * (width + GAP);
        await this.picture(url, left, top, [width, height]);
        doc.fillColor(COLOURS.muted).text(captions[place], left, top + height + 4, { width });
      }
      doc.y = top + height + below + GAP;
    }
  }

  /** Each row is one line; the head stands again on every page. */
  table(columns: readonly PdfColumn[], rows: readonly (readonly string[])[]): void {
    const { doc } = this;
    const height = 18;
    const line = (cells: readonly string[], font: string) => {
      const top = doc.y;
      let left = MARGIN;
      doc.font(font).fontSize(9).fillColor(COLOURS.ink);
      for (const [place, { share }] of columns.entries()) {
        const cell = { width: share * this.width - 6, height: 11, ellipsis: true };
        doc.text(printable(cells[place]), left, top + 5, cell);
        left += share * this.width;
      }
      doc.y = top + height;
      doc.moveTo(MARGIN, doc.y).lineTo(left, doc.y).lineWidth(0.5).stroke(COLOURS.line);
    };
    for (const [place, row] of rows.entries()) {
      if (this.makeRoom(2 * height) || place === 0)
        line(
          columns.map(({ title }) => title),
          'Helvetica-Bold',
        );
      line(row, 'Helvetica');
    }
    doc.y += GAP;
  }

  async end(): Promise<Buffer> {
    const { doc } = this;
    const { count } = doc.bufferedPageRange();
    const written = `${doc.info.Subject} · ${dayjs().format('DD/MM/YYYY HH:mm')}`;
    for (let page = 0; page < count; page++) {
      doc.switchToPage(page);
      doc.font('Helvetica').fontSize(8).fillColor(COLOURS.muted);
      doc.text(`${written} · ${page + 1}/${count}`, MARGIN, doc.page.height - 32, { lineBreak: false });
    }
    doc.end();
    const chunks: Buffer[] = [];
    for await (const chunk of doc) chunks.push(chunk as Buffer);
    return Buffer.concat(chunks);
  }

  private get width(): number {
    return this.doc.page.width - 2 * MARGIN;
  }

  /** True when that took a new page. */
  private makeRoom(height: number): boolean {
    const isFull = this.doc.y + height > this.doc.page.height - MARGIN;
    if (isFull) this.doc.addPage();
    return isFull;
  }

  private write(text: string, font: string, size: number, colour = COLOURS.ink): void {
    const { doc } = this;
    doc.font(font).fontSize(size).fillColor(colour);
    doc.text(printable(text), MARGIN, doc.y, { width: this.width, lineGap: 2 });
    doc.y += GAP / 2;
  }

  /** The library reads only JPEG and PNG; the frame of any other picture says so. */
  private async picture(url: string, left: number, top: number, fit: [number, number]): Promise<void> {
    const { doc, pictures } = this;
    if (!pictures.has(url))
      pictures.set(url, `data:image;base64,${(await this.uploads.read(url)).toString('base64')}`);
    doc.rect(left, top, ...fit).fill(COLOURS.ground);
    try {
      doc.image(pictures.get(url)!, left, top, { fit, align: 'center', valign: 'center' });
    } catch {
      const middle = top + fit[1] / 2;
      doc
        .fillColor(COLOURS.muted)
        .text('Veja esta foto no aplicativo', left, middle, { width: fit[0], align: 'center' });
    }
  }
}

const ENTITIES: Readonly<Record<string, string>> = {
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  '#39': "'",
  nbsp: ' ',
};

/** What the editor wrote, with its paragraphs and lists as lines. */
export function plainText(markup: string): string {
  return escapeTypedSigns(markup)
    .replace(/<li\b[^>]*>/g, '• ')
    .replace(/<br\s*\/?>|<\/(p|li|div|h\d)>/g, '\n')
    .replace(/<[^>]*>/g, '')
    .replace(/&(amp|lt|gt|quot|#39|nbsp);/g, (_, name: string) => ENTITIES[name])
    .trim();
}

/** The fonts that every reader has know Western letters only: an emoji would come out as noise. */
function printable(text: string): string {
  return text.normalize().replace(/[^\n -~\u00a0-ÿ•–—‘’“”…€]/gu, '');
}
