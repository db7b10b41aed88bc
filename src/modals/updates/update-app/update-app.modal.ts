/*
 * Warns of an outdated app, opens the store on request and lets the user check again. The check
 * asks the server for its version, hands it to the comparison with the configured one, and turns
 * the verdict into a warning or into closing the dialog.
 */
import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CONFIG } from '@/config/config';
import { ActionDirective } from '@/directives/action.directive';
import { UpdateService } from '@/providers/update/update.service';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { AppStoreService } from '../app-store.service';
import { compareWithServer } from './compare-with-server';

/** Tells that the app is out of date. It closes only when the server agrees with the installed version. */
@Component({
  selector: 'modal-update-app',
  imports: [ActionDirective, DialogFrame, IonIcon, TranslatePipe],
  templateUrl: './update-app.modal.html',
  styleUrl: './update-app.modal.scss',
})
export class UpdateAppModal {
  readonly dialog = inject<DialogRef>(DialogRef);
  private readonly update = inject(UpdateService);
  private readonly appStore = inject(AppStoreService);
  private readonly notice = inject(NoticeService);

  protected async verifyUpdate(): Promise<void> {
    try {
      const current = await this.update.verifyUpdates();
      // An answer that is not text gives nothing to compare, so the dialog stays open without a
      // message.
      if (typeof current !== 'string') return;
      const result = compareWithServer(CONFIG.APP_CURRENT_VERSION, current);
      if (result === 'older') this.tell('configs.app_out_of_date_upgrade_now');
      // A null verdict passes both checks: an installed 2.999.0 against 2.5.0 neither warns nor
      // closes.
      if (result === 'same') await this.dialog.close();
    } catch {
      this.tell('configs.check_internet');
    }
  }

  protected updateApp(): void {
    this.appStore.openStorePage();
  }

  private tell(text: string): void {
    this.notice.feedbackByKey('common.warning', text);
  }
}
