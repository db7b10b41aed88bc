/*
 * Signs in as head office and as a store, and calls the endpoints directly, checking statuses and
 * data. The first test builds its own form, and each request uses ids from earlier ones, so their
 * order is fixed: content, activation, answers, then the reports. The second takes sample forms
 * and tries what a store may reach, then moves a start date to close a round. Both also use the
 * server's world, to pick stores and to read the exported file.
 */
import { readSheet } from 'read-excel-file/node';
import { onDay } from '../../server/company/dates.ts';
import { questionsIn } from '../../server/company/forms/content.ts';
import { currentSheet } from '../../server/company/forms/form.ts';
import type {
  ChecklistForm,
  FormDetail,
  FormGroupProgress,
} from '../../src/interfaces/forms/checklist-form.ts';
import type { FormAnswerSheet, FormHistoryEntry } from '../../src/interfaces/forms/form-answer-sheet.ts';
import { Api, storedPhoto } from '../support/api.ts';
import { sampleForm } from '../support/forms.ts';
import { expect, test } from '../support/test.ts';

/** A form's way through the local server, without a browser. */

interface Made {
  readonly id: number;
}

test('what head office writes, a store answers, and head office reads and exports', async ({ server }) => {
  const [admin, shop] = await Promise.all([Api.signIn(server, 'admin'), Api.signIn(server, 'loja')]);
  const [store, neighbour] = server.world.networks[0].stores;
  // The window runs from midnight to 23:59 of the current day, so the form can be answered at
  // practically whatever hour the test runs.
  const basics = { name: 'Provadores', startDate: onDay(0, '00:00'), startHour: '00:00', endHour: '23:59' };
  const { id } = await admin.data<Made>('POST', '/forms', { ...basics, daysRepetition: '7' });
  await admin.data('PUT', `/forms/${id}/stores`, { stores: [store.id, neighbour.id], viewStore: 1 });

  const section = await admin.data<Made>('PUT', `/forms/${id}/sections`, {});
  const topics = await admin.data<Made[]>('GET', '/forms/categories');
  // Sends the first topics of the list, numbered from 1: a count of 2 sends orders 1 and 2.
  const place = (count: number) =>
    admin.data<Made[]>('PUT', `/forms/sections/${section.id}/categories`, {
      categories: topics.slice(0, count).map((topic, index) => ({ id: topic.id, order: index + 1 })),
    });
  const [category] = await place(1);
  // The second call repeats the first topic and adds one. The answer holds just the added one, so
  // its length is 1 and not 2.
  expect(await place(2), 'only the new one').toHaveLength(1);
  const asked = { question: 'Limpos <hoje>?', code: 'multiple_selection', required: false };
  const question = await admin.data<Made>('PUT', `/forms/categories/${category.id}/questions`, asked);
  // The question is changed at its own address, after it was created as optional. Being required
  // is what later keeps the store from finishing an empty sheet.
  await admin.data('PUT', `/forms/questions/${question.id}`, {
    ...asked,
    required: true,
    send_evidences: true,
  });
  expect(await admin.status('PUT', `/forms/${id}/enable`), 'a choice without options').toBe(406);
  const addOption = (description: string, order: number) =>
    admin.data<Made>('PUT', `/forms/questions/${question.id}/options`, {
      description,
      order,
      weight: 5,
      hasObservation: false,
    });
  // "Sim" is added first but with order 2. The dashboard at the end lists "Não" before it, so the
  // order decides and not the time of adding.
  const yes = await addOption('Sim', 2);
  await addOption('Não', 1);
  // Sending the same option again gives back the same id, so a client that missed the answer can
  // repeat the request without doubling the option.
  expect(await addOption('Sim', 2), 'sent twice').toEqual(yes);
  await admin.data('PUT', `/forms/${id}/enable`);
  expect(await admin.status('DELETE', `/forms/questions/${question.id}`), 'while it is answered').toBe(406);
  const backwards = { ...basics, startHour: '18:00', endHour: '09:00', daysRepetition: '7' };
  expect(await admin.status('PUT', `/forms/${id}`, backwards), 'an end before the start').toBe(406);

  // Reads the history of the neighbour, for whom head office acts here. The sheet of the other
  // store is left for the store itself.
  const history = () => admin.data('GET', `/formStores/${id}/history/${neighbour.id}`);
  expect(await admin.data('GET', `/formStores/${id}/${neighbour.id}`)).toMatchObject({
    store: neighbour.name,
    user: '',
  });
  expect(await history(), 'a look begins no sheet').toEqual([]);
  // Even a save without answers begins a sheet, which takes the history from 0 to 1 entry. This
  // sheet is not finished, so the neighbour still counts as not answered below.
  await admin.data('PUT', `/formStores/${id}/${neighbour.id}/answers`, { answers: [] });
  expect(await history()).toHaveLength(1);

  expect((await shop.data<ChecklistForm[]>('GET', '/formStores'))[0]).toMatchObject({ id, canAnswer: true });
  expect(await shop.status('PUT', `/formStores/${id}/finish`), 'a required question is open').toBe(406);
  const answers = [{ form_question_id: question.id, form_question_option_id: yes.id }];
  await shop.data('PUT', `/formStores/${id}/answers`, { answers });
  // The resource in this answer is kept, because the export has to show the same one in its last
  // column.
  const photo = await shop.answer<{ resource: string }>(
    'PUT',
    `/formStores/${id}/answer/${question.id}/evidences`,
    {
      imgData: { resource: storedPhoto('window-1') },
    },
  );
  await shop.data('PUT', `/formStores/${id}/finish`);
  expect(await shop.status('PUT', `/formStores/${id}/answers`, { answers: [] }), 'once sent').toBe(406);

  const { stores } = await admin.data<FormDetail>('GET', `/forms/${id}`);
  expect(stores.map(({ answered }) => answered)).toEqual([true, false]);
  // Both stores fall under one supervisor and one of them has sent its sheet: 1 of 2 is 50
  // percent. A second group would fail the comparison.
  expect(await admin.data<FormGroupProgress[]>('GET', `/forms/${id}/users/APROVADOR`)).toMatchObject([
    { id: store.supervisor.id, stores: 2, answered: 1, answeredPercent: 50 },
  ]);
  const { path } = await admin.answer<{ path: string }>('GET', `/forms/${id}/export`);
  // The first row holds the headings and is cut off. One row is left, for the store that sent its
  // sheet; the neighbour's begun sheet yields none. The 5 matches the weight of the chosen option.
  expect((await readSheet(await server.world.uploads.read(path))).slice(1)).toEqual([
    [store.code, store.name, store.responsible.userName, expect.any(String), 5, 'Sim', photo.resource],
  ]);
  const dashboard = await (await fetch(await admin.data<string>('GET', '/forms/dash'))).text();
  // The "<" of the question has to arrive escaped, so that the text is not read as markup. The one
  // sheet that was sent chose "Sim", hence 100% against 0%.
  expect(dashboard).toContain('<dt>Limpos &lt;hoje>?</dt><dd>Não 0% · Sim 100%</dd>');
});

