import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';

/** Where the application is served: at 4200, unless PORT names another. Says at once when that cannot be. */
export async function applicationPort(): Promise<number> {
  const wanted = process.env['PORT'] ?? '4200';
  try {
    return await freePort(Number(wanted));
  } catch {
    console.error(
      `Port ${wanted} is taken or cannot be used. Name another one in PORT, as in: PORT=4242 npm start`,
    );
    process.exit(1);
  }
}

/** The port itself, or any for 0. Rejects where it is not free. */
export async function freePort(port = 0): Promise<number> {
  const found = await listenOnce(port, '127.0.0.1');
  // A browser may take `localhost` for either address. Not every machine has this one.
  await listenOnce(found, '::1').catch((error: NodeJS.ErrnoException) => {
    if (error.code === 'EADDRINUSE') throw error;
  });
  return found;
}

async function listenOnce(port: number, host: string): Promise<number> {
  const probe = createServer().listen(port, host);
  await once(probe, 'listening');
  const { port: found } = probe.address() as AddressInfo;
  probe.close();
  await once(probe, 'close');
  return found;
}
