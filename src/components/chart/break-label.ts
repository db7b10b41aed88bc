const MOST_LINES = 3;

/** A label in lines of at most `width` signs, broken at blanks. What finds no room ends in "…". */
export function breakLabel(label: string, width: number): string[] {
  const lines: string[] = [];
  for (const word of label.trim().split(/\s+/)) {
    const last = lines.at(-1);
    const joins = last !== undefined && (lines.length === MOST_LINES || `${last} ${word}`.length <= width);
    lines.push(joins ? `${lines.pop()} ${word}` : word);
  }
  return lines.map((line) => (line.length > width ? `${line.slice(0, width - 1).trimEnd()}…` : line));
}
