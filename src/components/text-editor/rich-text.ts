import { type Editor, Extension, Mark } from '@tiptap/core';
import { Image } from '@tiptap/extension-image';
import { TableKit } from '@tiptap/extension-table';
import { DOMSerializer } from '@tiptap/pm/model';
import { StarterKit } from '@tiptap/starter-kit';

/** What the editor writes in its own way. Left in a style, no button could take it away. */
const RESTATED = ['font-weight', 'font-style', 'text-decoration', 'white-space', 'list-style-type'];

function keptStyle(element: HTMLElement): string | null {
  const { style } = element.cloneNode() as HTMLElement;
  for (const property of RESTATED) style.removeProperty(property);
  return style.cssText || null;
}

/** Colours, sizes and alignments that a text brings along stay, although no button sets them. */
const InlineStyles = Extension.create({
  name: 'inlineStyles',
  addGlobalAttributes: () => [
    { types: '*', attributes: { style: { default: null, parseHTML: (element) => keptStyle(element) } } },
  ],
});

const StyledText = Mark.create({
  name: 'styledText',
  excludes: '',
  parseHTML: () => [{ tag: 'span[style]', getAttrs: (span) => keptStyle(span) !== null && null }],
  renderHTML: ({ HTMLAttributes }) => ['span', HTMLAttributes, 0],
});

/** Marks that no button sets either. */
const KEPT_MARKS = ['sub', 'sup', 'mark'].map((tag) =>
  Mark.create({
    name: tag,
    parseHTML: () => [{ tag }],
    renderHTML: ({ HTMLAttributes }) => [tag, HTMLAttributes, 0],
  }),
);

/** What may end the text in the editor beside a paragraph. A table is followed by an empty line to write on. */
const LAST_BLOCKS = ['heading', 'bulletList', 'orderedList', 'blockquote', 'codeBlock', 'horizontalRule'];

/** Everything that a stored text may hold. */
export const RICH_TEXT = [
  StarterKit.configure({
    trailingNode: { notAfter: LAST_BLOCKS },
    link: { autolink: false, openOnClick: false, HTMLAttributes: { target: null, rel: null } },
  }),
  Image.configure({ inline: true, allowBase64: true }),
  TableKit,
  InlineStyles,
  StyledText,
  ...KEPT_MARKS,
];

/** The editor's content as it is stored and shown elsewhere. */
export function contentOf({ isEmpty, schema, state }: Editor): string {
  if (isEmpty) return '';
  const content = document.createElement('div');
  DOMSerializer.fromSchema(schema).serializeFragment(state.doc.content, { document }, content);
  for (const text of content.querySelectorAll(':is(li, td, th) > p:first-child:not([style])')) {
    text.replaceWith(...text.childNodes);
  }
  // Left empty, the line below a table is no part of the text.
  content.querySelector(':scope > table + p:last-child:empty')?.remove();
  // A line left blank keeps its height.
  for (const line of content.querySelectorAll('p:empty')) line.textContent = '\u00a0';
  return content.innerHTML.replaceAll('&nbsp;', '\u00a0');
}
