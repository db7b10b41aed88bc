import { Editor } from '@tiptap/core';
import { contentOf, RICH_TEXT } from './rich-text';

it.each([
  '',
  '<h1>Título</h1><p>Ação &amp; reação: <strong>já</strong>, <em>hoje</em>, <u>às 9h</u></p>',
  '<p style="text-align: center;">A <span style="color: red;">B <span style="font-size: 20px;">C</span></span></p>',
  '<ul><li>a<ol><li>b</li></ol></li><li>c</li></ul><hr><p><a href="https://a.example/">d</a></p>',
  '<p>antes</p><p>\u00a0</p><p>depois<br>disso</p>',
  '<p>&lt;img src="x" onerror="alert(1)"&gt;</p>',
  '<p><img src="https://a.example/a.png" alt="Vitrine"> ao lado</p>',
])('keeps %s', (markup) => {
  expect(contentOf(new Editor({ extensions: RICH_TEXT, content: markup }))).toBe(markup);
});

it('takes an underline written as a style for one that its button removes', () => {
  const content = '<p><span style="text-decoration: underline; color: red;">a</span></p>';
  const editor = new Editor({ extensions: RICH_TEXT, content });
  editor.chain().selectAll().unsetUnderline().run();
  expect(contentOf(editor)).toBe('<p><span style="color: red;">a</span></p>');
});
