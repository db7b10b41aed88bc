/*
 * Shows a heading beside two buttons and passes each press on as an output, so that choosing a
 * file and fetching the model are left to whoever listens. The heading is used twice: as the
 * visible text, and as the accessible name of the group that the host element forms.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { DownloadIcon } from '@/icons/icons/download.icon';
import { ImportPaperIcon } from '@/icons/icons/import-paper.icon';

/** Offers the import of a spreadsheet, and its model. */
@Component({
  selector: 'shipment-sheet-buttons',
  imports: [DownloadIcon, ImportPaperIcon, TranslatePipe],
  template: `
    <span class="name pm-row">
      <icon-import-paper aria-hidden="true" />
      {{ heading() }}
    </span>
    <span class="pm-row wraps">
      <button type="button" class="pm-button quiet small" (click)="choose.emit()">
        {{ 'common.select_file' | translate }}
      </button>
      <button type="button" class="pm-button link small" (click)="download.emit()">
        <icon-download aria-hidden="true" />
        {{ 'common.download_our_model' | translate }}
      </button>
    </span>
  `,
  styles: `
    .name {
      --icon-color: var(--pm-primary);
      --icon-width: 20px;

      flex: auto;
      font-size: var(--pm-text-sm);
      font-weight: 600;
    }
  `,
  host: { class: 'pm-row wraps', role: 'group', '[attr.aria-label]': 'heading()' },
})
export class SheetButtons {
  readonly heading = input.required<string>();
  /**
   * Neither output carries a value: a listener learns only that the button was pressed, and no
   * file comes with it.
   */
  readonly choose = output();
  readonly download = output();
}
