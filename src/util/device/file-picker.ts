/** Android's own file chooser; none when the user leaves it. */
export async function pickFile(): Promise<File | undefined> {
  const { FilePicker } = await import('@capawesome/capacitor-file-picker');
  const picked = await FilePicker.pickFiles({ limit: 1, readData: true }).catch((error: Error) => {
    if (!error.message.includes('canceled')) throw error;
  });
  if (!picked?.files.length) return undefined;
  const [{ name, mimeType, data = '' }] = picked.files;
  const content = await (await fetch(`data:${mimeType};base64,${data}`)).blob();
  // A plugin of the Android app puts a class of its own in place of `File`, so the browser has to make the file.
  const form = new FormData();
  form.set('file', content, name);
  const [file] = form.getAll('file') as File[];
  return file;
}
