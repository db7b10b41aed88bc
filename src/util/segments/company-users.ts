import { CONFIG } from '@/config/config';
import type { CompanyUserList, CompanyUserRow } from '@/interfaces/segments/company-user-row';
import { readPage } from '@/util/paged-list/page';

/** The address of a user's photo. A path on the file storage comes with one character too many. */
export function photoOf({ avatar }: Pick<CompanyUserRow, 'avatar'>): string | undefined {
  if (!avatar) return undefined;
  return avatar.includes('https') ? avatar : CONFIG.API.CDN + avatar.slice(0, -1);
}

/** The users of all pages. The first tells how many there are, and the others are asked for side by side. */
export async function readAllUsers(
  ask: (page: number) => Promise<CompanyUserList>,
): Promise<{ readonly rows: readonly CompanyUserRow[]; readonly total: number }> {
  const first = readPage(await ask(1));
  const others = Array.from({ length: (first.lastPage ?? 1) - 1 }, (_, index) => ask(index + 2));
  const pages = [first, ...(await Promise.all(others)).map((answer) => readPage(answer))];
  const rows = pages.flatMap((page) => page.rows);
  return { rows, total: first.total ?? rows.length };
}
