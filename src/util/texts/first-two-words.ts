/** A name as short as a card needs it. */
export function firstTwoWords(name: string): string {
  return name.split(' ').slice(0, 2).join(' ');
}
