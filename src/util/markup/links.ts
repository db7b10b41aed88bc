/** A text from the editor as it is stored, so that its links open a new window wherever it is shown. */
export function withLinksInNewWindow(markup: string): string {
  return markup.replaceAll('<a href=', '<a target="_blank" href=');
}
