interface Shared {
  readonly text?: string;
  readonly title?: string;
  /** The local address of a file. */
  readonly file?: string;
  readonly url?: string;
}

/** Hands something to the system's share sheet. That the user closed it again is no failure. */
export async function openShareSheet({ file, ...rest }: Shared): Promise<void> {
  const { Share } = await import('@capacitor/share');
  try {
    await Share.share({ ...rest, files: file ? [file] : undefined });
  } catch (error) {
    const { name, message } = error as Error;
    if (name !== 'AbortError' && message !== 'Share canceled') throw error;
  }
}
