export interface PickedFile {
  readonly name: string;
  /** The content as a data URL. */
  readonly data: string;
}

/** Lets the user choose a file, on a phone or in a browser; rejects when none was chosen. */
export async function pickFile(): Promise<PickedFile> {
  const { FilePicker } = await import('@capawesome/capacitor-file-picker');
  const { files } = await FilePicker.pickFiles({ limit: 1, readData: true });
  const [{ name, mimeType, data }] = files;
  return { name, data: `data:${mimeType};base64,${data}` };
}
