import { DEPLOYMENT } from '@/config/config';
import { cleanLibraryMarkup } from './clean-markup';

const SCRIPT_SOURCES = [document.baseURI, DEPLOYMENT.webPushSdk].map(originOf);

/**
 * The page's content policy takes only trusted markup and script addresses. What a library writes
 * into the page by itself passes the cleaner; scripts come from the application's own address and, where the
 * deployment names one, from that of the push service.
 */
window.trustedTypes?.createPolicy('default', {
  createHTML: (markup) => cleanLibraryMarkup(markup),
  createScriptURL: (address) => {
    if (!SCRIPT_SOURCES.includes(originOf(address))) {
      throw new TypeError(`No scripts are taken from ${address}`);
    }
    return address;
  },
});

function originOf(address: string): string {
  return new URL(address, document.baseURI).origin;
}
