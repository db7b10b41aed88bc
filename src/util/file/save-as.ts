import { safeFileName } from '@/util/markup/safe-file-name';

/** Hands a file to the browser's download. */
export function saveAs(file: Blob, name: string): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = safeFileName(name);
  link.click();
  // The download has taken hold of the file by then.
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
}
