import { ServerError } from '@/http-service/server-error';
import { escapeMarkup } from '@/util/markup/clean-markup';

/** Why the server refuses, as markup; for any other failure the page's own `text`. */
export function reasonOf(error: unknown, text: string): string {
  const refusal = error instanceof ServerError && error.status === 406 && error.message;
  return refusal ? escapeMarkup(refusal) : text;
}
