/*
 * Feeds two pages of contacts through `getListUsers`, the second on top of the groups of the
 * first, to pin how groups are keyed, merged and ordered.
 */
import { TestBed } from '@angular/core/testing';
import { HttpService } from '@/http-service/http.service';
import { ContactService } from './contact.service';

it('groups page after page by initial, without the user and with the members selected', async () => {
  const pages = [
    [
      { id: 1, name: 'Eu', role: 'ADM' },
      { id: 2, name: 'Bia', role: 'executor', store: 'Centro' },
      { id: 3, name: 'ana', role: 'ADM' },
      { id: 4, name: null, role: 'ADM' },
    ],
    [
      { id: 5, name: 'Álvaro', role: 'ADM' },
      { id: 6, name: 'Alice', role: 'ADM' },
      { id: 7, name: '7 de Abril', role: 'ADM' },
    ],
  ];
  const get = async (_path: string, { page }: { page: number }) => ({ data: pages[page - 1] });
  TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { get } }] });
  const contacts = TestBed.inject(ContactService);

  const first = (await contacts.getListUsers(null, 1, {}, '1')).data;
  const both = (await contacts.getListUsers(null, 2, first, '1', ['6'])).data;

  // '7' arrives last but leads, since an object lists integer keys before its others, which keep
  // their order of insertion. 'Á' is not folded into 'A'.
  expect(Object.keys(both)).toEqual(['7', 'B', 'A', '', 'Á']);
  expect(both['A'].children.map(({ id, selected }) => [id, selected()])).toEqual([
    ['3', false],
    ['6', true],
  ]);
  // The very same item, so a selection made in its signal survives the next page.
  expect(both['A'].children[0]).toBe(first['A'].children[0]);
  expect(both['B'].children[0]).toMatchObject({ type: 'location', description: 'Centro' });
});
