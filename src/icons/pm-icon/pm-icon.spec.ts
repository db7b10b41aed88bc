/*
 * Tests PMIcon together with the real DrawingsService and its cleaning step; only the network is
 * replaced. Each test sets what the stubbed fetch answers, renders the icon through a host
 * component and checks the requested addresses or the resulting markup.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PMIcon } from './pm-icon';

const DRAWING = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 2"><path d="M0 0h2"/></svg>';

@Component({ imports: [PMIcon], template: '<pm-icon [src]="src()" />' })
class Host {
  /**
   * A bound undefined replaces the input's own default, 'check-btn', so no drawing is requested
   * for it.
   */
  readonly src = signal<string | null | undefined>(undefined);
}

let answer: () => Promise<Response>;
/**
 * Looks up `answer` at each call, so a test can change the response without stubbing fetch again.
 */
const request = vi.fn<(address: URL) => Promise<Response>>(() => answer());

beforeEach(() => {
  request.mockClear();
  // A new Response for each request, because a body can be read only once.
  answer = async () => new Response(DRAWING);
  vi.stubGlobal('fetch', request);
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterEach(() => vi.unstubAllGlobals());

async function place(src: string | null | undefined) {
  const fixture = TestBed.createComponent(Host);
  fixture.componentInstance.src.set(src);
  await fixture.whenStable();
  const icon = fixture.nativeElement.querySelector('pm-icon') as HTMLElement;
  return { fixture, icon };
}

it('shows the drawing of a name with blanks and folders, fetched once for all', async () => {
  for (const { icon } of [
    await place('Iconly/Light/Close Square'),
    await place('Iconly/Light/Close Square'),
  ]) {
    await vi.waitFor(() => expect(icon.innerHTML).toContain('M0 0h2'));
  }
  // Both icons share one cached promise, hence a single call. Each segment is encoded by itself:
  // the blank becomes %20 while the slashes stay.
  expect(request.mock.calls.map(([address]) => address.pathname)).toEqual([
    '/assets/svg/Iconly/Light/Close%20Square.svg',
  ]);
});

// Blank names end in PMIcon before the service is asked. The others fail the check of their
// segments: 'a//b' splits into 'a', '' and 'b', and the empty one does not match.
it.each([
  undefined,
  null,
  '',
  '  ',
  '..',
  '../i18n/en',
  'filters/../../x',
  'filters/.',
  'a?b',
  'a#b',
  'a//b',
  '%2e%2e/a',
])('requests nothing for the name %j', async (name) => {
  const { icon } = await place(name);
  expect(request).not.toHaveBeenCalled();
  expect(icon.innerHTML).toBe('');
});

it.each([
  ['a missing file', () => new Response('', { status: 404 })],
  [
    'the start page in place of a file',
    () => new Response(`<!doctype html><html><body>${DRAWING}</body></html>`),
  ],
  [
    'a drawing that refers to another file',
    () => new Response('<svg viewBox="0 0 1 1" fill="url(//x.example/a)"/>'),
  ],
])('stays empty after %s', async (_, response) => {
  answer = async () => response();
  const { icon } = await place('other');
  await vi.waitFor(() => expect(console.error).toHaveBeenCalled());
  expect(icon.innerHTML).toBe('');
});

it('inserts shapes only', async () => {
  answer = async () =>
    new Response(
      '<svg viewBox="0 0 1 1" onload="alert(1)"><script>alert(1)</script><image href="https://x.example/a"/><a href="/x"><path d="M1 1" style="fill: red" onclick="alert(1)"/></a></svg>',
    );
  const { icon } = await place('shapes');
  // The link goes but the path inside it stays; comparing the whole markup also catches any
  // leftover attribute.
  await vi.waitFor(() => expect(icon.innerHTML).toBe('<svg viewBox="0 0 1 1"><path d="M1 1"></path></svg>'));
});

it('follows its name, and drops a drawing that arrives after the next was asked for', async () => {
  let arrive = (_: Response): void => undefined;
  // Leaves the first request open and keeps its resolver, so that the test decides when that
  // response arrives.
  answer = () => new Promise((resolve) => (arrive = resolve));
  const { fixture, icon } = await place('late');
  answer = async () => new Response(DRAWING.replace('M0 0h2', 'M1 1v1'));
  fixture.componentInstance.src.set('another');
  await vi.waitFor(() => expect(icon.innerHTML).toContain('M1 1v1'));

  arrive(new Response(DRAWING));
  // Lets the late response run through first; checked at once, the next line would pass without
  // proving anything.
  await new Promise((resolve) => setTimeout(resolve));
  expect(icon.innerHTML).not.toContain('M0 0h2');

  fixture.componentInstance.src.set(null);
  await vi.waitFor(() => expect(icon.innerHTML).toBe(''));
});
