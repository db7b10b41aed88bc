import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { DrawingsService } from '@/icons/pm-icon/drawings.service';
import { PeriodFilter } from '@/util/dates/period-filter';
import { FiltersPeriodComponent } from './filters-period.component';

// Each tap is followed by 499 ms, one short of the 500 after which a closing calendar is gone. The
// second tap starts that wait and the third must cancel it; otherwise a null would come between
// the third and fourth states.
it('keeps the calendar when the other date is tapped while it closes', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      { provide: DrawingsService, useValue: { load: () => Promise.resolve('') } },
    ],
  });
  const period = TestBed.createComponent(FiltersPeriodComponent);
  period.componentRef.setInput('params', { periodFilter: new PeriodFilter() });
  const states = vi.fn();
  period.componentInstance.onToggleCalendar.subscribe(states);
  period.detectChanges();
  const [from, to] = period.nativeElement.querySelectorAll('pm-date-range-inputs button');
  // Change detection has to run before the clock moves, as it runs the effect that starts or
  // clears the timer.
  const tap = (box: HTMLElement) => {
    box.click();
    period.detectChanges();
    vi.advanceTimersByTime(499);
  };

  for (const box of [from, from, to, to]) tap(box);
  expect(states.mock.calls.flat()).toEqual([true, false, true, false]);
  // The fourth tap closed the calendar again, so 499 + 1 reaches 500 and the null arrives.
  vi.advanceTimersByTime(1);
  period.detectChanges();
  expect(states).toHaveBeenLastCalledWith(null);
  expect(period.nativeElement.querySelector('pm-date-range')).toBeNull();
  vi.useRealTimers();
});
