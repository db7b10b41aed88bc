import { cleanMarkup } from '@/util/markup/clean-markup';

/** The server's text, cleaned, with its first congratulation in bold. */
export function topTenMessage(body: string): string {
  return cleanMarkup(body).replace('parabéns', '<b>parabéns!</b>');
}
