import { mailAddress, phoneAddress } from './contact-address';

/** Somebody's phone or e-mail as a link. There is none for a missing one, in whose place "-" may stand. */
export function contactLink(scheme: 'tel' | 'mailto', value: string | null | undefined): string | null {
  const text = value?.trim();
  if (!text || text === '-') return null;
  return scheme === 'tel' ? phoneAddress(text) : mailAddress(text);
}
