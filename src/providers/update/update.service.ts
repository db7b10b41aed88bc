import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Which version of the app is current. */
@Injectable({ providedIn: 'root' })
export class UpdateService {
  private readonly http = inject(HttpService);
  private readonly platform = inject(PlatformService);

  /** The current version, a text like "2.999.0", when the server knows it. */
  verifyUpdates(): Promise<unknown> {
    const { type } = this.platform;
    return this.http.get('/app/version', type === 'core' ? undefined : { platform: type });
  }
}
