import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';

/** What is served, by the beginning of the address. The last one takes whatever is left. */
const FOLDERS = [
  { prefix: '/files/', folder: join(import.meta.dirname, 'files'), startPage: false },
  { prefix: '/workbench/', folder: join(import.meta.dirname, '../dist/workbench/browser'), startPage: true },
  { prefix: '/', folder: join(import.meta.dirname, '../dist/pelomar/browser'), startPage: true },
];

const TYPES: Readonly<Record<string, string>> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.wav': 'audio/wav',
  '.webm': 'video/webm',
  '.woff2': 'font/woff2',
  '.xlsx': 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

/** The company's stored files and the built application, whose start page answers for its pages' addresses. */
export async function serveFile(pathname: string, response: ServerResponse): Promise<void> {
  const { prefix, folder, startPage } = FOLDERS.find((entry) => pathname.startsWith(entry.prefix))!;
  const path = normalize(decodeURIComponent(pathname.slice(prefix.length - 1)));
  const found = (await stat(join(folder, path)).catch(() => null))?.isFile();
  if (!found && (!startPage || extname(path))) {
    response.writeHead(404).end();
    return;
  }
  const served = join(folder, found ? path : 'index.html');
  response.writeHead(200, {
    'Content-Type': TYPES[extname(served)] ?? 'application/octet-stream',
    'Cache-Control': cacheControl(served),
    'Access-Control-Allow-Origin': '*',
  });
  createReadStream(served).pipe(response);
}

function cacheControl(path: string): string {
  if (/-[\w-]{8}\.(js|css|woff2)$/.test(path)) return 'public, max-age=31536000, immutable';
  return ['.html', '.json'].includes(extname(path)) ? 'no-cache' : 'public, max-age=600';
}
