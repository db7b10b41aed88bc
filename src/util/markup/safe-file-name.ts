/** A name that cannot lead into another folder. */
export function safeFileName(name: string): string {
  return name.replace(/[/\\]/g, '_');
}
