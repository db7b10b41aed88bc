import { cleanMarkup } from '@/util/markup/clean-markup';

export const BLOCKS = 'p, div, center, h1, h2, h3, h4, h5, h6, blockquote, pre, ul, ol, table, hr';
/** `<font size>` counts from 1. */
const FONT_SIZES = ['x-small', 'small', 'medium', 'large', 'x-large', 'xx-large', 'xxx-large'];
/** Safari pastes the space beside a link or a styled word as one at which no line breaks. */
const PASTED_SPACE = /<span class="Apple-converted-space">(\s|&nbsp;)<\/span>/g;

/** A stored or pasted text as the editor takes it: clean, and what other editors write restated in its own terms. */
export function editableMarkup(markup: string): string {
  const template = document.createElement('template');
  template.innerHTML = cleanMarkup(markup.replaceAll(PASTED_SPACE, ' '));
  const all = (selector: string) => template.content.querySelectorAll<HTMLElement>(selector);

  all('font').forEach(restateFont);
  for (const block of all('center, [align]:not(img, table)')) {
    block.style.textAlign ||= block.getAttribute('align') ?? 'center';
  }
  all('div, center').forEach(dissolveBox);
  return template.innerHTML;
}

function restateFont(font: HTMLElement): void {
  font.style.color ||= font.getAttribute('color') ?? '';
  font.style.fontFamily ||= font.getAttribute('face') ?? '';
  font.style.fontSize ||= FONT_SIZES[Number(font.getAttribute('size')) - 1] ?? '';
  font.replaceWith(styledLike(font, 'span', [...font.childNodes]));
}

/** The editor knows no boxes: loose text in one becomes a paragraph, and its blocks take its alignment and colour. */
function dissolveBox(box: HTMLElement): void {
  let line: HTMLElement | undefined;
  for (const node of [...box.childNodes]) {
    if (node instanceof HTMLElement && node.matches(BLOCKS)) {
      for (const inherited of ['textAlign', 'color'] as const) {
        if (box.style[inherited]) node.style[inherited] ||= box.style[inherited];
      }
      box.before(node);
      line = undefined;
    } else if (line) {
      line.append(node);
    } else if (node instanceof HTMLElement || node.textContent?.trim()) {
      line = styledLike(box, 'p', [node]);
      box.before(line);
    }
  }
  box.remove();
}

function styledLike(model: HTMLElement, tag: string, content: Node[]): HTMLElement {
  const element = model.ownerDocument.createElement(tag);
  element.style.cssText = model.style.cssText;
  element.append(...content);
  return element;
}
