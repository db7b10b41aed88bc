import type { Directory } from '@capacitor/filesystem';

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

  /** Saves what is at a web address and gives the local address. */
  async download(url: string, target: string): Promise<string> {
    const { FileTransfer } = await import('@capacitor/file-transfer');
    const { path } = await FileTransfer.downloadFile({ url, path: target });
    return path ?? target;
  },

  /** Shows a file in the application that the phone has for its type. */
  async open(path: string): Promise<void> {
    const { FileViewer } = await import('@capacitor/file-viewer');
    await FileViewer.openDocumentFromLocalPath({ path });
  },
};
