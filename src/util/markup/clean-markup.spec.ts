/*
 * Runs stored and typed texts through the cleaner and compares the result with an exact string, so
 * attribute order and spacing count too. Typed signs pass through `escapeTypedSigns` before
 * DOMPurify sees them, and the hooks for links and styles apply during the cleaning. Where a text
 * must survive unchanged, `plainText` is held to the same result.
 */
import { cleanMarkup, escapeMarkup } from './clean-markup';
import { plainText } from './plain-text';

// The `tel:` row expects `_self`, which holds only where the user agent does not name Chrome. In
// the last row each of the four declarations falls: a backslash fits neither a property name nor a
// plain value, nor does `*`, and the semicolon inside the CSS comment splits it in two. With none
// left, the attribute goes as well.
it.each([
  ['<p style="color: red; text-align: center">Olá</p>', '<p style="color: red; text-align: center">Olá</p>'],
  ['<img src="x" onerror="alert(1)">', '<img src="x">'],
  ['<img src=" CID:a@b" alt="cid:">', '<img alt="cid:">'],
  ['<script>alert(1)</script><b>a</b>', '<b>a</b>'],
  ['<a href="javascript:alert(1)">a</a>', '<a target="_blank" rel="noopener noreferrer">a</a>'],
  ['<a href="sms:190">a</a>', '<a target="_blank" rel="noopener noreferrer">a</a>'],
  ['<a href="tel:190">a</a>', '<a href="tel:190" target="_self" rel="noopener noreferrer">a</a>'],
  ['<form action="/x"><input><select></select><button popovertarget="a">Entrar</button></form>', 'Entrar'],
  [
    '<div id="a" popover class="pm-start" slot="b" role="dialog" aria-label="c" data-click="d">e</div>',
    '<div>e</div>',
  ],
  ['<svg><a href="https://a.example/"><text>a</text></a></svg>', ''],
  ['<img src="x" usemap="#a"><map name="a"><area href="https://a.example/"></map>', '<img src="x">'],
  ['<p style="position: fixed; inset: 0; z-index: 9; transform: scale(9)">a</p>', '<p>a</p>'],
  [
    '<p style="height: 99em; color: red">a</p><table height="999"></table><img height="9" style="height: 9px">',
    '<p style="color: red">a</p><table></table><img height="9" style="height: 9px">',
  ],
  ['<p style="POSITION:fixed;color:rgb(1, 2, 3)">a</p>', '<p style="color:rgb(1, 2, 3)">a</p>'],
  ['<p style="background: url(//a.example/a); color: var(--pm-primary)">a</p>', '<p>a</p>'],
  [
    '<p style="p\\6f sition: fixed; background: \\75rl(a); color: red /*; */position: fixed">a</p>',
    '<p>a</p>',
  ],
])('cleans %s', (markup, clean) => {
  expect(cleanMarkup(markup)).toBe(clean);
});

// In `a<b>c` the name is a real element, but without an end tag or attributes it counts as typed.
it.each([
  'Deixe o preço <R$ 50 à vista, com a luz nas peças.',
  'mas <M> some, <P> e <S, M ou G> também',
  '<P> e <M> somem',
  'Rápida & <RJ> SA',
  'a<b>c',
  'a <b e <M>',
  'a <b',
  'x < y > z',
  '<3 </3 <- <! <?',
  'até <data>, menos de <',
])('keeps every sign of the typed text %s', (text) => {
  const element = document.createElement('p');
  element.innerHTML = cleanMarkup(text);
  expect(element.textContent).toBe(text);
  expect(element.children.length).toBe(0);
  expect(plainText(text)).toBe(text);
});

// The list and the paragraph count as markup by their opening tag, `font` by the `=` in its
// attributes, `x-a` by its end tag.
it.each([
  ['<ul><li>a<li>b</ul>c<BR>d', '<ul><li>a</li><li>b</li></ul>c<br>d'],
  ['<font color=red>a', '<font color="red">a</font>'],
  ['<p>a <b>b <a href="https://', '<p>a <b>b </b></p>'],
  ['a<!-- <p>b</p> --><o:p></o:p><o:p/><![endif]><x-a>c</x-a>', 'ac'],
])('still reads %s as markup', (markup, clean) => {
  expect(cleanMarkup(markup)).toBe(clean);
});

// The sign `&` becomes `&#38;`, so `&amp;` reads back as five characters, not one.
it('leaves nothing of an escaped value to be read as markup', () => {
  const element = document.createElement('p');
  element.innerHTML = escapeMarkup('<b title="a">\'&amp;');
  expect(element.textContent).toBe('<b title="a">\'&amp;');
});
