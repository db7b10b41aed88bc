import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';

/** The headless shell first: it takes half the processor time of a whole browser. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
  'chrome',
];
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

/** The browser for the tests: an installed one, else the test tool's own download, if it is there. */
export function findBrowser(): string | undefined {
  const onPath = (process.env['PATH'] ?? '')
    .split(delimiter)
    .flatMap((folder) => NAMES.map((name) => join(folder, name)));
  return [process.env['CHROME_PATH'] ?? '', ...onPath, ...PLACES, chromium.executablePath()].find(existsSync);
}

/** Installs a browser where there is none: the test tool's own download, else Debian's package. */
export function ensureBrowser(): void {
  if (findBrowser()) return;
  console.log('Installing a browser for the tests…');
  if (succeeds('npx playwright install chromium')) return;

  const mayUseApt = process.getuid?.() === 0 && existsSync('/etc/debian_version');
  if (mayUseApt) {
    console.log("The browser's own download cannot be reached: taking Debian's package.");
    if (succeeds('apt-get update -qq && apt-get install -y -qq chromium-headless-shell')) return;
  }
  console.error('No browser could be downloaded. Install Chromium or Chrome, or name one in CHROME_PATH.');
  process.exit(1);
}

function succeeds(command: string): boolean {
  return spawnSync(command, { shell: true, stdio: 'ignore' }).status === 0;
}
