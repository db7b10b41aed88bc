/*
 * Drives the account page, where the user changes the language, asks for a new password, opens the
 * terms or goes to the device's settings for the app. User and language come from the session,
 * while a local signal holds the language picked here and feeds the password request and the terms
 * dialog. Each slow action runs under a loading notice with its own handling of failure. A change
 * of language is shown first and taken back if a later step rejects.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { SignOutService } from '@/util/account/sign-out.service';
import { CONFIG } from '@/config/config';
import { RolesEnum } from '@/Enums/roles.enum';
import type { Language } from '@/interfaces/account/user';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';
import { RecoveryService } from '@/providers/account/recovery.service';
import { SessionService } from '@/providers/session/session.service';
import { UserService } from '@/providers/account/user.service';
import { openAppSettings } from '@/util/device/app-settings';
import { FailureService } from '@/util/failure/failure.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { QuestionService } from '@/util/notice/question.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ProfilePhoto } from './profile-photo/profile-photo';

/** Who the user is, and what they can do with their account. */
@Component({
  selector: 'page-profile',
  imports: [
    IonContent,
    IonIcon,
    IonSelect,
    IonSelectOption,
    IonSpinner,
    NormalizeNamePipe,
    ProfilePhoto,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './profile.page.html',
  styleUrl: './profile.page.scss',
})
export class ProfilePage {
  private readonly users = inject(UserService);
  private readonly recovery = inject(RecoveryService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly questions = inject(QuestionService);
  private readonly failure = inject(FailureService);
  private readonly tracking = inject(UsageTrackingService);

  protected readonly session = inject(SessionService);
  protected readonly destinations = inject(DestinationsService);
  protected readonly exit = inject(SignOutService);
  protected readonly platform = inject(PlatformService);
  /**
   * Field initialisers run from top to bottom, so this has to stay below the session field that it
   * reads.
   */
  protected readonly user = this.session.user;
  /**
   * ROLES is declared below the class, which works because this runs when an instance is made,
   * after the whole module has been evaluated.
   */
  protected readonly roles = ROLES;
  /**
   * A copy taken once, when the page is built. It does not follow the session afterwards;
   * changeLanguage keeps the two in step.
   */
  protected readonly currentLanguage = signal(this.session.language());
  protected readonly appVersion = CONFIG.APP_CURRENT_VERSION;

  constructor() {
    onBackButton(() => this.goBack());
  }

  /**
   * Ionic calls this on each entry, also when the user comes back from a page pushed on top, so
   * each visit is tracked and not just the first.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou o perfil');
  }

  protected goBack(): void {
    void this.destinations.goBackToHomePage();
  }

  protected async changeLanguage(language: Language): Promise<void> {
    const previous = this.currentLanguage();
    // Choosing the language that is already set ends here, without a request or a loading notice.
    if (language === previous) return;
    // Set before the first request, so the page shows the choice at once. The old value is kept in
    // previous for the catch below.
    this.currentLanguage.set(language);
    try {
      await this.notice.whileLoading(async () => {
        // Without them the server would go on in a language that the user does not read here.
        await this.session.fetchTexts(language);
        // The four steps are awaited in turn, and the first rejection skips the rest. If this call
        // fails, the session's user and its language are not touched by the two lines below.
        await this.users.changeLanguage(language);
        await this.session.updateUser({ language });
        await this.session.useLanguage(language);
      });
    } catch (error) {
      // Going from A to B, the signal reads B while the steps run and A again after a failure,
      // before the error is reported.
      this.currentLanguage.set(previous);
      await this.failure.report(error, () =>
        this.notice.feedbackByKey('common.error', 'common.change_language_error', 'error'),
      );
    }
  }

  /** The e-mailed code leads to the new password; its road ends here again. */
  protected async goToChangePassModal(): Promise<void> {
    // Needs a signed-in user: the assertion is for the compiler alone, and a null user would throw
    // here, before the question and outside the try.
    const { email } = this.user()!;
    const agrees = await this.questions.confirm({
      title: 'common.forgot_your_password',
      message: { key: 'common.forgot_your_password_message', values: { email } },
      confirm: 'common.yes',
      cancel: 'common.return',
    });
    if (!agrees) return;
    try {
      // The next page is pushed once this request has resolved. After a rejection the user stays
      // here and reads the error message.
      await this.notice.whileLoading(() => this.recovery.requestChangePass(email, this.currentLanguage()));
      await this.navigation.push('ConfirmationTokenPage', { email });
    } catch {
      this.notice.feedbackByKey('common.error', 'common.forgot_your_password_error', 'error');
    }
  }

  protected goToTermsModal(): void {
    void this.navigation.openDialog('TermsModal', { language: this.currentLanguage() });
  }

  protected async applicationDetails(): Promise<void> {
    try {
      await this.notice.whileLoading(openAppSettings);
    } catch {
      // Awaited first, so that the error appears over the root page and not over one that is being
      // left.
      await this.navigation.backToRoot();
      this.notice.showError();
    }
  }
}

/** The names of the roles; one that is not among them is shown as the server describes it. */
const ROLES: Partial<Record<RolesEnum, string>> = {
  [RolesEnum.LOJA]: 'common.store',
  [RolesEnum.ADM]: 'common.administrator',
  [RolesEnum.APROVADOR]: 'common.reviewer',
  [RolesEnum.COMERCIAL]: 'common.commercial',
  [RolesEnum.VISUALIZADOR]: 'common.viewer',
  [RolesEnum.DIRETOR]: 'common.director',
  [RolesEnum.SUPERADM]: 'common.super_adm',
};
