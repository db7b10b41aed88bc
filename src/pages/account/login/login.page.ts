/*
 * Collects an e-mail address and a password, signs in with them and replaces the root page by the
 * user's start page or, when a report was handed in, opens that report's form. The form writes
 * into the credentials signal, from which the sign-in takes its values, together with the push
 * field and the chosen language. On entering, the saved address is filled in unless the user was
 * quicker. Failures part in two: refused credentials bring up an alert, everything else a general
 * notice.
 */
import { Component, type ElementRef, inject, input, signal, viewChild } from '@angular/core';
import { form, FormField, minLength, required } from '@angular/forms/signals';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { FieldVerdictDirective } from '@/directives/field-verdict.directive';
import { homePage, startPage } from '@/util/navigation/home-page';
import { withoutSideMenu } from '@/util/side-menu/side-menu-state';
import { CONFIG } from '@/config/config';
import { ServerError } from '@/http-service/server-error';
import type { Language } from '@/interfaces/account/user';
import { AuthService } from '@/providers/account/auth.service';
import { SessionService } from '@/providers/session/session.service';
import { StorageService } from '@/providers/storage/storage.service';
import { AlertService } from '@/util/alert/alert.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { EventsService } from '@/util/events/events.service';
import { Action } from '@/util/failure/action';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { wait } from '@/util/wait/wait';
import { FieldErrors } from '../onboarding/field-errors';
import { ICONS } from './icons';

/** The loading notice stays this long after a sign-in, while the menu and the first page come up. */
const LANDING_DELAY = 1000;

/** Signs a user in and opens the first page of their kind. */
@Component({
  selector: 'page-onboarding',
  imports: [FieldErrors, FieldVerdictDirective, FormField, IonContent, IonIcon, TranslatePipe],
  templateUrl: './login.page.html',
  styleUrl: '../onboarding/onboarding.scss',
})
export class LoginPage {
  /** The report of an e-mailed link that needs a session: its form opens after the sign-in. */
  readonly report = input<string>();

  private readonly auth = inject(AuthService);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);
  private readonly navigation = inject(NavigationService);
  private readonly destinations = inject(DestinationsService);
  private readonly notice = inject(NoticeService);
  private readonly alerts = inject(AlertService);
  private readonly events = inject(EventsService);
  private readonly translate = inject(TranslateService);
  private readonly platform = inject(PlatformService);

  /** The push service's script writes into this element, past the form. */
  private readonly pushField = viewChild.required<ElementRef<HTMLInputElement>>('pushField');

  private readonly credentials = signal({ email: '', password: '' });
  /**
   * Bound to the signal above: typing changes the credentials directly, so nothing has to be
   * copied out before sending. A password of three characters makes the form invalid, and login()
   * then sends nothing.
   */
  protected readonly loginForm = form(this.credentials, (path) => {
    required(path.email);
    required(path.password);
    minLength(path.password, 4);
  });
  /** Built in: by their names they would come a round trip after the page. */
  protected readonly icons = ICONS;
  protected readonly showPass = signal(false);
  /**
   * Goes along with the sign-in request; it starts out equal to the fallback language set in the
   * constructor.
   */
  private readonly language = signal<Language>('pt-br');
  private readonly signingIn = new Action();

  constructor() {
    withoutSideMenu();
    this.translate.setFallbackLang('pt-br');
    // The handler is empty on purpose: there is no earlier step to return to from here.
    onBackButton(() => undefined);
  }

  async ionViewDidEnter(): Promise<void> {
    if (this.platform.isAndroid) {
      // Neither write is awaited, so filling in the address does not wait for them.
      void this.storage.setCurrentPageIsInitial(true);
      void this.storage.setExitAlertCount(0);
    }
    const email = this.loginForm.email();
    // Clears the dirty mark before storage is read. A field that is dirty after the wait was
    // therefore typed into meanwhile; a reset after it would wipe out that sign.
    email.reset();
    const saved = await this.storage.getCredentialsInStorage();
    // Whoever types faster keeps what they typed.
    if (saved && !email.dirty()) email.value.set(saved.email);
  }

  protected async login(event: Event): Promise<void> {
    event.preventDefault();
    if (this.loginForm().valid()) await this.signingIn.run(() => this.signIn());
  }

  private async signIn(): Promise<void> {
    const loading = this.notice.showLoading(this.translate.instant('common.wait'));
    try {
      // The push field is read only now, because its value arrives from outside the form and may
      // come late. The spread makes a new object, so the form's own value gains no extra key.
      const credentials = { ...this.credentials(), onesignal_id: this.pushField().nativeElement.value };
      const user = await this.auth.login(credentials, this.language());
      await wait(LANDING_DELAY);
      // Published before the navigation, so listeners are told of the user before the first page
      // is requested.
      this.events.publish(CONFIG.EVENTS.USER_CREATED);
      const report = this.report();
      // Other than at a restart, a carrier comes before a super administrator.
      const start = user.isSupplier ? homePage(user) : startPage(user);
      // A report wins over the start page, whatever the kind of user.
      await (report ? this.destinations.goToNewPhotoReport(report) : this.navigation.setRoot(start));
      await loading.dismiss();
    } catch (error) {
      // Dismissed before the failure is told, so that the loading notice does not stand together
      // with the alert.
      await loading.dismiss();
      if (isRefusedLogin(error)) await this.showRefusedLogin();
      else this.notice.showError();
    }
  }

  protected async changeLanguage(language: Language): Promise<void> {
    // Kept for the way back: the new language is set before its texts have loaded, and a failed
    // load must undo that.
    const before = this.language();
    // A sign-in may be faster than the texts.
    this.language.set(language);
    try {
      await this.notice.whileLoading(() => this.session.useLanguage(language));
    } catch {
      // Without this the next sign-in would send a language whose texts never arrived.
      this.language.set(before);
      this.notice.feedbackByKey('common.error', 'common.change_language_error', 'error');
    }
  }

  protected goToRecoveryPage(): Promise<void> {
    return this.notice.whileLoading(() => this.navigation.push('RecoverPasswordPage'));
  }

  private async showRefusedLogin(): Promise<void> {
    await this.alerts.showAlertModal({
      headerIcon: 'Iconly/Light/80/IconCircleLock',
      title: this.translate.instant('common.login_error_title'),
      message: this.translate.instant('common.login_error_message'),
      actionLabel: this.translate.instant('dashboard.try_again'),
      actionClasses: 'default',
    });
  }
}

/**
 * Tells refused credentials from other trouble. A 401 counts, and so does a 500 whose body
 * mentions "username"; a 500 without that word, or an error that is no ServerError, gets the
 * general notice.
 */
function isRefusedLogin(error: unknown): boolean {
  if (!(error instanceof ServerError)) return false;
  return error.status === 401 || (error.status === 500 && error.body.includes('username'));
}
