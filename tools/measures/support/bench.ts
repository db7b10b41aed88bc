import { type Browser, type BrowserContextOptions, chromium } from '@playwright/test';
import { App, saveData } from '../../../e2e/support/test.ts';
import type { LocalServer } from '../../../server/server.ts';
import { findBrowser } from '../../browser.ts';

/**
 * In a driven browser each new `Error` gets its stack at once, for which V8 parses the script a second time. Angular
 * makes two as it loads: the main script then runs 71 ms, against 31 ms in a user's browser, and 32 ms with this flag.
 */
const AS_IF_NOT_DRIVEN = '--no-enable-lazy-source-positions';

interface Bounds {
  readonly atMost?: number;
  readonly atLeast?: number;
}

interface WindowOptions extends BrowserContextOptions {
  /** Keeps the engine from making machine code on its way, which would count as growth of the memory. */
  readonly forMemory?: boolean;
}

/** What one file of `tools/measures` works with: a local server of its own, windows, and the report. */
export class Bench {
  readonly server: LocalServer;
  /** The figures that are out of their bounds. */
  readonly missed: string[] = [];
  private readonly browsers: Browser[] = [];

  constructor(server: LocalServer) {
    this.server = server;
  }

  /** A browser that has nothing stored. The application is not opened yet. */
  async newWindow({ forMemory = false, ...options }: WindowOptions = {}): Promise<App> {
    const args = [`--js-flags=${forMemory ? '--jitless' : AS_IF_NOT_DRIVEN}`];
    const browser = await chromium.launch({ executablePath: findBrowser(), args });
    this.browsers.push(browser);
    const page = await browser.newPage(options);
    // Code that comes ahead of its use would count too.
    if (forMemory) await saveData(page);
    return new App(page, this.server);
  }

  /** Prints a figure. One that is out of its bounds fails the run, after all others were taken. */
  report(name: string, value: number, unit: string, { atMost, atLeast }: Bounds = {}): void {
    const holds = value <= (atMost ?? Infinity) && value >= (atLeast ?? -Infinity);
    const bounds = [
      atLeast === undefined ? '' : ` (at least ${atLeast})`,
      atMost === undefined ? '' : ` (at most ${atMost})`,
    ].join('');
    console.log(`${holds ? '✓' : '✗'} ${name}: ${Math.round(value)} ${unit}${bounds}`);
    if (!holds) this.missed.push(name);
  }

  async close(): Promise<void> {
    await Promise.all(this.browsers.map((browser) => browser.close()));
    await this.server.close();
  }
}
