/*
 * Loads page-onboarding from the test's own server and fails when firstPageSize reports more than
 * 250.
 */
import { firstPageSize } from '../../tools/measures/support/first-page-size.ts';
import { expect, test } from '../support/test.ts';

test('the first page needs at most 250 kB of compressed script and style', async ({ page, server }) => {
  expect(await firstPageSize(page, server.address, 'page-onboarding')).toBeLessThanOrEqual(250);
});
