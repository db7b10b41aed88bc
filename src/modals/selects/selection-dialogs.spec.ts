/*
 * Runs the selection dialogs through taps and searches and compares what they return on
 * confirmation. One helper creates the dialog with mocked services, does the steps and gathers the
 * result and the last warning; the tables below feed it. In the lists the ids count up from 0 in
 * the order shown, so an expected `[2, 4]` checks the order as well as the choice.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { DialogRef } from '@/util/navigation/dialog-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { CategoriesFilterModal } from './categories-filter/categories-filter.modal';
import type { SelectionDialog } from './core/core-filter-frame/core-filter-frame.component';
import { rowsOf } from './core/core-filter.modal';
import { DynamicSpacesFilterModal } from './dynamic-spaces-filter/dynamic-spaces-filter.modal';
import { FormCategoriesFilterModal } from './form-categories-filter/form-categories-filter.modal';
import { ManualsFilterModal } from './manuals-filter/manuals-filter.modal';
import { SpacesFilterModal } from './spaces-filter/spaces-filter.modal';
import { StoresFilterModal } from './stores-filter/stores-filter.modal';

/** A tap on the row of that label or on the one that ticks all, or a search. */
type Step = string | { readonly find: string };
/**
 * The ids given may be texts, because the dialogs compare ids as texts: `'0'` chooses the record
 * with id 0.
 */
type Case = [name: string, given: (number | string)[], steps: Step[], returned: number[]];

/**
 * No record may have this label, since a step with this text ticks all and never reaches a row.
 */
const ALL = 'all';
const find = (text: string) => ({ find: text });

/** Opens a dialog with what its opener gives, does the steps and confirms. */
function answer(
  Dialog: Type<SelectionDialog>,
  params: Readonly<Record<string, unknown>>,
  steps: readonly Step[],
) {
  // Made anew for each call, so that `lastCall` cannot hold a call from an earlier case.
  const close = vi.fn();
  const feedbackByKey = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: DialogRef, useValue: { close } },
      { provide: NoticeService, useValue: { feedbackByKey } },
    ],
  });
  const { componentRef, componentInstance: dialog } = TestBed.createComponent(Dialog);
  // Inputs come before the first step, since reading a required one such as `type` throws until it
  // is set.
  for (const [name, value] of Object.entries(params)) componentRef.setInput(name, value);
  for (const step of steps) {
    // A row is looked up among those shown, as a user would see it. A case must not tap a label
    // that its last search hides, for then there is no row to pass on.
    if (typeof step !== 'string') dialog.searchText.set(step.find);
    else if (step === ALL) dialog.selectAll();
    else dialog.select(rowsOf(dialog.shown()).find(({ label }) => label === step)!);
  }
  dialog.confirm();
  // Undefined when the dialog refused to confirm. Spreading it then adds nothing, and `ids` is
  // undefined too.
  const result = close.mock.lastCall?.[0];
  return {
    ...result,
    ids: result?.items?.map(({ id }: { id: number }) => id),
    warning: feedbackByKey.mock.lastCall?.[1],
  };
}

describe('Stores', () => {
  const items = ['Ana', 'Bia', 'Caio', 'Davi', 'Ana Lu'].map((nm_store, id) => ({ id, nm_store }));

  // Case is ignored but blanks count: `' lu'` finds just Ana Lu, while blanks alone leave the
  // whole list. In the last case all five ids are given, so the row that ticks all starts as
  // ticked, and its first tap unticks although Bia was unticked by hand before.
  it.each<Case>([
    ['come back in the order of the list, hidden ones too', [2], [find('ANA'), 'Ana Lu'], [2, 4]],
    ['are found by a blank as it was typed', [], [find(' lu'), ALL], [4]],
    ['are all found by blanks alone', ['0', 1], [find('  '), 'Bia'], [0]],
    ['are all ticked among those shown', [], [find('ana'), ALL, find('')], [0, 4]],
    ['are unticked at once when all were given', [0, 1, 2, 3, 4], ['Bia', ALL], []],
  ])('%s', (_, filterItems, steps, returned) => {
    expect(answer(StoresFilterModal, { items, filterItems }, steps).ids).toEqual(returned);
  });

  // The limit is three. Davi is refused until Bia is unticked, which brings the count from 3 to 2.
  // From four, unticking Bia leaves three, so Ana Lu stays locked. In the last case the count
  // begins with the three given ids, though 9 has no row, and Davi is refused.
  it.each<Case>([
    ['no fourth', [0, 1], [find('caio'), 'Caio', find(''), 'Davi'], [0, 1, 2]],
    ['another in place of one of three', [0, 1, 2], ['Davi', 'Bia', 'Davi'], [0, 2, 3]],
    ['none in place of one of four', [0, 1, 2, 3], ['Bia', 'Ana Lu'], [0, 2, 3]],
    ['none beside three of which one is gone', [0, 1, 9], ['Davi'], [0, 1]],
  ])('to be compared take %s', (_, filterItems, steps, returned) => {
    const params = { items, filterItems, isEvolutionReport: true };
    expect(answer(StoresFilterModal, params, steps).ids).toEqual(returned);
  });
});

describe('Form categories that are there already', () => {
  const items = ['Piso', 'Teto', 'Luz'].map((name, id) => ({ id, name }));

  // The first `ALL` ticks the three rows and the second unticks them, the locked Piso included.
  // The tap on Piso then does nothing, because a given row is locked whether it is ticked or not.
  it.each<Case>([
    ['stay at a tap', [0], ['Piso', 'Luz'], [0, 2]],
    ['leave when all are unticked, for good', [0], [ALL, ALL, 'Piso'], []],
  ])('%s', (_, filterItems, steps, returned) => {
    expect(answer(FormCategoriesFilterModal, { items, filterItems }, steps).ids).toEqual(returned);
  });
});

