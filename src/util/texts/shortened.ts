/** A text of more than `above` characters as its first `to`, and three dots. */
export function shortened(text: string, { above, to = above }: { above: number; to?: number }): string {
  return text.length > above ? `${text.slice(0, to)}...` : text;
}
