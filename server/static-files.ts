import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { compressed } from './compression.ts';
import { TYPES } from './file-types.ts';
import { decodeOrRefuse } from './refusal.ts';
import { ON_DEMAND, SAMPLE_FILES, type Uploads } from './uploads.ts';

/** What is served, by the beginning of the address. The last one takes whatever is left. */
const FOLDERS = [
  { prefix: '/files/', folder: SAMPLE_FILES, startPage: false },
  { prefix: '/workbench/', folder: join(import.meta.dirname, '../dist/workbench/browser'), startPage: true },
  { prefix: '/', folder: join(import.meta.dirname, '../dist/pelomar/browser'), startPage: true },
];

/** Whatever a user has put into a file, it reaches nothing of the application when it is opened. */
const SANDBOX = { 'Content-Security-Policy': 'sandbox', 'X-Content-Type-Options': 'nosniff' };

/** The company's stored files and the built application, whose start page answers for its pages' addresses. */
export async function serveFile(
  pathname: string,
  request: IncomingMessage,
  response: ServerResponse,
  { uploads, compresses }: { readonly uploads: Uploads; readonly compresses: boolean },
): Promise<void> {
  const { prefix, folder, startPage } = FOLDERS.find((entry) => pathname.startsWith(entry.prefix))!;
  const path = normalize(decodeOrRefuse(pathname.slice(prefix.length - 1)));
  const uploaded = prefix === '/files/' ? await uploads.find(path.slice(1)) : undefined;
  const found = uploaded ?? (await stat(join(folder, path)).catch(() => null))?.isFile();
  if (!found && (!startPage || extname(path))) return void response.writeHead(404).end();

  const served = join(folder, found ? path : 'index.html');
  const content = uploaded ?? (await readFile(served));
  const headers = {
    'Content-Type': TYPES[extname(served)] ?? 'application/octet-stream',
    'Cache-Control': cacheControl(served),
    'Accept-Ranges': 'bytes',
    Vary: 'Accept-Encoding',
    ...(uploaded && SANDBOX),
    // Browsers refuse to show a PDF in a sandbox.
    ...(uploaded && extname(served) === '.pdf' && { 'Content-Disposition': 'attachment' }),
  };
  // A player can only jump in a film that it may fetch in parts.
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  const small = compresses && !first && !uploaded && (await compressed(served, content, request));
  if (small)
    return void response.writeHead(200, { ...headers, 'Content-Encoding': small.encoding }).end(small.packed);
  if (!first) return void response.writeHead(200, headers).end(content);
  const part = content.subarray(Number(first), last ? Number(last) + 1 : undefined);
  if (!part.length)
    return void response.writeHead(416, { 'Content-Range': `bytes */${content.length}` }).end();
  const range = `bytes ${first}-${Number(first) + part.length - 1}/${content.length}`;
  response.writeHead(206, { ...headers, 'Content-Range': range }).end(part);
}

function cacheControl(path: string): string {
  if (/-[\w-]{8}\.(js|css|woff2)$/.test(path)) return 'public, max-age=31536000, immutable';
  const changes =
    ['.html', '.json'].includes(extname(path)) || path.startsWith(join(SAMPLE_FILES, ON_DEMAND));
  return changes ? 'no-cache' : 'public, max-age=600';
}
