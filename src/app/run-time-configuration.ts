import { type EnvironmentProviders, inject, Injectable, provideAppInitializer } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { type AppLinks, CONFIG } from '@/config/config';
import { ConfigCatService } from '@/providers/config-cat/config-cat.service';
import { ConfigurationService } from '@/providers/configuration/configuration.service';
import { StorageService } from '@/providers/storage/storage.service';
import { safeCompleteAddress, safeWebAddress } from '@/util/markup/safe-address';
import { wait } from '@/util/wait/wait';

/** Milliseconds until the server is asked again. */
const PAUSE = 60_000;

/** The record behind the configuration key "CONFIG_GENERAL". */
interface GeneralConfiguration {
  readonly API: { readonly CDN: string };
  readonly ONESIGNAL?: { readonly APPID: string };
  readonly APP?: AppLinks;
  readonly FIREBASE?: Readonly<Record<string, unknown>>;
}

/**
 * Completes `CONFIG` from the server at each start: all of it, or nothing. Without push and chat a phone that was
 * started where there is no line would stay so for days, so the server is asked until it answers.
 */
@Injectable({ providedIn: 'root' })
export class RunTimeConfiguration {
  private readonly configuration = inject(ConfigurationService);
  private readonly flags = inject(ConfigCatService);
  private readonly storage = inject(StorageService);

  /** The address from before any sign-in. */
  private readonly compiled = CONFIG.API.URL;
  private readonly first = this.apply();

  /** The server's answers are taken, or have failed to come. */
  readonly settled = this.first.catch((error: unknown) => console.debug(error));
  /** They are taken. */
  readonly complete = this.first.catch(() => this.askAgain());

  private async askAgain(): Promise<void> {
    await wait(PAUSE);
    await this.apply().catch(() => this.askAgain());
  }

  private async apply(): Promise<void> {
    const [{ value: apiUrl }, ofTheUser, { value }] = await Promise.all([
      this.configuration.getConfiguration('API_URL'),
      this.storage.getUser().then((user) => this.flags.getNewUrlApi(user)),
      this.configuration.getConfiguration('CONFIG_GENERAL'),
    ]);
    const general = decode(value);

    if (!apiUrl || !general.API.CDN) throw new Error('The configuration names no address');
    // A sign-in that was faster has set its own.
    const url = CONFIG.API.URL === this.compiled ? (ofTheUser ?? safeCompleteAddress(apiUrl)) : null;
    CONFIG.API = {
      ...CONFIG.API,
      CDN: safeWebAddress(general.API.CDN) ?? CONFIG.API.CDN,
      URL: url ?? CONFIG.API.URL,
    };
    CONFIG.ONESIGNAL = general.ONESIGNAL;
    CONFIG.APP = general.APP;
    CONFIG.FIREBASE = general.FIREBASE;
  }
}

/** Asks for the texts and the configuration before the root view is built, so that they come meanwhile. */
export function provideEarlyConfiguration(): EnvironmentProviders {
  return provideAppInitializer(() => {
    inject(TranslateService);
    inject(RunTimeConfiguration);
    // A request leaves when the token is read, and that cannot happen while the view keeps the processor busy.
    return inject(StorageService)
      .getToken()
      .catch(() => null);
  });
}

function decode(base64: string): GeneralConfiguration {
  const bytes = Uint8Array.from(atob(base64), (sign) => sign.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
}
