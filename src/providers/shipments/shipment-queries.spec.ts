/*
 * Checks which query string the list methods of three shipment services produce. `HttpService` is
 * replaced by a stub whose `get` builds the address with the real `requestAddress` and returns the
 * part after the question mark, so what a service method resolves to is the query itself. The rows
 * pin down the difference between filters that are left out and empty ones that still travel, as
 * in `group=`.
 */
import { TestBed } from '@angular/core/testing';
import { HttpService } from '@/http-service/http.service';
import { requestAddress } from '@/http-service/request';
import { ChecklistStoreViewService } from './checklist-store-view.service';
import { ChecklistSupplierViewService } from './checklist-supplier-view.service';
import { ChecklistService } from './checklist.service';

/**
 * Functions, not instances: the table is built before any test runs, while the stub is only
 * provided inside the test.
 */
const office = () => TestBed.inject(ChecklistService);
const store = () => TestBed.inject(ChecklistStoreViewService);
const carrier = () => TestBed.inject(ChecklistSupplierViewService);

// Each row holds the expected query and the call that asks for it. The comparison is by text, so
// the order in which a service lists its parameters counts too.
it.each<[string, () => Promise<unknown>]>([
  ['status=AT&page=1', () => office().getChecklists({ status: 'AT', page: 1, search: '', sort: '' })],
  [
    'status=FZ&page=2&supplier_id=9&start_date=2025-03-05&end_date=2025-03-20',
    () =>
      office().getChecklists({
        status: 'FZ',
        page: 2,
        supplierID: 9,
        startDate: '05/03/2025',
        endDate: '2025-03-20',
      }),
  ],
  ['page=1&code=12A', () => store().getItems(7, '12A', '')],
  ['page=1&name=A12&status=DF', () => store().getItems(7, 'A12', 'DF')],
  ['page=1', () => carrier().getStores(7, { status: '', store: '', groups: null })],
  [
    'page=1&group=&orders=&ordersValue=',
    () => carrier().getStores(7, { groups: [], columnOrder: [], orderBy: [] }),
  ],
  ['page=1&store=', () => carrier().getStoresNotDelivered(7, '')],
  ['page=1', () => carrier().getItems(7, 'ALL')],
  ['page=1&status=RC', () => carrier().getItems(7, 'RC')],
])('asks for %s', async (query, ask) => {
  // The path before the question mark is dropped, so a wrong address would not fail here.
  const get = async (path: string, params: object) => requestAddress(path, params).split('?')[1];
  // Only `get` exists on the stub; a row that calls a method which writes would fail.
  TestBed.configureTestingModule({ providers: [{ provide: HttpService, useValue: { get } }] });
  expect(await ask()).toBe(query);
});
