import type { Directory } from '@capacitor/filesystem';
import { safeFileName } from '@/util/markup/safe-file-name';

/** The local address of a file in a folder, whatever its name holds. */
export function addressIn(folder: string, name: string): string {
  return folder + encodeURIComponent(safeFileName(name));
}

/** Files in the installed app. Folders and files are given by their local addresses, a folder's ends in "/". */
export const deviceFiles = {
  async folder(directory: `${Directory}`): Promise<string> {
    const { Filesystem } = await import('@capacitor/filesystem');
    const { uri } = await Filesystem.getUri({ directory: directory as Directory, path: '' });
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
