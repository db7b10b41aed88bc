/*
 * Checks where an address typed into the browser leads, depending on who is signed in, and that a
 * window notices when its user has changed. The tests set `location.hash` inside the page, as
 * typing would, and then look at the page shown. Two tables supply the cases, and a test is made
 * from each of their entries.
 */
import type { PageName } from '../../src/util/navigation/page-types.ts';
import { App, expect, test } from '../support/test.ts';

/** Where a typed address leads whom. */
const ADDRESSES: readonly { login: string; home: PageName; opens: PageName[]; refused: PageName[] }[] = [
  {
    login: 'admin',
    home: 'HomePage',
    opens: ['SegmentationPage', 'ManualsCreatePage', 'ManualsListingPage'],
    refused: ['UpdatePasswordPage', 'DownloadPage'],
  },
  {
    login: 'loja',
    home: 'HomeStorePage',
    opens: ['ProfilePage'],
    refused: [
      'UsersPage',
      'EvaluationReasonsPage',
      'ManualsCreatePage',
      'AnnouncementsCreatePage',
      'AnnouncementsListingAdmPage',
      'ManualsListingActivePage',
      'ListingStoreDashPage',
    ],
  },
  {
    login: 'transportadora',
    home: 'ChecklistListingSupplierPage',
    opens: ['DownloadHistoryPage'],
    refused: ['PhotosReportDesktopPage', 'PhotosReportPage', 'HomePage'],
  },
  {
    login: 'visualizador',
    home: 'HomePage',
    opens: ['NotificationsPage'],
    refused: ['ChatListPage', 'FormGroupChatPage'],
  },
];

for (const { login, home, opens, refused } of ADDRESSES) {
  test(`an address leads "${login}" home where the page is not theirs or needs a record`, async ({
    app,
    page,
  }) => {
    const type = async (name: PageName, shown: PageName) => {
      await page.evaluate((hash) => (location.hash = hash), `#/${name}`);
      // The typed entry of the history is given back once the application has answered it.
      const depth = shown === home ? 0 : 1;
      // A new hash makes a history entry whose state is empty until the application replaces it,
      // so the old page cannot satisfy this check. Home has depth 0 and another page 1. The
      // admin's three pages typed in a row each end at 1, not at 1, 2 and 3.
      await expect.poll(() => page.evaluate(() => history.state)).toEqual({ depth });
      await expect(page).toHaveURL(new RegExp(`#/${shown}$`));
    };
    await app.open(login);
    await app.see(home);
    for (const name of refused) await type(name, home);
    for (const name of opens) await type(name, name);
  });
}

test('without a session an address leads to the sign-in', async ({ app, page }) => {
  await app.open();
  await app.see('LoginPage');
  await page.evaluate(() => (location.hash = '#/UsersPage'));
  await app.see('LoginPage');
});

/**
 * These functions run inside the page, so they can use nothing from the test around them. The keys
 * complete the test titles.
 */
const RETURNS: Readonly<Record<string, () => unknown>> = {
  'at its next page': () => (location.hash = '#/UsersPage'),
  'as its user comes back to it': () => window.dispatchEvent(new Event('focus')),
};

for (const [moment, comeBack] of Object.entries(RETURNS)) {
  test(`a window begins anew ${moment} when somebody else has signed in by another one`, async ({
    app,
    page,
    server,
  }) => {
    await app.open('admin');
    await app.see('HomePage');
    // A second page of the same context shares its storage, and so the session, with the first.
    const other = new App(await page.context().newPage(), server);
    await other.open('loja');
    await other.see('HomeStorePage');
    await page.evaluate(comeBack);
    await app.see('HomeStorePage');
  });
}
