/*
 * Lets a test run the application in a browser as if it were inside the Android app. The scripts
 * come from a project that Capacitor generates in a temporary folder, and they talk to a bridge
 * object placed in the page. That bridge answers plugin calls from a fixed table and turns calls
 * of the HTTP client into `fetch`.
 */
import { execSync } from 'node:child_process';
import {
  copyFileSync,
  globSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { Page } from '@playwright/test';

/**
 * Relative, like the names linked below, so the tests have to be started in the project's root.
 */
const BRIDGE = 'node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js';

/** What the phone answers, by plugin and method. */
type Answers = Readonly<Record<string, unknown>>;

/**
 * Makes a phone's browser the Android app: the page gets the scripts that a newly generated project puts before
 * the application's own, and `answers` and the app's HTTP client behind them. Before the application is opened.
 */
export async function playAndroidApp(page: Page, answers: Answers): Promise<void> {
  await page.addInitScript(playPhone, answers);
  await page.addInitScript(androidScripts());
}

function androidScripts(): string {
  const folder = mkdtempSync(join(tmpdir(), 'pelomar-android-'));
  try {
    // Links spare copying the packages, and the generated project stays out of the working folder.
    for (const name of ['node_modules', 'tools']) symlinkSync(resolve(name), join(folder, name), 'junction');
    for (const name of ['package.json', 'capacitor.config.json']) copyFileSync(name, join(folder, name));
    const built = join(folder, 'dist/pelomar/browser');
    mkdirSync(built, { recursive: true });
    // An empty page takes the place of the built application, so no build is needed first.
    writeFileSync(join(built, 'index.html'), '<head></head>');
    execSync('npx cap add android', { cwd: folder, stdio: 'pipe' });

    const files = ['cordova.js', 'cordova_plugins.js', 'plugins/**/*.js'];
    const cwd = join(folder, 'android/app/src/main/assets/public');
    const injected = globSync(files, { cwd }).map((file) => join(cwd, file));
    return [BRIDGE, ...injected].map((file) => readFileSync(file, 'utf8')).join('\n');
  } finally {
    // This removes the links but not the folders they lead to, and it runs even when the
    // generation fails.
    rmSync(folder, { recursive: true });
  }
}

interface Call {
  readonly callbackId: string;
  /** Of a plugin of the application's kit, or else of the older kind: those are the app's HTTP client and its files. */
  readonly pluginId?: string;
  readonly methodName?: string;
  readonly action?: string;
  readonly actionArgs?: readonly unknown[];
}

/** Runs in the page, before its scripts. */
function playPhone(answers: Answers): void {
  const methods = Object.keys(answers).map((name) => name.split('.'));
  const plugins = Map.groupBy(methods, ([plugin]) => plugin);
  // An answer for `Device.getInfo`, say, gives a plugin Device with the one method getInfo.
  const PluginHeaders = [...plugins].map(([name, ofPlugin]) => ({
    name,
    methods: ofPlugin.map(([, method]) => ({ name: method, rtype: 'promise' })),
  }));

  async function request(action: string, [url, ...others]: readonly unknown[]) {
    const hasBody = action === 'post' || action === 'put';
    // With a body the arguments are url, body, one that is skipped, and headers. Without one the
    // headers follow the url directly, so two blanks are put before them.
    const [body, , headers] = hasBody ? others : [undefined, undefined, ...others];
    const answer = await fetch(url as string, {
      method: action.toUpperCase(),
      headers: { ...(headers as object), ...(hasBody ? { 'Content-Type': 'application/json' } : {}) },
      body: hasBody ? JSON.stringify(body) : undefined,
    });
    const text = await answer.text();
    // The key also carries the outcome: a 404 has its text under `error`, and the caller below
    // then reports a failure.
    return { status: answer.status, headers: {}, [answer.ok ? 'data' : 'error']: text };
  }

  const bridge = {
    async postMessage(message: string) {
      const { callbackId, pluginId, methodName, action = '', actionArgs = [] } = JSON.parse(message) as Call;
      const { Capacitor, cordova } = window as unknown as {
        Capacitor: { fromNative(answer: object): void };
        cordova: { callbackFromNative(id: string, success: boolean, status: number, args: unknown[]): void };
      };
      if (pluginId) {
        const data = answers[`${pluginId}.${methodName}`];
        Capacitor.fromNative({ callbackId, pluginId, methodName, success: true, data });
      } else if (action === 'setServerTrustMode') {
        cordova.callbackFromNative(callbackId, true, 1, []);
      } else if (/^(get|post|put|delete)$/.test(action)) {
        const answer = await request(action, actionArgs);
        cordova.callbackFromNative(callbackId, 'data' in answer, 1, [answer]);
      }
    },
  };
  // Capacitor's script recognises Android by `androidBridge`.
  Object.assign(window, { Capacitor: { PluginHeaders }, androidBridge: bridge });
}
