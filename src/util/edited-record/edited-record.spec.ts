/*
 * These tests check how `EditedRecord` brings together edits on a page and changes on the server.
 * Each starts from a page that already holds the server's record, then changes signals, the server
 * or both, and looks at what following or saving leaves in them.
 */
import { signal } from '@angular/core';
import { EditedRecord } from './edited-record';

const PERIOD = { start: '01', end: '05' };

/** A page that has read the record, and the record on the server. */
function open() {
  const fields = {
    name: signal(''),
    text: signal<string | null>(null),
    period: signal<typeof PERIOD | null>(null),
    startHour: signal(''),
    endHour: signal(''),
    stores: signal<readonly number[]>([]),
  };
  const { name, text, period, startHour, endHour, stores } = fields;
  const record = new EditedRecord(...Object.values(fields));
  const server = {
    name: 'Vitrine',
    text: '<p>Azul</p>',
    period: PERIOD,
    hours: ['08:00', '18:00'],
    stores: [1, 2, 3] as readonly number[],
  };
  // The array makes every `follow` run before `some` looks at the results; a chain of `||` would
  // stop at the first change. The hours share one call because they belong together, and the
  // period is a fresh copy each time, as from a new answer.
  const follow = () =>
    [
      record.follow([name, server.name]),
      record.follow([text, server.text]),
      record.follow([period, { ...server.period }]),
      record.follow([startHour, server.hours[0]], [endHour, server.hours[1]]),
      record.follow([stores, server.stores]),
    ].some(Boolean);
  // Fills the empty signals from the server, so that later differences count as edits.
  follow();
  const save = () =>
    record.send(async () => {
      // The server normalises what it is sent.
      Object.assign(server, { name: name().trim(), text: text(), period: period(), stores: stores() });
      server.hours = [startHour(), endHour()];
    });
  return { ...fields, record, server, follow, save };
}

describe('EditedRecord', () => {
  it('puts what was changed here onto what a colleague has saved', async () => {
    const { name, text, period, record, server, follow, save } = open();
    name.set('Vitrine de Natal');
    server.text = '<p>Verde</p>';
    server.period = { start: '01', end: '09' };
    expect(follow()).toBe(true);
    expect([name(), text(), period()]).toEqual([
      'Vitrine de Natal',
      '<p>Verde</p>',
      { start: '01', end: '09' },
    ]);
    expect(record.isUnsent()).toBe(true);
    await save();
    expect(record.isUnsent()).toBe(false);
    expect(server).toMatchObject({ name: 'Vitrine de Natal', text: '<p>Verde</p>' });
  });

  it('keeps together what makes sense only together', () => {
    const { startHour, endHour, server, follow } = open();
    // Only the end is edited, yet the colleague's new start is refused too: 13:00 to 11:00 would
    // make no sense.
    endHour.set('11:00');
    server.hours = ['13:00', '20:00'];
    follow();
    expect([startHour(), endHour()]).toEqual(['08:00', '11:00']);
  });

  it('follows a list member by member', () => {
    const { stores, server, follow } = open();
    // From 1, 2, 3 the page drops 2 and adds 7, while the server drops 1 and adds 4 and 5. Both
    // removals and all additions hold, which gives 3, 4, 5, 7.
    stores.set([1, 3, 7]);
    server.stores = [2, 3, 4, 5];
    follow();
    expect(stores()).toEqual([3, 4, 5, 7]);
  });

  it('follows what a colleague changes after an own save, which the server has normalised', async () => {
    const { name, record, server, follow, save } = open();
    name.set(' Natal ');
    await save();
    expect(record.isUnsent()).toBe(false);
    // The page still holds the name with its spaces; following takes over the trimmed one.
    follow();
    expect(name()).toBe('Natal');
    server.name = 'Páscoa';
    follow();
    expect(name()).toBe('Páscoa');
  });

  it('leaves unsent what is typed during a save, and everything after one that fails', async () => {
    const { name, text, record, server, follow } = open();
    name.set('Natal');
    await expect(record.send(() => Promise.reject(new Error('lost')))).rejects.toThrow('lost');
    expect(record.isUnsent()).toBe(true);
    // Not awaited yet, so that the text changes while the save is under way.
    const saving = record.send(async () => (server.name = 'Natal'));
    text.set('<p>Verde</p>');
    await saving;
    expect(record.isUnsent()).toBe(true);
    server.text = '<p>Amarelo</p>';
    follow();
    expect([name(), text()]).toEqual(['Natal', '<p>Verde</p>']);
  });

  it('shows nothing new where nobody has changed anything', () => {
    const { period, follow } = open();
    const before = period();
    expect(follow()).toBe(false);
    // `toBe` compares identity: an equal copy from the server must not replace the object in the
    // signal.
    expect(period()).toBe(before);
  });
});
