import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Asks the server which version of the app is current. */
@Injectable({ providedIn: 'root' })
export class UpdateService {
  private readonly http = inject(HttpService);
  private readonly platform = inject(PlatformService);

  verifyUpdates(): Promise<string> {
    const { type } = this.platform;
    return this.http.get('/app/version', type === 'core' ? undefined : { platform: type });
  }
}
