import deployment from '../../deployment.json';

/** Relative addresses of the deployment are taken from the page's own address. */
const absolute = (address: string): string => new URL(address, document.baseURI).href;

export interface AppLinks {
  readonly PHOTO_LIBRARY_ALBUM_NAME: string;
  readonly LINK_ITUNES: string;
  readonly LINK_GOOGLE_PLAY: string;
  readonly LINK_CHAT: string;
}

interface Config {
  API: { readonly URL: string; readonly CDN: string; readonly TIMEOUT: number };
  readonly EVENTS: {
    readonly USER_CREATED: 'user:created';
    readonly RELOAD_PERMISSIONS: 'permission:reloaded';
    readonly USER_PHOTO_CHANGED: 'user:photo-changed';
  };
  readonly APP_CURRENT_VERSION: string;
  /** The members below arrive with the server's configuration and stay absent when it cannot be read. */
  ONESIGNAL?: { readonly APPID: string };
  APP?: AppLinks;
  FIREBASE?: Readonly<Record<string, unknown>>;
}

/**
 * The application-wide configuration. Read it each time a value is needed:
 * the start, a sign-in and a sign-out replace `API`.
 */
export const CONFIG: Config = {
  API: { URL: absolute(deployment.apiUrl), CDN: absolute(deployment.fileStorageUrl), TIMEOUT: 600_000 },
  EVENTS: {
    USER_CREATED: 'user:created',
    RELOAD_PERMISSIONS: 'permission:reloaded',
    USER_PHOTO_CHANGED: 'user:photo-changed',
  },
  APP_CURRENT_VERSION: '2.999.0',
};

/** What is fixed when the application is built for a customer. */
export const DEPLOYMENT = {
  /** Where the application is found, ending in a slash; an installed app opens the links to it. */
  publicUrl: absolute(deployment.publicUrl).replace(/\/*$/, '/'),
  featureFlagKey: deployment.featureFlagKey,
  /** Authorises the satisfaction survey of the company's tracker. */
  surveyKey: deployment.surveyKey,
  webPushAppId: deployment.webPushAppId,
  webPushSdk: deployment.webPushSdk,
  /** Shows an address on a map. */
  mapHost: deployment.mapHost,
  /** Where the browser's user shares a link. */
  shareHosts: deployment.shareHosts,
  /** Appended to the address of a stored file whenever the page itself fetches it. */
  storageQuerySuffix: `?${absolute(deployment.fileStorageUrl)}`,
  /** A server may move users to another address; plain http only where the application itself runs so. */
  allowsPlainHttp: new URL(deployment.apiUrl, document.baseURI).protocol === 'http:',
} as const;
