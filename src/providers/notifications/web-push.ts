import { DEPLOYMENT } from '@/config/config';

/** What the push service's script for browsers puts on the page. */
interface WebPushSdk {
  init(options: { appId: string }): Promise<void>;
  readonly User: { readonly PushSubscription: { readonly id?: string | null } };
  readonly Notifications: {
    addEventListener(event: 'permissionChange', listener: (granted: boolean) => void): void;
  };
}

declare global {
  interface Window {
    OneSignalDeferred?: ((sdk: WebPushSdk) => void | Promise<void>)[];
    /** The head-office home; it stays after the page was left. */
    homePage?: { setOneSignalId(id: string | null | undefined): void };
  }
}

/** Registers the browser for push notifications, when the deployment names the push service. */
export function startWebPush(): void {
  const { webPushAppId: appId, webPushSdk } = DEPLOYMENT;
  if (!appId) return;
  (window.OneSignalDeferred ??= []).push(async (sdk) => {
    await sdk.init({ appId });
    const handOver = () => handOverSubscription(sdk.User.PushSubscription.id);
    setTimeout(handOver, 1000);
    sdk.Notifications.addEventListener('permissionChange', (granted) => {
      if (granted) setTimeout(handOver, 5000);
    });
  });
  const script = document.createElement('script');
  script.src = webPushSdk;
  script.async = true;
  document.head.append(script);
}

/** From now on the subscription goes to this home, in place of an earlier one. */
export function receiveSubscription(home: NonNullable<Window['homePage']>): void {
  window.homePage = home;
}

/** The home sends the identifier to the server; the sign-in form carries it with the next sign-in. */
export function handOverSubscription(id: string | null | undefined): void {
  if (window.homePage?.setOneSignalId) {
    window.homePage.setOneSignalId(id);
    return;
  }
  const field = document.querySelector<HTMLInputElement>('#onesignal_id');
  if (field && id) field.value = id;
}
