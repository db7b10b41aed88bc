import { MINUTE } from '@/util/dates/durations';
import { safeFileName } from '@/util/markup/safe-file-name';
import { wait } from '@/util/wait/wait';

/** Safari drops a download that begins within this time (milliseconds) after another. */
const PAUSE = 250;
/** So long a file stays available: Safari asks its user before it takes hold of it. */
const PATIENCE = 10 * MINUTE;

let free = Promise.resolve();

/** Hands a file to the browser's download, once those before it have begun. */
export function saveAs(file: Blob, name: string): Promise<void> {
  const begun = free.then(() => download(file, name));
  free = begun.then(() => wait(PAUSE));
  return begun;
}

function download(file: Blob, name: string): void {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = safeFileName(name);
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), PATIENCE);
}
