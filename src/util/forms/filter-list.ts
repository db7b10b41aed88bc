/** The rows that hold the text somewhere in the field. Capitals make no difference, accents do. */
export function filterList<Field extends string, Row extends Readonly<Record<Field, string>>>(
  rows: readonly Row[],
  field: Field,
  text: string,
): readonly Row[] {
  const wanted = text.toLowerCase();
  return wanted ? rows.filter((row) => row[field].toLowerCase().includes(wanted)) : rows;
}
