import { DEPLOYMENT } from '@/config/config';

/** What the phone dials. */
export function phoneAddress(phone: string): string {
  return `tel:${encoded(phone)}`;
}

/** Begins an e-mail to that one address, whatever it is made of. */
export function mailAddress(email: string): string {
  return `mailto:${encoded(email)}`;
}

/** Shows a place on the map, by its address or its name. */
export function placeAddress(place: string): string {
  return `${DEPLOYMENT.mapHost}/maps/place/${encodeURIComponent(place.trim())}`;
}

/** Dialers and mail programs want "+" and "@" as they are, and neither changes what an address means. */
function encoded(text: string): string {
  return encodeURIComponent(text.trim()).replace(/%(2B|40)/g, decodeURIComponent);
}
