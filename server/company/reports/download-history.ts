import type { World } from '../../world.ts';
import type { StoredUser } from '../account/users.ts';
import type { Network } from '../network.ts';
import { notify } from '../notifications/notifications.ts';
import { companyState, worldState } from '../state.ts';
import type { Supply } from '../supply.ts';
import { GeneratedFile, type Order, type Past } from './generated-file.ts';
import { writeSamples } from './sample-files.ts';

const DAY = 24 * 60 * 60 * 1000;

const NEWS = {
  success: {
    title: 'Seu arquivo está pronto',
    body: '<p>Baixe agora ou mais tarde, no histórico de downloads.</p>',
  },
  'pre-expired': {
    title: 'Seu arquivo será removido em breve',
    body: '<p>Ainda dá tempo de baixar, no histórico de downloads.</p>',
  },
} as const;

/** The files whose e-mailed link leads to the application, by its hash. Whoever has the link needs no session. */
const linksOf = worldState(() => new Map<string, GeneratedFile>());

/** The files that a company's users have asked for. Each is written, announced and after some days removed. */
export class DownloadHistory {
  /** The milliseconds that a file stays in a status. A test changes them, or calls `moveOn`. */
  readonly pace: Partial<Record<GeneratedFile['status'], number>> = {
    processing: 4000,
    success: 5 * DAY,
    'pre-expired': 2 * DAY,
  };
  private readonly files: GeneratedFile[] = [];
  private readonly timers = new Map<GeneratedFile, NodeJS.Timeout>();
  private readonly network: Network;
  private readonly nextId: Supply['nextId'];
  private samples?: Promise<unknown>;

  constructor(network: Network, nextId: Supply['nextId']) {
    this.network = network;
    this.nextId = nextId;
  }

  /** Newest first. The samples that are ready are written for the first who looks. */
  async all(): Promise<readonly GeneratedFile[]> {
    const isUnwritten = ({ status, deletedAt, stored }: GeneratedFile) =>
      !stored && !deletedAt && (status === 'success' || status === 'pre-expired');
    this.samples ??= Promise.all(
      this.files.filter(isUnwritten).map(async (file) => {
        if (await this.write(file)) this.schedule(file);
      }),
    );
    await this.samples;
    return this.files.toSorted((a, b) => b.requestedAt - a.requestedAt);
  }

  /** Begins to generate a file, and tells the user by notification and e-mail when it is ready. */
  add(user: StoredUser, order: Order, past?: Past): GeneratedFile {
    const file = new GeneratedFile(this.nextId(), user, order, past);
    this.files.push(file);
    if (order.request) linksOf(this.network.world).set(file.hash, file);
    if (!past) this.schedule(file);
    return file;
  }

  /** Generates it again, with what there is to tell by now. */
  regenerate(file: GeneratedFile): void {
    if (file.status === 'processing') return;
    this.remove(file);
    file.deletedAt = null;
    file.requestedAt = Date.now();
    file.status = 'processing';
    this.schedule(file);
  }

  /** Takes a file to its next status at once. */
  async moveOn(file: GeneratedFile): Promise<void> {
    clearTimeout(this.timers.get(file));
    if (file.status === 'processing') {
      if (await this.write(file)) this.announce(file, 'success');
    } else if (file.status === 'success') {
      this.announce(file, 'pre-expired');
    } else if (file.status === 'pre-expired') {
      this.remove(file);
      file.status = 'expired';
    }
    this.schedule(file);
  }

  private schedule(file: GeneratedFile): void {
    const time = file.deletedAt ? undefined : this.pace[file.status];
    if (time !== undefined) this.timers.set(file, setTimeout(() => void this.moveOn(file), time).unref());
  }

  private async write(file: GeneratedFile): Promise<boolean> {
    const { order } = file;
    try {
      file.stored = this.network.world.uploads.store(await order.write(), `.${order.format}`);
    } catch (error) {
      console.error(error);
      file.status = 'error';
    }
    return file.stored !== null;
  }

  private announce(file: GeneratedFile, status: keyof typeof NEWS): void {
    const { address, tell } = this.network.world;
    const { user, order, hash } = file;
    const { url } = file.stored!;
    file.status = status;
    notify(this.network, [user], 'HistoryNotification', {
      ...NEWS[status],
      status,
      url,
      history_download_id: file.id,
      notification_type: order.type,
    });
    if (status !== 'success') return;
    tell(`E-mail para ${user.email}: baixe em ${order.request ? `${address}/DownloadPage/${hash}` : url}`);
  }

  private remove(file: GeneratedFile): void {
    clearTimeout(this.timers.get(file));
    if (file.stored) this.network.world.uploads.remove(file.stored);
    file.stored = null;
    file.deletedAt ??= Date.now();
  }
}

export const downloadHistoryOf = companyState((network, supply) => {
  const history = new DownloadHistory(network, supply.nextId);
  writeSamples(history, network);
  return history;
});

export function findByHash(world: World, hash: string): GeneratedFile | undefined {
  return linksOf(world).get(hash);
}
