import type { Page } from '@playwright/test';

export interface SentFile {
  readonly name: string;
  readonly mimeType: string;
  readonly buffer: Buffer;
}

/** Answers the file chooser that `press` opens, with files made by the test or with their paths. */
export async function chooseFiles(
  page: Page,
  press: () => Promise<unknown>,
  files: string | string[] | SentFile | SentFile[],
): Promise<void> {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press()]);
  await chooser.setFiles(files);
}
