/*
 * Checks that configuration arriving late from the server does not overwrite an address set at
 * sign-in, while other values are still taken over.
 */
import { TestBed } from '@angular/core/testing';
import { CONFIG } from '@/config/config';
import { ConfigurationService } from '@/providers/configuration/configuration.service';
import { StorageService } from '@/providers/storage/storage.service';
import { RunTimeConfiguration } from './run-time-configuration';

it('leaves the address of a sign-in alone, also when the server answers only later', async () => {
  vi.useFakeTimers();
  const { API } = CONFIG;
  const value = btoa(JSON.stringify({ API: { CDN: 'https://files.example' } }));
  const getConfiguration = vi.fn(async (key: string) => ({
    value: key === 'API_URL' ? 'https://api.example' : value,
  }));
  // Only the first request fails; later calls fall back to the implementation above.
  getConfiguration.mockRejectedValueOnce(new Error('No network'));
  TestBed.configureTestingModule({
    providers: [
      { provide: ConfigurationService, useValue: { getConfiguration } },
      { provide: StorageService, useValue: { getUser: async () => null } },
    ],
  });
  const configuration = TestBed.inject(RunTimeConfiguration);
  await configuration.settled;
  // Stands for the sign-in. It starts from the values saved at the top, so the expected CDN has to
  // come in after this line.
  CONFIG.API = { ...API, URL: 'https://of-the-user.example' };
  // Under fake timers a delayed retry runs only when time is moved on, so this must precede the
  // wait for `complete`.
  await vi.advanceTimersByTimeAsync(60_000);
  await configuration.complete;
  expect(CONFIG.API).toMatchObject({ URL: 'https://of-the-user.example', CDN: 'https://files.example' });
  // `CONFIG` is shared by whoever imports it, so the saved values go back.
  Object.assign(CONFIG, { API });
  vi.useRealTimers();
});
