/*
 * Checks the earliest day that askEnd hands to the calendar, for a start before the present and
 * for one after it.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { NoticeService } from '@/util/notice/notice.service';
import { CalendarService } from './calendar.service';
import { PeriodDialogs } from './period-dialogs';
import { TimepickerService } from './timepicker.service';

it('offers no end that has passed or lies before the start', async () => {
  // Only Date is faked, so real timers still run. Month 2 is March.
  vi.useFakeTimers({ now: new Date(2026, 2, 10, 12), toFake: ['Date'] });
  // It answers undefined, so askEnd stops before the hour dialog and the empty notice and
  // timepicker are enough.
  const chooseDay = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: CalendarService, useValue: { chooseDay } },
      { provide: NoticeService, useValue: {} },
      { provide: TimepickerService, useValue: {} },
    ],
  });
  // The fields of PeriodDialogs call inject, which needs an injection context.
  const dialogs = TestBed.runInInjectionContext(() => new PeriodDialogs());
  for (const start of ['2026-03-01 08:00:00', '2026-03-12 08:00:00'])
    await dialogs.askEnd({ start, end: '2026-03-20 18:00:00', endHour: '18:00' });
  vi.useRealTimers();
  const offered = chooseDay.mock.calls.map(([{ earliest }]) => earliest);
  expect(offered).toEqual(['2026-03-10 12:00:00', '2026-03-12 08:00:00']);
});
