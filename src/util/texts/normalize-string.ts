/** A text as a search compares it: in lower case and without accents. */
export function normalizeString(text: string | null | undefined): string {
  return (text ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();
}
