import type { Permission } from '../../../src/interfaces/account/permission.ts';

/** Whoever may create a manual goes on to change it, draft by draft. */
export const AUTHORING: readonly Permission[] = ['create_manual', 'edit_manual'];

/** Instructions are kept as markup, but some requests bring them as they were typed. */
export function withBreaks(text: string | null): string {
  return (text ?? '').replace(/\r\n?|\n/g, '<br>');
}