test('a sheet belongs to its store, its window and its round', async ({ server }) => {
  const [admin, shop] = await Promise.all([Api.signIn(server, 'admin'), Api.signIn(server, 'loja')]);
  const [store, neighbour] = server.world.networks[0].stores;
  const begun = sampleForm(server, 'begun');
  // Looks beyond the form's first store for a sheet that is begun but not sent, and takes its
  // first photo. The sample data must contain such a sheet, or this throws.
  const foreignPhoto = begun.stores
    .slice(1)
    .map((other) => currentSheet(begun, other))
    .find((sheet) => sheet && !sheet.answeredAt)!.work.photos[0];
  // 406 stands for a form that cannot be answered now, 403 for a form or store that is not this
  // account's, and 404 for a photo on another store's sheet. The last row shows that its own
  // history stays open.
  for (const [status, path] of [
    [406, `/formStores/${sampleForm(server, 'outsideWindow').id}`],
    [406, `/formStores/${sampleForm(server, 'inactive').id}`],
    [403, `/formStores/${sampleForm(server, 'hidden').id}`],
    [403, `/formStores/${begun.id}/${neighbour.id}`],
    [404, `/formStores/delete/${foreignPhoto.id}/evidences`],
    [200, `/formStores/${begun.id}/history/`],
  ] as const) {
    // The path is passed as the message, so a failure names the row of the table it came from.
    expect(await shop.status('GET', path), path).toBe(status);
  }

  // The start moves to the next day while the store is signed in, so the next save has to be
  // refused. Just the first ten characters, the day, are stored.
  begun.startDate = onDay(1, '00:00').slice(0, 10);
  expect(await shop.status('PUT', `/formStores/${begun.id}/answers`, { answers: [] })).toBe(406);
  const history = await admin.data<FormHistoryEntry[]>('GET', `/formStores/${begun.id}/history/${store.id}`);
  // The second entry, at index 1, is one that was answered, which is why it is the one read next.
  expect(history.map(({ answeredAt }) => answeredAt !== null)).toEqual([false, true, false, true]);
  const past = await admin.data<FormAnswerSheet>(
    'GET',
    `/formStores/${begun.id}/${store.id}?historyId=${history[1].id}`,
  );
  // A finished past sheet has an answer for each question of the form, counted over all its
  // sections.
  expect(past.answers).toHaveLength(questionsIn(begun.sections).length);
  expect(past.sections[0].categories[0].questions[0].evidences).toHaveLength(2);
});
