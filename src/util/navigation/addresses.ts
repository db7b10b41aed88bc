import type { PageName } from './page-types';

/** E-mailed links name this page and carry its parameter; all other parameters stay in memory. */
const DOWNLOAD = 'DownloadPage';

export interface PageAddress<Name extends string = PageName> {
  readonly name: Name;
  readonly params?: { readonly hash: string };
}

export function addressOf(name: PageName, params: object = {}): string {
  return name === DOWNLOAD && 'hash' in params
    ? `${DOWNLOAD}/${encodeURIComponent(String(params.hash))}`
    : name;
}

/** Reads "DownloadPage/abc" or "ProfilePage", with or without a leading "#" and "/". */
export function readAddress(address: string): PageAddress<string> {
  const [name, hash] = address.replace(/^[#/]+/, '').split('/');
  return name === DOWNLOAD && hash ? { name, params: { hash: decodePart(hash) } } : { name };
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
  const params = start < 0 ? undefined : readAddress(`${pathname}${hash}`.slice(start)).params;
  return params ? { name: DOWNLOAD, params } : null;
}
