/*
 * Checks that a stored text survives being opened and saved: markup runs through `editableMarkup`
 * into an editor and out through `contentOf`. The first table demands the identical string back,
 * the second the editor's own wording of foreign markup. The remaining tests run commands, to show
 * that formatting which came with the text can be taken away again.
 */
import { Editor } from '@tiptap/core';
import { editableMarkup } from './editable-markup';
import { contentOf, RICH_TEXT } from './rich-text';
import { TOOLS } from './tools';

const editorOf = (markup: string) => new Editor({ extensions: RICH_TEXT, content: editableMarkup(markup) });
/**
 * The link extension is configured with neither `target` nor `rel`, so both come from
 * `editableMarkup`; the last restated case starts without them.
 */
const LINK = '<a target="_blank" rel="noopener noreferrer" href="https://a.example/">d</a>';

it.each([
  '',
  '<h1>Título</h1><p>Ação &amp; reação: <strong>já</strong>, <em>hoje</em>, <u>às 9h</u></p>',
  '<p style="text-align: center;">A <span style="color: red;">B <span style="font-size: 20px;">C</span></span></p>',
  `<ul><li>a<ol><li>b</li></ol></li><li>c</li></ul><hr><p>${LINK}</p>`,
  '<p>H<sub>2</sub>O, 9 m<sup>2</sup>, <mark>hoje</mark></p>',
  '<p>antes</p><p>\u00a0</p><p>depois<br>disso</p>',
  '<p>&lt;img src="x" onerror="alert(1)"&gt;</p>',
  '<p><img src="https://a.example/a.png" alt="Vitrine"> ao lado</p>',
])('keeps %s', (markup) => {
  expect(contentOf(editorOf(markup))).toBe(markup);
});

// The underline has to leave the span's style when it is read, or it would still show after the
// mark is gone. The colour stays in the span.
it('takes an underline written as a style for one that its button removes', () => {
  const content = '<p><span style="text-decoration: underline; color: red;">a</span></p>';
  const editor = editorOf(content);
  editor.chain().selectAll().unsetUnderline().run();
  expect(contentOf(editor)).toBe('<p><span style="color: red;">a</span></p>');
});

// In the nested boxes, the heading inherits "right" through both, the paragraph keeps its own
// "left", and the loose "c" becomes a paragraph with the outer box's style.
it.each([
  ['<font color="red" size="5">a</font>', '<p><span style="color: red; font-size: x-large;">a</span></p>'],
  ['<p align="right">a</p>', '<p style="text-align: right;">a</p>'],
  ['<center>a <b>b</b></center>', '<p style="text-align: center;">a <strong>b</strong></p>'],
  [
    '<div style="text-align: right"> <div><h1>a</h1></div> <p align="left">b</p>c</div>',
    '<h1 style="text-align: right;">a</h1><p style="text-align: left;">b</p><p style="text-align: right;">c</p>',
  ],
  ['<p>a<span class="Apple-converted-space">\u00a0</span><b>b</b></p>', '<p>a <strong>b</strong></p>'],
  ['<p style="position: fixed"><a class="pm-start" href="https://a.example/">d</a></p>', `<p>${LINK}</p>`],
])('restates %s', (stored, restated) => {
  expect(contentOf(editorOf(stored))).toBe(restated);
});

it('removes the formatting and leaves the links', () => {
  const editor = editorOf(`<p><span style="color: red"><sup>a</sup></span> <b>${LINK}</b></p>`);
  const clear = TOOLS.flat().find(({ name }) => name === 'editor.clear');
  // If no tool had that name, nothing would run and the comparison below would fail.
  clear?.run?.(editor.chain().selectAll()).run();
  expect(contentOf(editor)).toBe(`<p>a ${LINK}</p>`);
});
