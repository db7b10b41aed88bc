import { DEPLOYMENT } from '@/config/config';

/** What the phone dials. */
export function phoneAddress(phone: string): string {
  return `tel:${encoded(phone)}`;
}

/** Begins an e-mail to that one address, whatever it is made of. */
export function mailAddress(email: string): string {
  return `mailto:${encoded(email)}`;
}

/** Somebody's phone or e-mail as a link. There is none for a missing one, in whose place "-" may stand. */
export function contactLink(scheme: 'tel' | 'mailto', value: string | null | undefined): string | null {
  const text = value?.trim();
  if (!text || text === '-') return null;
  return scheme === 'tel' ? phoneAddress(text) : mailAddress(text);
}

/** Shows a place on the map, by its address or its name. */
export function placeAddress(place: string): string {
  return `${DEPLOYMENT.mapHost}/maps/place/${encodeURIComponent(place.trim())}`;
}

/** Dialers and mail programs want "+" and "@" as they are, and neither changes what an address means. */
function encoded(text: string): string {
  return encodeURIComponent(text.trim()).replace(/%(2B|40)/g, decodeURIComponent);
}
