import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { AuthService } from '@/providers/account/auth.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Ends the session when the user wants it to end. */
@Injectable({ providedIn: 'root' })
export class SignOutService {
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);
  private readonly translate = inject(TranslateService);

  /** Asks first. */
  async signOut(): Promise<void> {
    const answer = await this.notice.showAlert({
      icon: 'info',
      title: this.translate.instant('common.logout_notice_title'),
      text: this.translate.instant('common.logout_notice'),
      buttons: {
        back: { text: this.translate.instant('common.return') },
        confirm: { text: this.translate.instant('common.logout') },
      },
    });
    if (answer !== 'confirm') return;
    await this.auth.logout({ tellServer: !this.platform.isWeb });
    await this.navigation.setRoot('LoginPage');
  }
}
