import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { UpdateService } from '@/providers/update/update.service';
import { phoneFrame } from '@/util/device/phone-frame';
import { onBackButton } from '@/util/navigation/back-button';
import { PlatformService } from '@/util/platform/platform.service';

/** Stops an app that is older than the server still serves. Only a new version leads on from here. */
@Component({
  selector: 'modal-force-update-app',
  imports: [IonContent, PMIcon, TranslatePipe],
  templateUrl: './force-update-app.modal.html',
  styleUrl: './force-update-app.modal.scss',
})
export class ForceUpdateAppModal {
  private readonly platform = inject(PlatformService);
  private readonly update = inject(UpdateService);

  constructor() {
    onBackButton(() => undefined);
  }

  ionViewWillEnter(): void {
    if (this.platform.isApp) void phoneFrame.colourStatusBar('#1e2834');
  }

  protected updateApp(): void {
    this.update.openStorePage();
  }
}
