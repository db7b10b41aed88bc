/*
 * Builds the address with the key unescaped, which holds because the key's type admits just three
 * plain names. The value is typed as text, and a failed request reaches the caller.
 */
import { inject, Injectable } from '@angular/core';
import { HttpService } from '@/http-service/http.service';

type ConfigurationKey = 'API_URL' | 'CONFIG_GENERAL' | 'INTRO_VIDEO';

interface ConfigurationAnswer {
  readonly value: string;
}

/** Reads one configuration key from the server. */
@Injectable({ providedIn: 'root' })
export class ConfigurationService {
  private readonly http = inject(HttpService);

  getConfiguration(key: ConfigurationKey): Promise<ConfigurationAnswer> {
    return this.http.get(`/app/config?key=${key}`);
  }
}
