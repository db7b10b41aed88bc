import { inject } from '@angular/core';
import { Action } from '@/util/failure/action';
import { StoredFileService } from './stored-file.service';

/** Has the server write a file, behind the loading notice and one at a time, and brings it to the user. */
export class FileExport {
  private readonly files = inject(StoredFileService);
  private readonly writing = new Action({ coversScreen: true, onFailure: (error) => this.onFailure(error) });

  /** `onFailure` tells that the file has not arrived, for whatever reason, a 401 included. */
  constructor(private readonly onFailure: (error?: unknown) => unknown) {}

  /** `write` gives the file's address, or null for one that is of no use. It is saved as `name`. */
  async run(write: () => Promise<string | null>, name: string): Promise<void> {
    let address: string | null = null;
    if (!(await this.writing.run(async () => (address = await write())))) return;
    if (!address || !(await this.files.openGenerated(address, name, { showError: false }))) this.onFailure();
  }
}
