import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';

/** Packed lightly, it is about as large as the first page's scripts. Checking a page, it works about as long as they do. */
const LIBRARY = gzipSync(readFileSync(new URL(import.meta.resolve('axe-core/axe.min.js'))), { level: 1 });
const PAGE = gzipSync(`<!doctype html>
  ${'<p><label>Nome <input></label> <button>Entrar</button></p>'.repeat(8)}
  <script src="library.js"></script>
  <script>axe.run().then(() => console.info(performance.now()))</script>`);

/** Serves a page without any code of the application, to tell how fast the machine is. Gives its address. */
export async function serveBarePage(): Promise<string> {
  const server = createServer(({ url }, response) => {
    const [type, content] = url === '/' ? ['text/html', PAGE] : ['text/javascript', LIBRARY];
    response.writeHead(200, { 'Content-Type': type, 'Content-Encoding': 'gzip' }).end(content);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  // It ends with the process.
  server.unref();
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}
