import type { Directory } from '@capacitor/filesystem';
import { safeFileName } from '@/util/file/save-as';

/** The local address of a file in a folder, whatever its name holds. */
export function addressIn(folder: string, name: string): string {
  return folder + encodeURIComponent(safeFileName(name));
}

/** Files in the installed app. Folders and files are given by their local addresses, a folder's ends in "/". */
export const deviceFiles = {
  /** The address of a folder, which is made where it is not there yet. */
  async folder(directory: `${Directory}`, path = ''): Promise<string> {
    const { Filesystem } = await import('@capacitor/filesystem');
    const folder = { directory: directory as Directory, path };
    // Refused for a folder that exists; any real trouble shows when a file is saved there.
    if (path) await Filesystem.mkdir({ ...folder, recursive: true }).catch(() => undefined);
    const { uri } = await Filesystem.getUri(folder);
    return uri.replace(/\/*$/, '/');
  },

  /** Saves what is at a web address under a local one. */
  async download(url: string, path: string): Promise<void> {
    const { FileTransfer } = await import('@capacitor/file-transfer');
    await FileTransfer.downloadFile({ url, path });
  },

  /** Shows a file in the application that the phone has for its type. */
  async open(path: string): Promise<void> {
    const { FileViewer } = await import('@capacitor/file-viewer');
    await FileViewer.openDocumentFromLocalPath({ path });
  },
};
