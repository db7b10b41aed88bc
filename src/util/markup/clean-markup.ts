import DOMPurify from 'dompurify';
import { OWN_PARTS, TEXT } from './allowed-markup';
import { cleanStyle } from './clean-style';
import { isLinkAddress, windowFor } from './safe-address';
import { escapeTypedSigns } from './typed-signs';

const OWN_OPTIONS = { ALLOWED_TAGS: OWN_PARTS.tags, ALLOWED_ATTR: OWN_PARTS.attributes };

/** The one cleaner of markup that comes from a user or the server: only formatted text is left. */
export function cleanMarkup(markup: string | null | undefined): string {
  return DOMPurify.sanitize(escapeTypedSigns(markup ?? ''), {
    ALLOWED_TAGS: TEXT.tags,
    ALLOWED_ATTR: TEXT.attributes,
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  });
}

/** What a library writes into the page: its classes and drawings stay. A text for it passes `cleanMarkup` first. */
export function cleanLibraryMarkup(markup: string): string {
  return DOMPurify.sanitize(markup, OWN_OPTIONS);
}

/** A file of the application that is interpreted by it: markup with icons and `data-` attributes. */
export function cleanTemplate(markup: string): DocumentFragment {
  const template = DOMPurify.sanitize(markup, {
    ...OWN_OPTIONS,
    CUSTOM_ELEMENT_HANDLING: { tagNameCheck: /^(pm-icon|icon-[\w-]+)$/, attributeNameCheck: /^src$/ },
    RETURN_DOM_FRAGMENT: true,
  });
  return template ?? new DocumentFragment();
}

/** Makes a value safe to join into markup. */
export function escapeMarkup(value: string): string {
  return value.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}

DOMPurify.addHook('uponSanitizeAttribute', (element, attribute) => {
  const isPicture = element.localName === 'img' || element instanceof SVGElement;
  if (attribute.attrName === 'height') attribute.keepAttr = isPicture;
  // DOMPurify lets the parts of an e-mail pass, which only whoever has the e-mail can see.
  if (attribute.attrName === 'src') attribute.keepAttr = !/^cid:/i.test(attribute.attrValue);
  if (attribute.attrName !== 'style') return;
  attribute.attrValue = cleanStyle(attribute.attrValue, isPicture);
  attribute.keepAttr = !!attribute.attrValue;
});

DOMPurify.addHook('afterSanitizeAttributes', (element) => {
  if (element.localName === 'a') {
    const address = element.getAttribute('href') ?? '';
    if (!isLinkAddress(address)) element.removeAttribute('href');
    // A link in a text never replaces the application.
    element.setAttribute('target', windowFor(address));
    element.setAttribute('rel', 'noopener noreferrer');
  }
});
