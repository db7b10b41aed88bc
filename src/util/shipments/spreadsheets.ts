import { inject } from '@angular/core';
import type { GeneratedSheet, SheetUpload } from '@/interfaces/shipments/spreadsheets';
import { FileChoiceService } from '@/util/file/file-choice.service';
import { FileExport } from '@/util/file/file-export';
import { storedAddress } from '@/util/file/file-names';
import { SHEET_TYPES, sheetUpload } from './sheet-upload';

const EXPORT_FAILED = 'Não foi possível concuir a exportação dos dados do envio, tente novamente mais tarde.';

/**
 * Brings a shipment's spreadsheets to the user and takes theirs. Created while its page is, which says how it tells of
 * a failure (`message` is markup).
 */
export class Spreadsheets {
  private readonly fileChoice = inject(FileChoiceService);
  private readonly exporting = new FileExport(() => this.tell('Ops!', EXPORT_FAILED));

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

  /** Has the server write a sheet, which is saved as `name`. */
  download(write: () => Promise<GeneratedSheet>, name: string): Promise<void> {
    return this.exporting.run(async () => storedAddress((await write()).path), name);
  }
}
