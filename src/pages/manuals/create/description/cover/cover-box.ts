/*
 * Gives its template the cover object of the injected ManualWizard and the platform flag.
 * Choosing, cropping and drawing all happen in that shared object, so the box can be destroyed and
 * built again without losing a photo already chosen.
 */
import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { UploadTileComponent } from '@/components/upload-tile/upload-tile.component';
import { PlatformService } from '@/util/platform/platform.service';
import { ManualWizard } from '../../manual-wizard';

@Component({
  selector: 'wizard-cover-box',
  imports: [IonIcon, PhotoTileComponent, TranslatePipe, UploadTileComponent],
  templateUrl: './cover-box.html',
  styleUrl: './cover-box.scss',
  host: { class: 'pm-field' },
})
export class CoverBox {
  protected readonly cover = inject(ManualWizard).cover;
  protected readonly isWeb = inject(PlatformService).isWeb;
}
