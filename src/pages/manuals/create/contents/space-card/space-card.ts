import { Component, computed, inject, input, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { FoldButtonComponent } from '@/components/fold-button/fold-button.component';
import { EntryTileComponent } from '@/components/manuals/entry-tile/entry-tile.component';
import { PhotoGridComponent } from '@/components/photo-grid/photo-grid.component';
import { ReorderHandleComponent } from '@/components/reorder-list/reorder-handle.component';
import { UploadTileComponent } from '@/components/upload-tile/upload-tile.component';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import type { SpaceEntry } from '@/util/manuals/space-entry';
import { PlatformService } from '@/util/platform/platform.service';
import { ManualWizard } from '../../manual-wizard';
import { ExecutionFlag } from '../execution-flag';
import { SpaceGroups } from './space-groups';

/** One space of the manual: its groups and its tasks. */
@Component({
  selector: 'wizard-space-card',
  imports: [
    EntryTileComponent,
    ExecutionFlag,
    FoldButtonComponent,
    IonIcon,
    NormalizeNamePipe,
    PhotoGridComponent,
    ReorderHandleComponent,
    SpaceGroups,
    TranslatePipe,
    UploadTileComponent,
  ],
  templateUrl: './space-card.html',
  styleUrl: './space-card.scss',
})
export class SpaceCard {
  readonly space = input.required<SpaceEntry>();

  protected readonly wizard = inject(ManualWizard);
  protected readonly isWeb = inject(PlatformService).isWeb;

  protected readonly open = signal(true);
  protected readonly execution = computed(() => this.wizard.dynamic.executionOf(this.space()));

  protected toggleSpaceSection(): void {
    this.open.update((isOpen) => !isOpen);
  }
}
