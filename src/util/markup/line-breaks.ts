/** A stored instruction as a text field holds it. */
export function withLineBreaks(markup: string | null): string {
  return (markup ?? '').replaceAll('<br>', '\n');
}

/** A typed instruction as it is stored. */
export function withBreakTags(text: string | null): string {
  return (text ?? '').replace(/\r\n?|\n/g, '<br>');
}
