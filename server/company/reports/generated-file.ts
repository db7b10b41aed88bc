import { randomUUID } from 'node:crypto';
import type { ReportData } from '../../../src/interfaces/reports/report-data.ts';
import type { StoredFile } from '../../uploads.ts';
import type { StoredUser } from '../account/users.ts';

/** What is to be written. */
export interface Order {
  readonly type: ReportData['type'];
  readonly format: 'pdf' | 'xlsx' | 'zip';
  readonly covers: {
    readonly manuals?: number;
    readonly announcements?: number;
    readonly photos?: number;
    readonly stars?: number;
    readonly stores?: number;
  };
  /** With it the e-mailed link leads to the application, which can fill the form of the report again. */
  readonly request?: unknown;
  /** Called anew each time the file is generated. If it fails, so has the file. */
  write(): Promise<Buffer>;
}

/** How a sample stands when the server starts. */
export type Past = Pick<GeneratedFile, 'status' | 'requestedAt' | 'deletedAt'>;

/** A file that the server generates in the background. `DownloadHistory` takes it from one status to the next. */
export class GeneratedFile {
  readonly id: number;
  /** The e-mailed link carries it. */
  readonly hash = randomUUID();
  readonly user: StoredUser;
  readonly order: Order;
  status: ReportData['status'];
  /** Milliseconds. */
  requestedAt: number;
  /** Milliseconds; null while the file exists or has yet to be written. */
  deletedAt: number | null;
  stored: StoredFile | null = null;

  constructor(id: number, user: StoredUser, order: Order, past?: Past) {
    this.id = id;
    this.user = user;
    this.order = order;
    this.status = past?.status ?? 'processing';
    this.requestedAt = past?.requestedAt ?? Date.now();
    this.deletedAt = past?.deletedAt ?? null;
  }
}
