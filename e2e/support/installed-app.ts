import type { Page } from '@playwright/test';
import { PHONE } from './test.ts';

/** An iPhone's. The requests of the Android app would need its own client. */
export const IPHONE = {
  ...PHONE,
  userAgent:
    'Mozilla/5.0 (iPhone; CPU iPhone OS 19_0 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148',
};

type Listener = (event: object) => void;

interface Phone {
  readonly calls: string[];
  /** In which colour the clock and the other signs stand. */
  signs?: 'white' | 'black';
  readonly listeners: Record<string, Listener[] | undefined>;
}

/** Plays the phone around the installed app: its plugins answer, and tell what the user does outside the app. */
export class InstalledApp {
  private constructor(private readonly page: Page) {}

  /** Before the application is opened. `launchUrl` is the link that starts it. */
  static async install(page: Page, launchUrl?: string): Promise<InstalledApp> {
    await page.addInitScript(playPhone, launchUrl);
    // The local server names no push service.
    await page.route('**/app/config?key=CONFIG_GENERAL', async (route) => {
      const answer = await route.fetch();
      const { value } = (await answer.json()) as { value: string };
      const general = {
        ...JSON.parse(Buffer.from(value, 'base64').toString()),
        ONESIGNAL: { APPID: 'push' },
      };
      await route.fulfill({ json: { value: Buffer.from(JSON.stringify(general)).toString('base64') } });
    });
    return new InstalledApp(page);
  }

  /** The user taps a push notification. */
  async tap(additionalData: object): Promise<void> {
    await this.tell('OneSignalCapacitor.notificationClick', { notification: { additionalData } });
  }

  /** The user follows a link to the application. */
  async follow(url: string): Promise<void> {
    await this.tell('App.appUrlOpen', { url });
  }

  /** What the application has asked of the phone so far, as "App.exitApp". */
  calls(): Promise<readonly string[]> {
    return this.page.evaluate(() => (window as unknown as { phone: Phone }).phone.calls);
  }

  signs(): Promise<Phone['signs']> {
    return this.page.evaluate(() => (window as unknown as { phone: Phone }).phone.signs);
  }

  private async tell(event: string, data: object): Promise<void> {
    const isHeard = (name: string) => Boolean((window as unknown as { phone: Phone }).phone.listeners[name]);
    await this.page.waitForFunction(isHeard, event);
    await this.page.evaluate(
      ([name, told]) => {
        for (const listener of (window as unknown as { phone: Phone }).phone.listeners[name] ?? [])
          listener(told);
      },
      [event, data] as const,
    );
  }
}

/** Runs in the page, before its scripts. */
function playPhone(launchUrl?: string): void {
  const phone: Phone = { calls: [], listeners: {} };
  const ANSWERS: Record<string, unknown> = {
    'App.getLaunchUrl': launchUrl ? { url: launchUrl } : undefined,
    'OneSignalCapacitor.getPushSubscriptionId': { id: 'phone-1' },
    'OneSignalCapacitor.requestPermission': { permission: true },
  };
  const plugins: Record<string, readonly string[]> = {
    App: ['getLaunchUrl', 'exitApp'],
    Keyboard: [],
    Network: [],
    OneSignalCapacitor: ['initialize', 'getPushSubscriptionId', 'requestPermission'],
    ScreenOrientation: ['lock', 'unlock'],
    StatusBar: ['setBackgroundColor', 'setStyle', 'show', 'hide'],
  };
  Object.assign(window, {
    phone,
    webkit: { messageHandlers: { bridge: {} } },
    Capacitor: {
      PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
        name,
        methods: [
          { name: 'addListener', rtype: 'callback' },
          ...methods.map((method) => ({ name: method, rtype: 'promise' })),
        ],
      })),
      nativePromise: (plugin: string, method: string, options?: { readonly style?: string }) => {
        phone.calls.push(`${plugin}.${method}`);
        if (method === 'setStyle') phone.signs = options?.style === 'DARK' ? 'white' : 'black';
        return Promise.resolve(ANSWERS[`${plugin}.${method}`]);
      },
      nativeCallback: (
        plugin: string,
        _method: string,
        { eventName }: { eventName: string },
        listener: Listener,
      ) => {
        (phone.listeners[`${plugin}.${eventName}`] ??= []).push(listener);
        // An iPhone tells of the link that started the app by the event too, as soon as somebody listens.
        if (eventName === 'appUrlOpen' && launchUrl) listener({ url: launchUrl });
        return Promise.resolve(eventName);
      },
    },
  });
}
