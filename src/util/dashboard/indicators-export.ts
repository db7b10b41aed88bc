import { inject } from '@angular/core';
import { Action } from '@/util/failure/action';
import { StoredFileService } from '@/util/file/stored-file.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';

/** Has the indicators written as a spreadsheet, and brings it to the user. */
export class IndicatorsExport {
  private readonly files = inject(StoredFileService);
  private readonly navigation = inject(NavigationService);
  private readonly tracking = inject(UsageTrackingService);
  private readonly isWeb = inject(PlatformService).isWeb;
  private readonly writing = new Action({ coversScreen: true });

  /** Without a path the server is still at it, and will send the link by e-mail. */
  async run(write: () => Promise<{ readonly path?: string | null }>): Promise<void> {
    let path: string | null | undefined;
    if (!(await this.writing.run(async () => ({ path } = await write())))) return;
    if (!path) await this.navigation.openDialog('GeneratingReportModal', { isWeb: this.isWeb });
    else if (await this.files.openGenerated(path, 'indicadores')) {
      this.tracking.action('Exportou excel de indicadores');
    }
  }
}
