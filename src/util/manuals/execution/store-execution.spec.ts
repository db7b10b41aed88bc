import { ElementRef } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { AlertService } from '@/util/alert/alert.service';
import { FailureService } from '@/util/failure/failure.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { StoreExecution } from './store-execution';

describe('StoreExecution', () => {
  it.each([
    ['leaves the page', '', 'leave tell'],
    ['leaves a dialog above the page alone', 'dialog', 'tell'],
    ['says nothing on the page that follows', 'left', ''],
    ['says nothing over a dialog of the page that follows', 'left dialog', ''],
    ['does nothing once a newer one is on its way', 'outdated', ''],
  ])('a status that cannot be read %s', async (_, situation, done) => {
    const steps: string[] = [];
    const host = document.createElement('div');
    const status = Promise.withResolvers<never>();
    const getStoreSpaceStatus = vi.fn().mockReturnValueOnce(status.promise).mockResolvedValue({ data: {} });
    const tell = () => void steps.push('tell');
    TestBed.configureTestingModule({
      providers: [
        StoreExecution,
        { provide: AlertService, useValue: {} },
        { provide: ElementRef, useValue: new ElementRef(host) },
        { provide: FailureService, useValue: { report: (_error: unknown, answer = tell) => answer() } },
        {
          provide: ManualsService,
          useValue: {
            getResources: () => Promise.resolve({ data: [{ id: 1, order: 1, evidences: [] }] }),
            getStatus: () => Promise.resolve({ data: { code: 'AA' } }),
            getStoreSpaceStatus,
          },
        },
        {
          provide: NavigationService,
          useValue: {
            hasDialog: () => situation.includes('dialog'),
            backToRoot: () => void steps.push('leave'),
          },
        },
        { provide: NoticeService, useValue: { showError: tell } },
        { provide: TranslateService, useValue: {} },
      ],
    });
    const execution = TestBed.inject(StoreExecution);
    execution.begin({ id: 1 } as Manual, 1);
    host.dispatchEvent(new Event('ionViewWillEnter'));
    await execution.getResources(1);

    execution.refreshStatuses();
    if (situation.includes('outdated')) execution.refreshStatuses();
    if (situation.includes('left')) host.dispatchEvent(new Event('ionViewWillLeave'));
    status.reject(new Error('No network'));
    await new Promise((resolve) => setTimeout(resolve));
    expect(steps.join(' ')).toBe(done);
  });
});
