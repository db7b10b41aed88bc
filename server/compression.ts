import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';

/** The better one first. */
const ENCODINGS = [
  { name: 'br', pack: promisify(brotliCompress) },
  { name: 'gzip', pack: promisify(gzip) },
];

/** By encoding and path; with its content, because a new build may replace a file while the server runs. */
const kept = new Map<string, { readonly content: Buffer; readonly packed: Promise<Buffer> }>();

/** A text file in the best encoding that the browser takes, made once. Pictures, films and fonts gain nothing. */
export async function compressed(
  path: string,
  content: Buffer,
  request: IncomingMessage,
): Promise<{ encoding: string; packed: Buffer } | null> {
  const accepted = request.headers['accept-encoding']?.split(/[\s,;]+/) ?? [];
  const encoding = ENCODINGS.find(({ name }) => accepted.includes(name));
  if (!encoding || !/\.(css|html|js|json|svg)$/.test(path)) return null;

  const key = `${encoding.name} ${path}`;
  const known = kept.get(key);
  const file = known?.content.equals(content) ? known : { content, packed: encoding.pack(content) };
  kept.set(key, file);
  return { encoding: encoding.name, packed: await file.packed };
}
