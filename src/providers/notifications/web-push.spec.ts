/*
 * Checks both destinations of `handOverSubscription`: a home receives whatever comes, even
 * undefined, while the form field takes only an identifier that is not empty.
 */
import { handOverSubscription } from './web-push';

describe('the push identifier of a browser', () => {
  afterEach(() => {
    // A home left on the window would take the next test's identifier before the field is looked
    // up.
    delete window.homePage;
    document.body.replaceChildren();
  });

  it('goes to the home, even when there is none', () => {
    const received: unknown[] = [];
    window.homePage = { setOneSignalId: (id) => received.push(id) };
    handOverSubscription('p-1');
    handOverSubscription(undefined);
    expect(received).toEqual(['p-1', undefined]);
  });

  it('waits in the sign-in form while there is no home', () => {
    document.body.innerHTML = '<input type="hidden" id="onesignal_id">';
    handOverSubscription('p-1');
    handOverSubscription(null);
    expect(document.querySelector('input')?.value).toBe('p-1');
  });
});
