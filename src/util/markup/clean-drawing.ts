import DOMPurify from 'dompurify';
import { DRAWING } from './allowed-markup';

/**
 * An SVG file as an inert drawing: shapes and their paint, nothing that runs or refers to another file.
 * Throws when the text is anything but one drawing, for example the page that a server sends for a missing file.
 */
export function cleanDrawing(text: string): SVGElement {
  const drawing = DOMPurify.sanitize(text, OPTIONS)?.firstElementChild;
  if (!/^\s*<svg\s/.test(text) || /url\(/i.test(text) || !(drawing instanceof SVGElement)) {
    throw new Error('The file is not a drawing');
  }
  return drawing;
}

const OPTIONS = {
  ALLOWED_TAGS: DRAWING.tags,
  ALLOWED_ATTR: DRAWING.attributes,
  RETURN_DOM_FRAGMENT: true as const,
};
