import { DEPLOYMENT } from '@/config/config';
import { cleanLibraryMarkup } from './clean-markup';

/** More than the kit has here. It hands over the drawing of an icon anew for each place: in a list, for every row. */
const MOST_DRAWINGS = 200;
const cleanDrawings = new Map<string, string>();

const SCRIPT_SOURCES = [document.baseURI, DEPLOYMENT.webPushSdk].map(originOf);

/**
 * The page's content policy takes only trusted markup and script addresses. What a library writes
 * into the page by itself passes the cleaner; scripts come from the application's own address and, where the
 * deployment names one, from that of the push service.
 */
window.trustedTypes?.createPolicy('default', {
  createHTML: cleanOnce,
  createScriptURL: (address) => {
    if (!SCRIPT_SOURCES.includes(originOf(address))) {
      throw new TypeError(`No scripts are taken from ${address}`);
    }
    return address;
  },
});

function cleanOnce(markup: string): string {
  const clean = cleanDrawings.get(markup) ?? cleanLibraryMarkup(markup);
  if (markup.startsWith('<svg') && cleanDrawings.size < MOST_DRAWINGS) cleanDrawings.set(markup, clean);
  return clean;
}

function originOf(address: string): string {
  return new URL(address, document.baseURI).origin;
}
