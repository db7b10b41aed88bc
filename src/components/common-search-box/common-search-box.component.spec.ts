/*
 * Types into the rendered field under faked timers to pin down when `onSearch` fires.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { CommonSearchBoxComponent } from './common-search-box.component';

it('searches once the typing has paused, and never after a cancel', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  const box = TestBed.createComponent(CommonSearchBoxComponent);
  box.detectChanges();
  const searched = vi.fn();
  box.componentInstance.onSearch.subscribe(searched);
  const field: HTMLInputElement = box.nativeElement.querySelector('input');
  const type = (text: string) => {
    field.value = text;
    field.dispatchEvent(new Event('input'));
  };

  type('an');
  vi.advanceTimersByTime(1999);
  // Restarts the pause of 2000 ms: 3998 ms have passed at the check below, yet only 1999 since
  // this text.
  type('ana');
  vi.advanceTimersByTime(1999);
  expect(searched).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(searched.mock.calls).toEqual([['ana']]);

  type('anab');
  box.detectChanges();
  box.nativeElement.querySelector('.pm-button').click();
  // Would search for 'anab' if the cancel had left its timer pending; the one call counted is that
  // for 'ana'.
  vi.runAllTimers();
  expect(searched).toHaveBeenCalledOnce();
  vi.useRealTimers();
});
