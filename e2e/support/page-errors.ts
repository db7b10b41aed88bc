import type { Page, Response } from '@playwright/test';

/** Calls `report` for what is thrown or logged as an error, and for each file that the application lacks. */
export function onPageError(page: Page, address: string, report: (error: string) => void): void {
  page.on('pageerror', (error) => report(String(error.stack ?? error)));
  page.on('console', (message) => {
    // A refused request is the application's matter; what it makes of it is what a test looks at.
    const isRequest = message.text().startsWith('Failed to load resource');
    if (message.type() === 'error' && !isRequest) report(message.text());
  });
  page.on('response', (response) => {
    if (isMissingFile(response, address)) report(`Missing file: ${response.url()}`);
  });
}

/** The API and the company's stored files are no part of the application. */
function isMissingFile(response: Response, address: string): boolean {
  const { origin, pathname } = new URL(response.url());
  return response.status() === 404 && origin === address && !/^\/(api|files)\//.test(pathname);
}
