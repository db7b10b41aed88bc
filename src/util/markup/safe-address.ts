import { DEPLOYMENT } from '@/config/config';

/** The address when the application may open it, else null. */
export function safeAddress(address: string | null | undefined): string | null {
  if (!address) return null;
  const protocol = protocolOf(address);
  return protocol === 'mailto:' || protocol === 'tel:' || isWebProtocol(protocol) ? address : null;
}

/** The address when it may be shown in a frame or fetched from, else null. */
export function safeWebAddress(address: string | null | undefined): string | null {
  return address && isWebProtocol(protocolOf(address)) ? address : null;
}

/** The same for what must be complete, as the address of the API, of an export or of another site is. */
export function safeCompleteAddress(address: unknown): string | null {
  return typeof address === 'string' && /^https?:\/\//i.test(address) ? safeWebAddress(address) : null;
}

/** The address of the app's page in the phone's store when it may be opened, else null. */
export function safeStoreAddress(address: string | null | undefined): string | null {
  return address && ['https:', 'market:', 'itms-apps:'].includes(protocolOf(address)) ? address : null;
}

/** Whether a link in somebody's text may lead there. Any other scheme could start an application of the device. */
export function isLinkAddress(address: string): boolean {
  return ['http:', 'https:', 'mailto:', 'tel:'].includes(protocolOf(address));
}

/** Null for what is no address. The `URL` of an older iPhone does not tell otherwise. */
export function parseAddress(text: string, base?: string): URL | null {
  try {
    return new URL(text, base);
  } catch {
    return null;
  }
}

/**
 * Where a call or an e-mail opens. A new window keeps a webmail from taking the application's place, but Safari and
 * Firefox leave it there, empty, when another program answers.
 */
export const CONTACT_WINDOW = /chrome/i.test(navigator.userAgent) ? '_blank' : '_self';

export function windowFor(address: string): '_blank' | '_self' {
  return ['mailto:', 'tel:'].includes(protocolOf(address)) ? CONTACT_WINDOW : '_blank';
}

function protocolOf(address: string): string {
  return parseAddress(address, document.baseURI)?.protocol ?? '';
}

function isWebProtocol(protocol: string): boolean {
  return protocol === 'https:' || (protocol === 'http:' && DEPLOYMENT.allowsPlainHttp);
}
