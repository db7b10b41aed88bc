import DOMPurify from 'dompurify';

/**
 * The one cleaner of markup that comes from a user, the server or a library: text formatting, inline
 * styles, lists, pictures, tables and inert drawings stay; scripts, event attributes and forms go.
 */
export function cleanMarkup(markup: string | null | undefined): string {
  return DOMPurify.sanitize(markup ?? '', OPTIONS);
}

/** The same for a place that only takes trusted markup, such as an element's `innerHTML`. */
export function trustedMarkup(markup: string | null | undefined): TrustedHTML {
  return DOMPurify.sanitize(markup ?? '', { ...OPTIONS, RETURN_TRUSTED_TYPE: true });
}

/** Makes a value safe to join into markup. */
export function escapeMarkup(value: string): string {
  return value.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}

const OPTIONS = {
  ADD_ATTR: ['target'],
  FORBID_TAGS: ['form', 'style', 'base', 'meta', 'link'],
  // Ids that a text brings along could stand in for those of the page.
  SANITIZE_NAMED_PROPS: false,
};

DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (element.tagName === 'A') {
    // A link in a text never replaces the application.
    element.setAttribute('target', '_blank');
    element.setAttribute('rel', 'noopener noreferrer');
  }
});
