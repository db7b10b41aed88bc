/** Two digits mean a month, four a year, and anything else is part of a name. */
export function readSearch(text: string): Readonly<Partial<Record<'month' | 'year' | 'name', string>>> {
  if (/^0*$|\D/.test(text)) return { name: text };
  if (text.length === 2) return { month: text };
  return text.length === 4 ? { year: text } : { name: text };
}
