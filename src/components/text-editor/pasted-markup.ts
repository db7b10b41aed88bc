import { buildOrderedListAttrsFromMarker, getListMarker } from '@tiptap/extension-list';
import { isDark, isGrey } from '@/theme/contrast';
import { BLOCKS, editableMarkup } from './editable-markup';

/** A tag that only the program knows from which the text comes, such as "o:p". It may have no end. */
const FOREIGN_TAG = /<\/?[a-z]\w*[:-][^<>]*>/gi;
/** The number of a line, as "2." or "(b)". One such as "1.1." is of a list that no page can write. */
const NUMBER = /^\(?(\d+|[a-z]+(?=[.)]))[.)]?$/i;
/** A pictograph, a flag or a number in its key. */
const EMOJI = /^\P{L}*[\p{Extended_Pictographic}\p{Regional_Indicator}\u20e3]\P{L}*$/u;
/** Fonts, sizes and distances of elsewhere would look foreign here, or not fit a phone. */
const KEPT_STYLES = [
  ...['color', 'background-color', 'font-weight', 'font-style', 'text-decoration'],
  ...['text-align', 'vertical-align', 'list-style-type', 'white-space'],
];
const USUAL = /^(start|left|baseline|top|middle|bottom)?$/;

/** What the clipboard holds as the editor takes it. A piece that was copied in an editor of ours stays as it is. */
export function pastedMarkup(markup: string): string {
  if (markup.includes('data-pm-slice')) return editableMarkup(markup);
  const template = document.createElement('template');
  template.innerHTML = editableMarkup(markup.replace(FOREIGN_TAG, ''));
  const { content } = template;
  content.querySelectorAll<HTMLElement>('p[style*="mso-list"]').forEach(makeList);
  content.querySelectorAll<List>('ol, ul').forEach(joinList);
  // Google Docs writes a blank line as a break between two paragraphs.
  for (const line of content.querySelectorAll('br:not(:last-child)')) {
    if (line.previousElementSibling?.matches(BLOCKS)) line.replaceWith(document.createElement('p'));
  }
  for (const picture of content.querySelectorAll('img')) {
    if (EMOJI.test(picture.alt)) picture.replaceWith(picture.alt);
    else if (!picture.hasAttribute('src')) leaveOut(picture);
  }
  content.querySelectorAll<HTMLElement>(':not(img)').forEach(simplify);
  return template.innerHTML;
}

type List = HTMLOListElement | HTMLUListElement;

/** Word writes the line of a list as a paragraph that begins with its number or bullet. It becomes a list of its own. */
function makeList(line: HTMLElement): void {
  const level = /mso-list:\s*l\d+\s+level(\d)/.exec(line.getAttribute('style') ?? '')?.[1];
  const mark = line.querySelector('[style*="mso-list"]');
  const sign = mark?.textContent.trim() ?? '';
  const number = NUMBER.exec(sign)?.[1];
  if (!mark || !level || (!number && sign.length > 1)) return;
  mark.remove();
  const list = document.createElement(number ? 'ol' : 'ul');
  for (const [name, value] of Object.entries(number ? buildOrderedListAttrsFromMarker(number) : {})) {
    list.setAttribute(name, String(value));
  }
  const item = document.createElement('li');
  item.style.marginLeft = `${level}em`;
  line.before(list);
  list.append(item);
  item.append(line);
}

/** Word for the web writes a list for each line, too. One that goes on, or stands further in, joins the list before it. */
function joinList(list: List): void {
  let before = list.previousElementSibling;
  let item: Element | null = null;
  while (isList(before) && indentOf(before) < indentOf(list)) {
    item = before.lastElementChild;
    before = item?.lastElementChild ?? null;
  }
  if (isList(before) && numberIn(before, before.childElementCount) === numberIn(list, 0)) {
    before.append(...list.children);
    list.remove();
  } else {
    item?.append(list);
  }
}

function isList(element: Element | null): element is List {
  return !!element?.matches('ol, ul');
}

function indentOf(list: List): number {
  return parseFloat(list.querySelector('li')?.style.marginLeft ?? '') || 0;
}

function numberIn(list: List, place: number): string {
  return list instanceof HTMLOListElement ? getListMarker(list.type, list.start - 1 + place) : '';
}

/** Takes out a picture whose address the cleaner has refused, and its line if that held nothing else. */
function leaveOut(picture: HTMLElement): void {
  const line = picture.closest('p');
  picture.remove();
  if (line && !line.textContent.trim() && !line.querySelector('img')) line.remove();
}

function simplify(element: HTMLElement): void {
  const { style } = element;
  const kept = KEPT_STYLES.map((name) => [name, style.getPropertyValue(name)] as const);
  style.cssText = '';
  for (const [name, value] of kept) if (isChosen(name, value)) style.setProperty(name, value);
  element.removeAttribute('width');
}

/** A dark page has light letters on a dark ground. Here they would be white on white. */
function isChosen(name: string, value: string): boolean {
  if (USUAL.test(value)) return false;
  return !name.endsWith('color') || (!isGrey(value) && isDark(['white', value]) === (name === 'color'));
}
