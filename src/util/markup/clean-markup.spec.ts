import { cleanMarkup, escapeMarkup } from './clean-markup';

it.each([
  ['<p style="color: red; text-align: center">Olá</p>', '<p style="color: red; text-align: center">Olá</p>'],
  ['<img src="x" onerror="alert(1)">', '<img src="x">'],
  ['<script>alert(1)</script><b>a</b>', '<b>a</b>'],
  ['<a href="javascript:alert(1)">a</a>', '<a target="_blank" rel="noopener noreferrer">a</a>'],
  ['<form action="/x"><input></form>', '<input>'],
])('cleans %s', (markup, clean) => {
  expect(cleanMarkup(markup)).toBe(clean);
});

it('leaves nothing of an escaped value to be read as markup', () => {
  const element = document.createElement('p');
  element.innerHTML = escapeMarkup('<b title="a">\'&amp;');
  expect(element.textContent).toBe('<b title="a">\'&amp;');
});
