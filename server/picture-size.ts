export interface Size {
  readonly width: number;
  readonly height: number;
}

/** The pixels of a JPEG, PNG, GIF or WebP picture, read from its head; null for anything else. */
export function pictureSize(content: Buffer): Size | null {
  if (content.length < 30) return null;
  const head = content.toString('latin1', 0, 16);
  if (head.startsWith('\xff\xd8')) return jpegSize(content);
  if (head.startsWith('\x89PNG'))
    return { width: content.readUInt32BE(16), height: content.readUInt32BE(20) };
  if (head.startsWith('GIF8')) return { width: content.readUInt16LE(6), height: content.readUInt16LE(8) };
  return head.slice(8, 15) === 'WEBPVP8' ? webpSize(content, head[15]) : null;
}

/** Segments among the frame headers' numbers that are something else. */
const NO_FRAME = [0xc4, 0xc8, 0xcc];

function jpegSize(content: Buffer): Size | null {
  for (let at = 2; at + 9 <= content.length; at += 2 + content.readUInt16BE(at + 2)) {
    const segment = content[at + 1];
    if (segment >> 4 === 0xc && !NO_FRAME.includes(segment)) {
      return { width: content.readUInt16BE(at + 7), height: content.readUInt16BE(at + 5) };
    }
  }
  return null;
}

/** The extended, the lossless and the lossy form each write it their own way. */
function webpSize(content: Buffer, form: string): Size {
  if (form === 'X') return { width: content.readUIntLE(24, 3) + 1, height: content.readUIntLE(27, 3) + 1 };
  if (form === 'L') {
    const both = content.readUInt32LE(21);
    return { width: (both & 0x3fff) + 1, height: ((both >> 14) & 0x3fff) + 1 };
  }
  return { width: content.readUInt16LE(26) & 0x3fff, height: content.readUInt16LE(28) & 0x3fff };
}
