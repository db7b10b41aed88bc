/** Formatted text, as editors write it. It has no controls, and no ids or classes to pass for the application. */
export const TEXT = {
  tags: [
    ...['p', 'div', 'center', 'br', 'hr', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'blockquote', 'pre'],
    ...['span', 'font', 'b', 'strong', 'i', 'em', 'u', 's', 'strike', 'del', 'ins'],
    ...['sub', 'sup', 'mark', 'small', 'code', 'a', 'img', 'ul', 'ol', 'li', 'dl', 'dt', 'dd'],
    ...['table', 'caption', 'colgroup', 'col', 'thead', 'tbody', 'tfoot', 'tr', 'th', 'td'],
  ],
  attributes: [
    ...['style', 'align', 'color', 'face', 'size', 'width', 'height', 'border', 'title'],
    ...['href', 'src', 'alt', 'start', 'type', 'colspan', 'rowspan'],
    // How a piece that was copied in the editor joins the text into which it is pasted.
    'data-pm-slice',
  ],
};

/** Shapes and their paint: nothing that runs, links or refers to another file. */
export const DRAWING = {
  tags: ['svg', 'g', 'path', 'circle', 'ellipse', 'line', 'polyline', 'polygon', 'rect'],
  attributes: [
    ...['xmlns', 'class', 'width', 'height', 'viewbox', 'transform'],
    ...['d', 'points', 'x', 'y', 'x1', 'y1', 'x2', 'y2', 'cx', 'cy', 'r', 'rx', 'ry'],
    ...['fill', 'fill-rule', 'clip-rule', 'opacity', 'fill-opacity', 'color'],
    ...['stroke', 'stroke-width', 'stroke-linecap', 'stroke-linejoin', 'stroke-miterlimit', 'stroke-opacity'],
  ],
};

/** What the application's template files and its libraries build their own parts of. */
export const OWN_PARTS = {
  tags: [...TEXT.tags, ...DRAWING.tags, 'button'],
  attributes: [...TEXT.attributes, ...DRAWING.attributes, 'type', 'role'],
};
