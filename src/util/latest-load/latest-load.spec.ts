/*
 * Checks which answer becomes the value of a `LatestLoad` when loads overlap, fail or outlive
 * their page. Each call of the loader leaves a pending request in `requests`, in the order of
 * asking, and the tests settle these by index to choose the order of arrival. Value, flags and
 * calls of `onFailure` are then compared.
 */
import { TestBed } from '@angular/core/testing';
import { ServerError } from '@/http-service/server-error';
import { FailureService } from '@/util/failure/failure.service';
import { LatestLoad } from './latest-load';

describe('LatestLoad', () => {
  const onFailure = vi.fn();
  let requests: { answer: (text?: string) => void; fail: () => void }[];
  let load: LatestLoad<string>;

  function ask(): Promise<string> {
    return new Promise((resolve, reject) => {
      requests.push({
        answer: (text = 'old') => resolve(text),
        fail: () => reject(new ServerError(500, '')),
      });
    });
  }

  beforeEach(() => {
    onFailure.mockClear();
    requests = [];
    // An empty service is enough: it would be called only for a 401, and the failures here are
    // 500.
    TestBed.configureTestingModule({ providers: [{ provide: FailureService, useValue: {} }] });
    load = TestBed.runInInjectionContext(() => new LatestLoad(ask, { onFailure }));
  });

  it.each(['answer', 'fail'] as const)('ignores the %s of a load that was overtaken', async (outcome) => {
    const [first, second, third] = [load.reload(), load.reload(), load.reload()];
    // Load 1 is settled while load 3 is the newest, so its outcome is dropped and the loading flag
    // stays on.
    requests[0][outcome]();
    expect([await first, load.isLoading(), load.value()]).toEqual([false, true, undefined]);

    requests[2].answer('new');
    // Load 2 settles after the newest one and must neither replace "new" nor set the failure flag.
    requests[1][outcome]();
    expect([await second, await third]).toEqual([false, true]);
    expect([load.value(), load.isLoading(), load.hasFailed()]).toEqual(['new', false, false]);
    expect(onFailure).not.toHaveBeenCalled();
  });

  it('ensures a value by one request at a time, and asks again only after a failure', async () => {
    // Both calls share one promise, so a single failure answers both; it is then forgotten, which
    // lets the next call ask again.
    const together = Promise.all([load.ensure(), load.ensure()]);
    requests[0].fail();
    expect(await together).toEqual([false, false]);

    const again = load.ensure();
    requests[1].answer();
    expect([await again, await load.ensure(), requests.length]).toEqual([true, true, 2]);
  });

  it.each([
    ['reload', 'old'],
    ['restart', undefined],
  ] as const)('after a failed %s the value is %s', async (again, value) => {
    const first = load.reload();
    requests[0].answer();
    await first;
    // `restart` clears the value before it loads, while `reload` leaves "old" in place through the
    // failure.
    const second = load[again]();
    requests[1].fail();
    expect([await second, load.value(), load.hasFailed()]).toEqual([false, value, true]);
    expect(onFailure).toHaveBeenCalledOnce();
  });

  it('renews its value without a word, and keeps it where that fails or another load has begun', async () => {
    const outcomes: unknown[] = [];
    const renew = async (settle: () => void) => {
      const renewal = load.renew();
      // The loader has already run inside `renew`, so the request exists by now.
      settle();
      outcomes.push([await renewal, load.value(), load.isLoading()]);
    };
    await renew(() => requests[0].answer());
    await renew(() => requests[1].fail());
    await renew(() => {
      // The reload makes the renewal's answer outdated, and is itself never answered, hence the
      // true for loading.
      void load.reload();
      requests[2].answer('new');
    });
    expect(outcomes).toEqual([
      [true, 'old', false],
      [false, 'old', false],
      [false, 'old', true],
    ]);
    expect(onFailure).not.toHaveBeenCalled();
  });

  it('renews again where the value has changed meanwhile, which the answer may lack', async () => {
    const first = load.reload();
    requests[0].answer();
    await first;
    const renewal = load.renew();
    // The value now differs from the one `renew` started with, so request 1 is discarded and a
    // third is sent.
    load.update(() => 'changed here');
    requests[1].answer();
    await vi.waitFor(() => expect(requests).toHaveLength(3));
    expect(load.value()).toBe('changed here');
    requests[2].answer('new');
    expect([await renewal, load.value()]).toEqual([true, 'new']);
  });

  it('tells nothing to a page that is gone', async () => {
    const first = load.reload();
    // Destroys the injector that the load was created in, which is what the failure handler asks
    // about.
    TestBed.resetTestingModule();
    requests[0].fail();
    await first;
    expect(onFailure).not.toHaveBeenCalled();
  });
});
