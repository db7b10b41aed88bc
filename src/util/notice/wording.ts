import type { TranslateService } from '@ngx-translate/core';
import { escapeMarkup } from '@/util/markup/clean-markup';

/**
 * What a question says: the key of a text, or a text of our own that no table has; a key with the values that go
 * into its text; or `plain`, for what a user or the server wrote.
 */
export type Wording =
  | string
  | { readonly key: string; readonly values: Readonly<Record<string, string | number>> }
  | { readonly plain: string };

export function asText(wording: Wording, translate: TranslateService): string {
  return spell(wording, translate, String);
}

/** Our own texts may hold markup; what goes into them from outside is escaped. */
export function asMarkup(wording: Wording, translate: TranslateService): string {
  return spell(wording, translate, escapeMarkup);
}

function spell(wording: Wording, translate: TranslateService, foreign: (text: string) => string): string {
  if (typeof wording === 'string') return wording && translate.instant(wording);
  if ('plain' in wording) return foreign(wording.plain);
  const values = Object.entries(wording.values).map(([name, value]) => [name, foreign(String(value))]);
  return translate.instant(wording.key, Object.fromEntries(values));
}
