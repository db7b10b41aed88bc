import { inflateSync } from 'node:zlib';

/** The words of a PDF that the local server has written, in the order in which they stand. */
export function pdfText(file: Buffer): string {
  const words: string[] = [];
  for (const [, stream] of file.toString('latin1').matchAll(/stream\r?\n([^]*?)\r?\nendstream/g)) {
    const content = inflated(Buffer.from(stream, 'latin1'));
    for (const [, line] of content.matchAll(/\[([^\]]*)\] TJ/g)) {
      const signs = [...line.matchAll(/<([0-9a-f]*)>/g)].map(([, hex]) => hex).join('');
      words.push(Buffer.from(signs, 'hex').toString('latin1'));
    }
  }
  return words.join('\n');
}

/** Empty for a picture. */
function inflated(stream: Buffer): string {
  try {
    return inflateSync(stream).toString('latin1');
  } catch {
    return '';
  }
}
