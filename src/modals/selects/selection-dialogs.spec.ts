import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { DialogRef } from '@/util/navigation/dialog-ref';
import type { SelectionDialog } from './core/core-filter-frame/core-filter-frame.component';
import { rowsOf } from './core/core-filter.modal';
import { FormCategoriesFilterModal } from './form-categories-filter/form-categories-filter.modal';
import { StoresFilterModal } from './stores-filter/stores-filter.modal';

const ALL = 'all';
const find = (text: string) => ({ find: text });

/** A tap on the row of that label or on the one that ticks all, or a search. */
type Step = string | { readonly find: string };

const STORES = ['Ana', 'Bia', 'Caio', 'Davi', 'Ana Lu'].map((nm_store, id) => ({ id, nm_store }));
const CATEGORIES = ['Piso', 'Teto', 'Luz'].map((name, id) => ({ id, name }));

/** Opens a dialog with what its opener gives, does the steps, confirms, and returns the answer. */
function answer(
  Dialog: Type<SelectionDialog>,
  params: Readonly<Record<string, unknown>>,
  steps: readonly Step[],
) {
  const close = vi.fn();
  TestBed.configureTestingModule({
    providers: [provideTranslateService(), { provide: DialogRef, useValue: { close } }],
  });
  const { componentRef, componentInstance: dialog } = TestBed.createComponent(Dialog);
  for (const [name, value] of Object.entries(params)) componentRef.setInput(name, value);
  for (const step of steps) {
    if (typeof step !== 'string') dialog.searchText.set(step.find);
    else if (step === ALL) dialog.selectAll();
    else dialog.select(rowsOf(dialog.shown()).find(({ label }) => label === step)!);
  }
  dialog.confirm();
  return close.mock.lastCall![0];
}

describe('The selection dialogs', () => {
  it.each<[string, (number | string)[], Step[], string[]]>([
    ['returns hidden ticks in the order of the list', [2], [find('ANA'), 'Ana Lu'], ['Caio', 'Ana Lu']],
    ['finds a blank as it was typed', [], [find(' lu'), ALL], ['Ana Lu']],
    ['finds everything for blanks alone', ['0', 1], [find('  '), 'Bia'], ['Ana']],
    ['ticks what is shown', [], [find('ana'), ALL, find('')], ['Ana', 'Ana Lu']],
    ['unticks all at first when all were given', [0, 1, 2, 3, 4], ['Bia', ALL], []],
  ])('%s', (_, filterItems, steps, expected) => {
    const { items } = answer(StoresFilterModal, { items: STORES, filterItems }, steps);
    expect(items.map(({ nm_store }: { nm_store: string }) => nm_store)).toEqual(expected);
  });

  it.each<[string, number[], Step[], number[]]>([
    ['no fourth', [0, 1], [find('caio'), 'Caio', find(''), 'Davi'], [0, 1, 2]],
    ['another in place of one of three', [0, 1, 2], ['Davi', 'Bia', 'Davi'], [0, 2, 3]],
    ['none in place of one of four', [0, 1, 2, 3], ['Bia', 'Ana Lu'], [0, 2, 3]],
    ['none when three were given of which one is gone', [0, 1, 9], ['Davi'], [0, 1]],
  ])('to compare, takes %s', (_, filterItems, steps, expected) => {
    const params = { items: STORES, filterItems, isEvolutionReport: true };
    const { items } = answer(StoresFilterModal, params, steps);
    expect(items.map(({ id }: { id: number }) => id)).toEqual(expected);
  });

  it.each<[string, Step[], number[]]>([
    ['a tap', ['Piso', 'Luz'], [0, 2]],
    ['ticking all', [ALL], [0, 1, 2]],
    ['unticking all, which a tap does not undo', [ALL, ALL, 'Piso'], []],
  ])('form categories that are there already follow %s', (_, steps, expected) => {
    const { items } = answer(FormCategoriesFilterModal, { items: CATEGORIES, filterItems: [0] }, steps);
    expect(items.map(({ id }: { id: number }) => id)).toEqual(expected);
  });
});
