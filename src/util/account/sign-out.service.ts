import { inject, Injectable } from '@angular/core';
import { AuthService } from '@/providers/account/auth.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeDialogs } from '@/util/notice/notice-dialogs';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';

interface Leaving {
  /** The server ends the session too. */
  readonly tellServer?: boolean;
  /** The server has ended the session, and the user has not asked for it. */
  readonly hasExpired?: boolean;
  /** Its form opens after the next sign-in. */
  readonly report?: string;
}

/** Ends the session and shows the sign-in page. */
@Injectable({ providedIn: 'root' })
export class SignOutService {
  private readonly auth = inject(AuthService);
  private readonly navigation = inject(NavigationService);
  private readonly notices = inject(NoticeDialogs);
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
    await this.leave({ tellServer: !this.platform.isWeb });
  }

  /** Does not ask. What the last page tells of its failures goes with it. */
  leave({ report, ...ending }: Leaving = {}): Promise<void> {
    const leave = async () => {
      await this.notices.closeAll();
      await this.navigation.setRoot('LoginPage', { report });
    };
    return this.auth.logout({ ...ending, leave });
  }
}
