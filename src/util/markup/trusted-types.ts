import { cleanMarkup } from './clean-markup';

/**
 * The page's content policy takes only trusted markup and script addresses. What a library writes
 * into the page by itself passes the cleaner; scripts come from the application's own address.
 */
window.trustedTypes?.createPolicy('default', {
  createHTML: (markup) => cleanMarkup(markup),
  createScriptURL: (address) => {
    const { origin, href } = new URL(address, document.baseURI);
    if (origin !== location.origin) {
      throw new TypeError(`Scripts come from the application's own address, not from ${origin}`);
    }
    return href;
  },
});
