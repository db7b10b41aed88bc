import { inject, Injectable } from '@angular/core';
import { AuthService } from '@/providers/account/auth.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Ends the session when the user wants it to end. */
@Injectable({ providedIn: 'root' })
export class SignOutService {
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(NavigationService);
  private readonly questions = inject(QuestionService);
  private readonly platform = inject(PlatformService);

  /** Asks first. */
  async signOut(): Promise<void> {
    const agrees = await this.questions.confirm({
      title: 'common.logout_notice_title',
      message: 'common.logout_notice',
      confirm: 'common.logout',
      cancel: 'common.return',
    });
    if (!agrees) return;
    await this.auth.logout({ tellServer: !this.platform.isWeb });
    await this.navigation.setRoot('LoginPage');
  }
}
