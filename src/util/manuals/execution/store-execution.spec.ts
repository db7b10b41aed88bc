/*
 * Runs StoreExecution against a faked server and records in one list whether the page was left and
 * an error shown. Most tests open a space first, then change what the mocks answer, and check what
 * stays on display. They cover failed reads, overlapping reads of one task, and tasks that outlive
 * the display of their space.
 */
import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { AlertService } from '@/util/alert/alert.service';
import { FailureService } from '@/util/failure/failure.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { OpenPage } from '@/util/navigation/open-page';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { StoreExecution } from './store-execution';

describe('StoreExecution', () => {
  const steps: string[] = [];
  const tell = () => void steps.push('tell');
  const fail = () => Promise.reject(new Error('No network'));
  const read = {
    getResources: vi.fn(),
    getStatus: vi.fn(),
    getStoreSpaceStatus: vi.fn(),
  };
  let execution: StoreExecution;
  let host: HTMLElement;

  beforeEach(() => {
    // Emptied in place, because the fakes push to this same array.
    steps.length = 0;
    host = document.createElement('div');
    // The mocks are shared by all tests, so these defaults also replace a failing implementation
    // that an earlier test has set.
    read.getResources.mockResolvedValue({ data: [{ id: 1, order: 1, evidences: [] }] });
    read.getStatus.mockResolvedValue({ data: { code: 'AT' } });
    read.getStoreSpaceStatus.mockResolvedValue({ data: {} });
    TestBed.configureTestingModule({
      providers: [
        StoreExecution,
        { provide: AlertService, useValue: {} },
        { provide: ElementRef, useValue: new ElementRef(host) },
        { provide: FailureService, useValue: { report: (_error: unknown, answer = tell) => answer() } },
        { provide: ManualsService, useValue: read },
        { provide: NavigationService, useValue: { backToRoot: () => void steps.push('leave') } },
        { provide: NoticeService, useValue: { showError: tell } },
        { provide: PageRef, useValue: new OpenPage('ManualsDetailsPage', undefined, async () => undefined) },
        { provide: TranslateService, useValue: {} },
      ],
    });
    execution = TestBed.inject(StoreExecution);
    execution.begin({ id: 1 } as Manual, 1);
    // The page has to count as shown, or leaveWithError would neither leave nor tell.
    host.dispatchEvent(new Event('ionViewWillEnter'));
  });

  // The selected id is set before the read, which notes it so that a later failure can return to
  // it.
  const open = (space: number) => {
    execution.spaceSelectedId.set(space);
    return execution.getResources(space);
  };

  // With no former space to return to, a failure leaves the page. A failed status counts too, as
  // tasks aren't shown before a status is known.
  it.each(['getResources', 'getStatus'] as const)('leaves where the first %s fails', async (first) => {
    read[first].mockImplementation(fail);
    expect(await open(1)).toBe(false);
    await vi.waitFor(() => expect(steps).toEqual(['leave', 'tell']));
  });

  it.each([
    ['tells that another space cannot be read', ['tell']],
    ['says nothing of it on the page that follows', []],
  ])('%s, and keeps the former one', async (_, told) => {
    await open(1);
    read.getResources.mockImplementation(fail);
    const opening = open(2);
    expect(execution.hasResources()).toBe(false);
    // Leaving while the read is under way silences the notice, but the former space is restored
    // all the same.
    if (!told.length) host.dispatchEvent(new Event('ionViewWillLeave'));
    expect(await opening).toBe(false);
    expect([execution.spaceSelectedId(), execution.manualStoreSpaceId, steps]).toEqual([1, 1, told]);
    expect(execution.hasResources()).toBe(true);
  });

  it('shows an answer that one read has found, also where a slower one has come without it', async () => {
    await open(1);
    const task = execution.task()!;
    const newer = Promise.withResolvers<unknown>();
    // Both reads start while the task has no answer. The first brings none, so the newest answer
    // is unchanged and the second may still put in number 7.
    read.getResources.mockResolvedValueOnce({ data: [{ id: 1, evidences: [] }] });
    read.getResources.mockReturnValueOnce(newer.promise);
    const [slower, reading] = [execution.readTask(task), execution.readTask(task)];
    await slower;
    newer.resolve({ data: [{ id: 1, evidences: [{ id: 7 }] }] });
    await reading;
    expect(task.newest()?.id).toBe(7);
  });

  it('reads a task in its own space, also once another is on display', async () => {
    await open(1);
    const task = execution.task()!;
    await open(2);
    await execution.readTask(task);
    // The task keeps space 1 as its own, though manualStoreSpaceId is 2 by now.
    expect(read.getResources).toHaveBeenLastCalledWith(1);
  });

  it('stays as it is where a status cannot be read anew, until another space opens', async () => {
    await open(1);
    read.getStatus.mockImplementation(fail);
    read.getStoreSpaceStatus.mockImplementation(fail);
    execution.refreshStatuses();
    // One timer turn lets the failed reads settle, well before the next try after 5000
    // milliseconds.
    await new Promise((resolve) => setTimeout(resolve));
    expect([execution.statusCode(), execution.hasResources(), steps]).toEqual(['AT', true, []]);

    read.getStatus.mockResolvedValue({ data: { code: 'PE' } });
    await open(2);
    // Opening doesn't wait for the status where an older one, here 'AT', is known, so 'PE' may
    // come later.
    await vi.waitFor(() => expect(execution.statusCode()).toBe('PE'));
  });
});
