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
  const probe = createServer().listen(port, '127.0.0.1');
  await once(probe, 'listening');
  const { port: found } = probe.address() as AddressInfo;
  probe.close();
  await once(probe, 'close');
  return found;
}
