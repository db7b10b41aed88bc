import { inject } from '@angular/core';
import type { GeneratedSheet, SheetUpload } from '@/interfaces/shipments/spreadsheets';
import { Action } from '@/util/failure/action';
import { FileChoiceService } from '@/util/file/file-choice.service';
import { storedAddress } from '@/util/file/file-names';
import { StoredFileService } from '@/util/file/stored-file.service';
import { SHEET_TYPES, sheetUpload } from './sheet-upload';

/**
 * Brings a shipment's spreadsheets to the user and takes theirs. Created while its page is, which says how it tells of
 * a failure (`message` is markup).
 */
export class Spreadsheets {
  private readonly fileChoice = inject(FileChoiceService);
  private readonly storedFiles = inject(StoredFileService);
  private readonly exporting = new Action({ coversScreen: true, onFailure: () => this.tellExportFailure() });

  constructor(private readonly tell: (title: string, message: string) => void) {}

  /** Call it within the press. Nothing when the chooser was left, or when the user has been told why not. */
  async choose(): Promise<SheetUpload | undefined> {
    const tellRefusal = () =>
      this.tell('Observe o tipo de arquivo!', 'São aceitas apenas as extensões XLS e XLSX.');
    const file = await this.fileChoice.chooser({ types: [...SHEET_TYPES].flat(), tellRefusal });
    const upload = file && sheetUpload(file);
    if (file && !upload) tellRefusal();
    return upload;
  }

  /** Has the server write a sheet, and opens it. The installed app saves it as `name`. */
  async download(write: () => Promise<GeneratedSheet>, name: string): Promise<void> {
    let address: string | null = null;
    if (!(await this.exporting.run(async () => (address = storedAddress((await write()).path))))) return;
    if (!address || !(await this.storedFiles.openGenerated(address, name))) this.tellExportFailure();
  }

  private tellExportFailure(): void {
    this.tell(
      'Ops!',
      'Não foi possível concuir a exportação dos dados do envio, tente novamente mais tarde.',
    );
  }
}
