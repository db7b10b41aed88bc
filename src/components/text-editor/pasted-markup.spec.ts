/*
 * Checks what becomes of clipboard markup from several programs once it has passed through
 * `pastedMarkup`, an editor with the `RICH_TEXT` extensions and `contentOf`. The expected strings
 * are therefore the stored form, not the direct result of `pastedMarkup`: list items have lost
 * their inner paragraph, and blank lines hold a no-break space. The helpers build the long-winded
 * lines of Word so that the cases show only level, mark and text.
 */
import { Editor } from '@tiptap/core';
import { pastedMarkup } from './pasted-markup';
import { contentOf, RICH_TEXT } from './rich-text';

/** A line of a list, as Word writes it. */
const wordLine = (level: number, mark: string, text: string) =>
  `<p class=MsoListParagraph style='text-indent:-18.0pt;mso-list:\nl0 level${level} lfo1'><![if !supportLists]><span
style='font-family:Symbol'><span style='mso-list:Ignore'>${mark}<span style='font:7.0pt "Times New Roman"'>&nbsp;&nbsp;
</span></span></span><![endif]>${text}<o:p></o:p></p>\n\n`;

/** The same of Word for the web. */
const webLine = (list: string, indent: number, text: string) =>
  `<div class="ListContainerWrapper" style="margin:0px"><${list} role="list"><li data-aria-level="1" style="margin:0px 0px 0px ${indent}px;
display:block"><p style="white-space:pre-wrap"><span style="font-size:12pt">${text}</span></p></li></${list.slice(0, 2)}></div>`;

/**
 * The fixed widths, the padding and the font size have to vanish, while the bold of the cell's
 * style comes back as a `strong`. The `min-width` in the expected table is written by the editor's
 * table extension.
 */
const SHEET = `<meta charset='utf-8'><google-sheets-html-origin><style>td {border: 1px solid #ccc}</style>
<table style="table-layout:fixed;font-size:10pt;width:0px"><colgroup><col width="189"/></colgroup><tbody><tr style="height:21px">
<td style="overflow:hidden;padding:2px;font-weight:bold">a</td></tr></tbody></table>`;

// Each row holds a name, the pasted markup and the stored result. In the first, "i)" joins the
// list that starts with "h)" since its mark is the next one there, whereas "i." one level deeper
// finds no list to join and opens a roman one inside the same item. "3." continues the outer list
// from 2; the "1." after it does not follow 3 and starts anew. "o" has no dot or bracket, so it
// counts as a bullet, and "1.1." stays a paragraph.
it.each([
  [
    'the lists of Word, each line with its own number',
    wordLine(1, '2.', 'a') +
      wordLine(2, 'h)', 'b') +
      wordLine(2, 'i)', 'c') +
      wordLine(3, 'i.', 'd') +
      wordLine(1, '3.', 'e') +
      wordLine(1, '1.', 'f') +
      wordLine(1, '·', 'g') +
      wordLine(2, 'o', 'h') +
      wordLine(1, '1.1.', 'i'),
    '<ol start="2"><li>a<ol start="8" type="a"><li>b</li><li>c<ol type="i"><li>d</li></ol></li></ol></li><li>e</li></ol>' +
      '<ol><li>f</li></ol><ul><li>g<ul><li>h</li></ul></li></ul><p>1.1.\u00a0\u00a0 i</p>',
  ],
  [
    'those of Word for the web',
    webLine('ol start="1"', 24, 'a') +
      webLine('ul', 72, 'b') +
      webLine('ul', 72, 'c') +
      webLine('ol start="2"', 24, 'd'),
    '<ol><li>a<ul><li>b</li><li>c</li></ul></li><li>d</li></ol>',
  ],
  [
    'the lists and blank lines of Google Docs',
    '<b style="font-weight:normal"><ol><li style="list-style-type:decimal"><p>a</p></li><ol><li style="list-style-type:lower-alpha"><p>b</p></li></ol></ol>' +
      '<br><br><p>c</p></b>',
    '<ol><li>a<ol type="a"><li>b</li></ol></li></ol><p>\u00a0</p><p>\u00a0</p><p>c</p>',
  ],
  [
    'a table of Google Sheets',
    SHEET,
    '<table style="min-width: 25px;"><colgroup><col style="min-width: 25px;"></colgroup><tbody><tr><td><strong>a</strong></td></tr></tbody></table>',
  ],
  [
    'emojis that a chat draws as pictures',
    '<span>a <img alt="🛍️" src="data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP"><img alt="1️⃣"><img alt="🇧🇷"><img alt="1" src="https://a.example/a.png"></span>',
    '<p>a 🛍️1️⃣🇧🇷<img src="https://a.example/a.png" alt="1"></p>',
  ],
  [
    'no pictures that only an e-mail or a computer has',
    `<p class=MsoNormal>a<o:p></o:p></p>
<p class=MsoNormal><a href="https://a.example/"><img width=90 src="CID:a.png@01DB" alt="Logo"></a><o:p></o:p></p>
<p class=MsoNormal>b <img src="file:///C:/b.png"></p><p><img src="cid:c"><img src="https://a.example/c.png"></p>`,
    '<p>a</p><p>b</p><p><img src="https://a.example/c.png"></p>',
  ],
  [
    'no fonts, sizes and distances',
    '<div style="margin: 9px; text-align: center"><font face="Arial" size="1">a <span style="font-size: 6px; text-decoration: underline">b</span></font></div>',
    '<p style="text-align: center;">a <u>b</u></p>',
  ],
  [
    'all of what was copied in the editor',
    '<p data-pm-slice="1 1 []"><span style="font-size: 20px;">a</span></p>',
    '<p><span style="font-size: 20px;">a</span></p>',
  ],
])('takes %s', (_, pasted, taken) => {
  // The markup goes in as content, not through a paste event, so the editor component's
  // `transformPasted` step plays no part here.
  const editor = new Editor({ extensions: RICH_TEXT, content: pastedMarkup(pasted) });
  expect(contentOf(editor)).toBe(taken);
});
