import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findBrowser } from './tools/browser.ts';

const TIME_ZONE = 'America/Sao_Paulo';
const LONGEST_WAIT = 20_000;
// The local server runs in the test's own process and writes local times.
process.env['TZ'] = TIME_ZONE;

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  // Half of the processors that are really there to use: more would make the tests wait for each other.
  workers: Math.max(1, Math.floor(availableParallelism() / 2)),
  forbidOnly: Boolean(process.env['CI']),
  reporter: [['list', { printSteps: false }]],
  // Every wait has its own bound, long enough for a machine with all processors busy.
  timeout: 300_000,
  expect: { timeout: LONGEST_WAIT, toPass: { timeout: LONGEST_WAIT } },
  use: {
    actionTimeout: LONGEST_WAIT,
    navigationTimeout: LONGEST_WAIT,
    locale: 'pt-BR',
    timezoneId: TIME_ZONE,
    viewport: { width: 1440, height: 900 },
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: findBrowser() },
    trace: { mode: 'retain-on-failure', screenshots: false },
  },
});
