import type { IncomingMessage } from 'node:http';
import { gzipSync } from 'node:zlib';

/** By path; with its content, because a new build may replace a file while the server runs. */
const kept = new Map<string, { readonly content: Buffer; readonly packed: Buffer }>();

/** Pictures, films and fonts are compressed already. */
export function isWorthCompressing(path: string, request: IncomingMessage): boolean {
  return /\.(css|html|js|json|svg)$/.test(path) && /\bgzip\b/.test(request.headers['accept-encoding'] ?? '');
}

/** The content of a file as gzip, made once. */
export function compressed(path: string, content: Buffer): Buffer {
  const known = kept.get(path);
  if (known?.content.equals(content)) return known.packed;
  const packed = gzipSync(content);
  kept.set(path, { content, packed });
  return packed;
}
