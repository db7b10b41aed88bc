/*
 * Clicks a button that carries the action directive and checks how it locks, reports and unlocks
 * around a promise that the test settles by hand.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FailureService } from '@/util/failure/failure.service';
import { ActionDirective } from './action.directive';

@Component({
  imports: [ActionDirective],
  template: '<button type="button" [pmAction]="() => save()" [pmActionFailure]="tell">Save</button>',
})
class Host {
  readonly save = vi.fn<() => Promise<void>>();
  readonly tell = vi.fn();
}

it('runs one press at a time, tells its failure and is free again', async () => {
  // Calls the page's notice at once, so that `tell` shows what the directive passed on.
  const failure = { report: async (_error: unknown, tell: () => void) => tell() };
  TestBed.configureTestingModule({ providers: [{ provide: FailureService, useValue: failure }] });
  const fixture = TestBed.createComponent(Host);
  const { save, tell } = fixture.componentInstance;
  const answer = Promise.withResolvers<void>();
  // Holds only the first call open; the last press gets the mock's plain undefined.
  save.mockReturnValueOnce(answer.promise);
  await fixture.whenStable();
  const button = (fixture.nativeElement as HTMLElement).querySelector('button')!;

  button.click();
  // Comes while the first press is still pending, so it must not reach `save`.
  button.click();
  await fixture.whenStable();
  expect(save).toHaveBeenCalledOnce();
  expect(button.getAttribute('aria-disabled')).toBe('true');

  answer.reject('refused');
  // The rejection passes through several promises before the lock is lifted, hence the polling.
  await vi.waitFor(() => expect(button.hasAttribute('aria-disabled')).toBe(false));
  expect(tell).toHaveBeenCalledExactlyOnceWith('refused');
  button.click();
  expect(save).toHaveBeenCalledTimes(2);
});
