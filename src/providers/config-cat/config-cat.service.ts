import { Injectable } from '@angular/core';
import type { IConfigCatClient, User as FlagUser } from '@configcat/sdk/browser';
import { DEPLOYMENT } from '@/config/config';
import type { RolesEnum } from '@/Enums/roles.enum';
import type { User } from '@/interfaces/account/user';
import { safeCompleteAddress } from '@/util/markup/safe-address';
import type { PlatformType } from '@/util/platform/platform.service';
import { wait } from '@/util/wait/wait';

/** How long a flag may hold up its caller; after that it counts as having its default. */
const LONGEST_WAIT = 2000;

/** Feature flags, kept in a hosted service. Without a key, or out of its reach, each flag has its default. */
@Injectable({ providedIn: 'root' })
export class ConfigCatService {
  private client?: Promise<IConfigCatClient>;

  /** An API address of their own for a user or a company, or null. */
  async getNewUrlApi(user: User | null): Promise<string | null> {
    const flagUser = user && this.getUser(user.id, user.email, user.company?.id ?? null, user.roleParent);
    return safeCompleteAddress(await this.read('newurlapi', 'Default', flagUser));
  }

  /** The oldest version that may still run on the platform; "core" and null ask for none. */
  getVersionApp(type: PlatformType): Promise<string | null> {
    return this.read('minVersionApp', null, { identifier: '', custom: { type } });
  }

  getUser(
    id: number | null,
    email: string | null,
    companyId: number | null,
    role: RolesEnum | null,
  ): FlagUser {
    return {
      identifier: String(id ?? ''),
      email: email ?? undefined,
      // The service compares attributes as texts; one without a value is left out.
      custom: {
        ...(companyId === null ? {} : { company_id: String(companyId) }),
        ...(role === null ? {} : { UserRole: role }),
      },
    };
  }

  private async read(flag: string, fallback: string | null, user: FlagUser | null): Promise<string | null> {
    if (!DEPLOYMENT.featureFlagKey) return fallback;
    const value = this.connect()
      .then(
        (client) =>
          client.getValueAsync<string | null>(flag, fallback, user ?? undefined) as Promise<string | null>,
      )
      .catch(() => fallback);
    return Promise.race([value, wait(LONGEST_WAIT).then(() => fallback)]);
  }

  private connect(): Promise<IConfigCatClient> {
    return (this.client ??= import('@configcat/sdk/browser').then(({ getClient }) =>
      getClient(DEPLOYMENT.featureFlagKey),
    ));
  }
}
