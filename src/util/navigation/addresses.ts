import { PAGES } from '@/app/pages';
import type { PageName } from './page-types';

/** E-mailed links name this page and carry its parameter; all other parameters stay in memory. */
const DOWNLOAD = 'DownloadPage';

export interface PageAddress {
  readonly name: PageName;
  readonly params?: { readonly hash: string };
}

export function addressOf(name: PageName, params: object = {}): string {
  return name === DOWNLOAD && 'hash' in params
    ? `${DOWNLOAD}/${encodeURIComponent(String(params.hash))}`
    : name;
}

/** Reads "DownloadPage/abc" or "ProfilePage", with or without a leading "#" and "/". */
export function readAddress(address: string): PageAddress | null {
  const [name, hash] = address.replace(/^[#/]+/, '').split('/');
  if (name === DOWNLOAD) return hash ? { name, params: { hash: decodePart(hash) } } : null;
  return name.endsWith('Page') && Object.hasOwn(PAGES, name) ? { name: name as PageName } : null;
}

/** A part of an address; one that was cut short on its way is taken as it stands. */
export function decodePart(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}

/** The download page when the application was opened by an e-mailed link, in path form or behind "#". */
export function emailedAddress({ pathname, hash }: Location): PageAddress | null {
  const start = `${pathname}${hash}`.indexOf(`${DOWNLOAD}/`);
  return start < 0 ? null : readAddress(`${pathname}${hash}`.slice(start));
}
