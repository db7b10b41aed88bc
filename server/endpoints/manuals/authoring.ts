import type { Permission } from '../../../src/interfaces/account/permission.ts';

/** Whoever may create a manual goes on to change it, draft by draft. */
export const AUTHORING: readonly Permission[] = ['create_manual', 'edit_manual'];
