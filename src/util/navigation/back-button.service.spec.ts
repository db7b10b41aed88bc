/*
 * Plays the part of the kit and the phone: a press dispatches `ionBackButton`, collects the
 * handlers and calls one. The stubs write toasts and exits into one list, so their order can be
 * compared. Time is faked, because the exit depends on how soon the second press follows.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { StorageService } from '@/providers/storage/storage.service';
import { appShell } from '@/util/device/app-shell';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { BackButtonService } from './back-button.service';
import { NavigationService } from './navigation.service';

describe("the phone's back button", () => {
  let isRoot: boolean;
  let happened: string[];

  beforeEach(() => {
    vi.useFakeTimers();
    // Stands for the stored count; each test starts with its own.
    let count = 0;
    isRoot = true;
    happened = [];
    vi.spyOn(appShell, 'exit').mockImplementation(async () => void happened.push('exit'));
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        { provide: PlatformService, useValue: { isApp: true, isAndroid: true } },
        { provide: NoticeService, useValue: { showToast: () => happened.push('toast') } },
        {
          provide: StorageService,
          useValue: {
            setCurrentPageIsInitial: () => undefined,
            getExitAlertCount: async () => count,
            setExitAlertCount: async (value: number) => void (count = value),
          },
        },
        {
          provide: NavigationService,
          useValue: { activePage: signal('HomePage'), isRoot: () => isRoot, pressBack: () => !isRoot },
        },
      ],
    });
    TestBed.inject(BackButtonService).register();
    // Runs the effect now, so that its reset of the count comes before the first press.
    TestBed.tick();
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  async function press(): Promise<void> {
    const handlers: (() => void)[] = [];
    const register = (_priority: number, handler: () => void) => handlers.push(handler);
    document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }));
    // Listeners of earlier tests stay on the document, so the last handler belongs to the service
    // of this test.
    handlers.at(-1)?.();
    await vi.advanceTimersByTimeAsync(100);
  }

  // The first wait comes to 1600 ms with the 100 in `press`, past the limit of 1500, so the second
  // press only warns again. The third comes 100 ms later and leaves.
  it('leaves the app from a root page with a second press in time', async () => {
    await press();
    await vi.advanceTimersByTimeAsync(1500);
    await press();
    expect(happened).toEqual(['toast', 'toast']);
    await press();
    expect(happened).toEqual(['toast', 'toast', 'exit']);
  });

  it('asks nothing where there is a page to go back to', async () => {
    // The stubs read this variable at each call, so `pressBack` now reports the press as handled.
    isRoot = false;
    await press();
    expect(happened).toEqual([]);
  });
});
