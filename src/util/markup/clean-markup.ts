import DOMPurify from 'dompurify';

/**
 * The one cleaner of markup that comes from a user, the server or a library: text formatting, inline
 * styles, lists, pictures, tables and inert drawings stay; scripts, event attributes and forms go.
 */
export function cleanMarkup(markup: string | null | undefined): string {
  return DOMPurify.sanitize(markup ?? '', OPTIONS);
}

/** A file of the application that is interpreted by it: markup with icons and `data-` attributes. */
export function cleanTemplate(markup: string): DocumentFragment {
  const template = DOMPurify.sanitize(markup, {
    ...OPTIONS,
    CUSTOM_ELEMENT_HANDLING: { tagNameCheck: /^(pm-icon|icon-[\w-]+)$/, attributeNameCheck: /^src$/ },
    RETURN_DOM_FRAGMENT: true,
  });
  return template ?? new DocumentFragment();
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