describe('Spaces', () => {
  const items = [
    { categoryName: 'Caixa', spaces: ['Ilha', 'Balcão'].map((spaceName, id) => ({ id, spaceName })) },
    { categoryName: 'Mesa', spaces: [{ id: 2, spaceName: 'Mesa do caixa' }] },
    { categoryName: 'Teto', spaces: [{ id: 3, spaceName: 'Cubo' }] },
  ];

  // The word `caixa` finds both spaces of the category Caixa and, by its own name, the one in
  // Mesa. A tick survives a search but counts only while its row is shown: Ilha is missing from
  // the second answer and is back in the third, where the search was cleared.
  it.each<Case>([
    ['are found by their own or their category’s name', [], [find('caixa'), ALL], [0, 1, 2]],
    ['come back only when shown', [0], [find('mesa'), 'Mesa do caixa'], [2]],
    ['stay ticked through a search', [0], ['Cubo', find('mesa'), find('')], [0, 3]],
  ])('%s', (_, filterItems, steps, returned) => {
    expect(answer(SpacesFilterModal, { items, filterItems, type: 'filter' }, steps).ids).toEqual(returned);
  });

  // Spaces given for a manual are locked and are not repeated in the answer. With 0 and 1 given,
  // ticking all returns just 2 and 3.
  it.each<Case>([
    ['untouched', [0], ['Ilha'], []],
    ['among all', [0, 1], [ALL], [2, 3]],
  ])('of a manual stay as they are and out of the answer: %s', (_, filterItems, steps, returned) => {
    expect(answer(SpacesFilterModal, { items, filterItems, type: 'manual' }, steps)).toMatchObject({
      ids: returned,
      newSpace: false,
    });
  });
});

describe('Manuals', () => {
  const items = [
    { month: '2026-05-01', manuals: ['Mães', 'Frio'].map((manualName, id) => ({ id, manualName })) },
    { month: '2026-04-01', manuals: [{ id: 2, manualName: 'Maio sem frio' }] },
  ];

  // The search for `maio` finds a manual with that word in its name, not the others by the heading
  // of their month. In the last case three ids are given for three rows, so the row that ticks all
  // starts as ticked, although 9 has no row and 2 is not chosen. Its tap therefore unticks, and
  // Mães leaves the choice though the search hides it.
  it.each<Case>([
    ['come back in the order of choice', [0, 2], ['Mães', 'Frio', 'Mães'], [2, 1, 0]],
    ['come back though a search hides them', [0], [find('frio'), 'Frio'], [0, 1]],
    ['are not found by their month', [], [find('maio'), ALL], [2]],
    ['leave the choice when all that is shown is ticked', [0], [find('frio'), ALL], [1, 2]],
    ['are all unticked, hidden ones too', [0, 1, 9], [find('frio'), ALL], []],
  ])('%s', (_, filterItems, steps, returned) => {
    expect(answer(ManualsFilterModal, { items, filterItems }, steps).ids).toEqual(returned);
  });
});

describe('The spaces of a dynamic execution', () => {
  const items = ['Ilha', 'Mesa', 'Cubo', 'Totem'].map((spaceName, id) => ({ id, spaceName }));
  const TOO_FEW = 'common.select_space_dynamic';

  // In the third case the name is missing as well, so the expected warning also shows that the
  // number of spaces is checked first.
  it.each<[string, string, number[], Step[], object]>([
    ['leave out those of others', 'Sol', [], [ALL], { ids: [2, 3], dynamicSpaceName: 'Sol', delete: false }],
    ['do not take back their own', 'Sol', [0, 1], ['Ilha', 'Ilha', 'Cubo'], { ids: [1, 2] }],
    ['are two at least', '', [], ['Cubo'], { ids: undefined, warning: TOO_FEW }],
    ['are two at least among those shown', 'Sol', [0, 1], [find('ilha')], { warning: TOO_FEW }],
    ['need a name', ' ', [0, 1], [], { ids: undefined, warning: 'common.dynamic_space_name_warning' }],
  ])('%s', (_, dynamicSpaceName, filterItems, steps, expected) => {
    // Spaces 0 and 1 are held in each case. Where they are also given they belong to this
    // execution and start as ticked; where they are not, they are locked from the start.
    const params = { items, filterItems, disabledItems: [0, 1], dynamicSpaceName };
    expect(answer(DynamicSpacesFilterModal, params, steps)).toMatchObject(expected);
  });
});

describe('Categories', () => {
  const items = ['Caixa', 'Mesa', 'Teto'].map((categoryName, id) => ({ id, categoryName }));

  it('come back only when shown', () => {
    const params = { items, filterItems: [0], type: 'filter' };
    // The letter `e` is in Mesa and Teto but not in Caixa, so the given Caixa is hidden and stays
    // out of the answer.
    expect(answer(CategoriesFilterModal, params, [find('e'), 'Mesa']).ids).toEqual([1]);
  });

  // Only a tap sets the category. Teto is given in each case, yet without a tap the answer is
  // null, and a second tap on Mesa keeps it chosen where a report would untick it.
  it.each<[string, Step[], number | null]>([
    ['the one tapped last', ['Caixa', find('mesa'), 'Mesa'], 1],
    ['the one tapped twice', ['Mesa', 'Mesa'], 1],
    ['none without a tap', [], null],
  ])('for a new space are one: %s', (_, steps, category) => {
    const params = { items, filterItems: [2], type: 'manual' };
    expect(answer(CategoriesFilterModal, params, steps)).toMatchObject({ category });
  });
});
