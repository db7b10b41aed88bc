import { CONFIG } from '@/config/config';
import type { CompanyUserList, CompanyUserRow } from '@/interfaces/segments/company-user-row';
import { readPage } from '@/util/paged-list/page';

/** The address of a user's photo. A path on the file storage comes with one character too many. */
export function photoOf({ avatar }: Pick<CompanyUserRow, 'avatar'>): string | undefined {
  if (!avatar) return undefined;
  return avatar.includes('https') ? avatar : CONFIG.API.CDN + avatar.slice(0, -1);
}

/** The users of all pages, which are asked for one after the other. */
export async function readAllUsers(
  ask: (page: number) => Promise<CompanyUserList>,
): Promise<{ readonly rows: readonly CompanyUserRow[]; readonly total: number }> {
  const rows: CompanyUserRow[] = [];
  for (let number = 1; ; number++) {
    const page = readPage(await ask(number));
    rows.push(...page.rows);
    if (number >= (page.lastPage ?? 1)) return { rows, total: page.total ?? rows.length };
  }
}
