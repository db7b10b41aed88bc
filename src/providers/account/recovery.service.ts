/*
 * Covers two ways to a new password. Without a session, the same e-mail goes through three calls:
 * request a code, check it, then set the password. Nothing is kept between them, so the code is
 * sent again with the last. A signed-in user needs just `changePass`, which sends no data.
 */
import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';
import type { Language } from '@/interfaces/account/user';

/** A new password by an e-mailed code, or an e-mailed temporary one for a signed-in user. */
@Injectable({ providedIn: 'root' })
export class RecoveryService {
  private readonly http = inject(HttpService);

  requestChangePass(email: string, language: Language): Promise<{ readonly message?: string }> {
    return this.http.post('/pass/rememberPassword', { email, language });
  }

  validToken(email: string, token: string): Promise<unknown> {
    return this.http.post('/pass/validTokenRememberPassword', { email, token });
  }

  changePassByToken(email: string, token: string, newPass: string): Promise<unknown> {
    return this.http.post('/pass/changePasswordByToken', { email, token, password: newPass });
  }

  changePass(): Promise<{ readonly password?: string }> {
    return this.http.post('/pass/changePassword', {});
  }
}
