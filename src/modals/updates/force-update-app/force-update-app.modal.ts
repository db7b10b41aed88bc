import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { AppStoreService } from '../app-store.service';

/** Stops an app that is older than the server still serves. Only a new version leads on from here. */
@Component({
  selector: 'modal-force-update-app',
  imports: [DialogFrame, PMIcon, TranslatePipe],
  templateUrl: './force-update-app.modal.html',
  styleUrl: './force-update-app.modal.scss',
})
export class ForceUpdateAppModal {
  private readonly appStore = inject(AppStoreService);

  constructor() {
    usePhoneFrame({ statusBar: 'dark' });
  }

  protected updateApp(): void {
    this.appStore.openStorePage();
  }
}
