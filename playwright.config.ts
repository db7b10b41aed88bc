import { defineConfig } from '@playwright/test';
import { findBrowser } from './tools/browser.ts';

const TIME_ZONE = 'America/Sao_Paulo';
// The local server runs in the test's own process and writes local times.
process.env['TZ'] = TIME_ZONE;

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: Boolean(process.env['CI']),
  reporter: [['list', { printSteps: false }]],
  timeout: 30_000,
  expect: { timeout: 7_000 },
  use: {
    actionTimeout: 7_000,
    locale: 'pt-BR',
    timezoneId: TIME_ZONE,
    viewport: { width: 1440, height: 900 },
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: { executablePath: findBrowser() },
    trace: 'retain-on-failure',
  },
});
