import DOMPurify from 'dompurify';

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
  ALLOWED_TAGS: ['svg', 'g', 'path', 'circle', 'ellipse', 'line', 'polyline', 'polygon', 'rect'],
  ALLOWED_ATTR: [
    ...['xmlns', 'class', 'width', 'height', 'viewbox', 'transform'],
    ...['d', 'points', 'x', 'y', 'x1', 'y1', 'x2', 'y2', 'cx', 'cy', 'r', 'rx', 'ry'],
    ...['fill', 'fill-rule', 'clip-rule', 'opacity', 'fill-opacity', 'color'],
    ...['stroke', 'stroke-width', 'stroke-linecap', 'stroke-linejoin', 'stroke-miterlimit', 'stroke-opacity'],
  ],
  RETURN_DOM_FRAGMENT: true as const,
};
