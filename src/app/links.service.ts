import { inject, Injectable } from '@angular/core';
import { AuthService } from '@/providers/account/auth.service';
import { DestinationsService } from '@/util/destinations/destinations.service';
import { appShell } from '@/util/device/app-shell';
import { decodePart, readAddress } from '@/util/navigation/addresses';
import { startPage } from '@/util/navigation/home-page';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageAccess } from '@/util/navigation/page-access';
import type { PageName } from '@/util/navigation/page-types';
import { PlatformService } from '@/util/platform/platform.service';

/** The ways to a session, with nothing to offer to those who have one. A bookmark may name the sign-in. */
const SIGN_IN: ReadonlySet<PageName> = new Set<PageName>([
  'LoginPage',
  'RecoverPasswordPage',
  'RecoveryPage',
]);

/** Opens what an address names: one typed into the browser, or a link that opens the installed app. */
@Injectable({ providedIn: 'root' })
export class LinksService {
  private readonly auth = inject(AuthService);
  private readonly access = inject(PageAccess);
  private readonly navigation = inject(NavigationService);
  private readonly destinations = inject(DestinationsService);
  private readonly platform = inject(PlatformService);

  /** Links reach the installed app for the whole run; the session counts that exists when one arrives. */
  async listen(): Promise<void> {
    if (this.platform.isApp) await appShell.onLink((address) => void this.openLink(address));
  }

  async openLink(address: string): Promise<void> {
    if (!(await this.auth.authenticated())) return;
    const [, name, hash] = /(PhotosReportPage|HomePage)(?:\/([^/?#]+))?/.exec(address) ?? [];
    if (name === 'HomePage') {
      await this.destinations.goToHomePage();
    } else if (hash) {
      await this.destinations.goToNewPhotoReport(decodePart(hash));
    }
  }

  /** An address whose page is unknown, of no use to the user or in need of a record leads to their first page. */
  async openAddress(address: string): Promise<void> {
    const user = await this.auth.authenticated();
    const page = readAddress(address, this.platform.isWeb);
    const suits = this.access.isAddressable(page) && (user ? !SIGN_IN.has(page.name) : page.params);
    await this.navigation.openAddress(suits ? page : { name: startPage(user) });
  }
}
