import { CONFIG, DEPLOYMENT } from '@/config/config';
import { parseAddress, safeWebAddress } from '@/util/markup/safe-address';

/** Of a file's name or address, in lower case; empty when it has none. */
export function extensionOf(file: string): string {
  const path = /^(https?:|\/)/i.test(file) ? file.split(/[?#]/)[0] : file;
  return /\.([^./\\]+)$/.exec(path.trim())?.[1].toLowerCase() ?? '';
}

/** The name under which a stored file is saved: it ends in the extension of the address, once. */
export function savedName(name: number | string, address: string): string {
  const extension = extensionOf(address);
  if (!extension || extensionOf(String(name)) === extension) return String(name);
  // Of a sheet the caller cannot know which of the two it is.
  return `${String(name).replace(/\.xlsx?$/i, '')}.${extension}`;
}

/** The server names a stored file by its address or by its path in the file storage. Null for what is neither. */
export function storedAddress(path: string | null | undefined): string | null {
  if (!path) return null;
  return safeWebAddress(parseAddress(path) ? path : `${CONFIG.API.CDN}/${path.replace(/^\/+/, '')}`);
}

/** Where the page itself fetches a stored file. A signed address has a query of its own, which must stay as it is. */
export function fetchedAddress(address: string): string {
  return address.includes('?') ? address : address + DEPLOYMENT.storageQuerySuffix;
}
