import type { PageName } from './page-types';

/**
 * The pages that e-mailed links name, under the names that stand in the links. They carry their parameter; all other
 * parameters stay in memory.
 */
const LINKS: Partial<Record<PageName, string>> = {
  DownloadPage: 'DownloadPage',
  PhotosReportPage: 'PhotosReportPage',
  // One link leads to the page of each platform.
  PhotosReportDesktopPage: 'PhotosReportPage',
};

export interface PageAddress<Name extends string = PageName> {
  readonly name: Name;
  readonly params?: { readonly hash: string };
}

export function addressOf(name: PageName, params: object = {}): string {
  const link = LINKS[name];
  return link && 'hash' in params && params.hash
    ? `${link}/${encodeURIComponent(String(params.hash))}`
    : name;
}

/** Reads "DownloadPage/abc" or "ProfilePage", with or without a leading "#" and "/". */
export function readAddress(address: string, isWeb: boolean): PageAddress<string> {
  return linkIn(address, isWeb) ?? { name: address.replace(/^[#/]+/, '').split('/')[0] };
}

/** What an e-mailed link opens, in path form or behind "#". */
export function linkIn(address: string, isWeb: boolean): PageAddress | null {
  const [, link, hash] = /(DownloadPage|PhotosReportPage)\/([^/?#]+)/.exec(address) ?? [];
  if (!hash) return null;
  const form = isWeb ? 'PhotosReportDesktopPage' : 'PhotosReportPage';
  return { name: link === 'DownloadPage' ? link : form, params: { hash: decodePart(hash) } };
}

/** A part of an address; one that was cut short on its way is taken as it stands. */
export function decodePart(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}
