/** Android's own file chooser; none when the user leaves it. */
export async function pickFile(): Promise<File | undefined> {
  const { FilePicker } = await import('@capawesome/capacitor-file-picker');
  const picked = await FilePicker.pickFiles({ limit: 1, readData: true }).catch((error: Error) => {
    if (!error.message.includes('canceled')) throw error;
  });
  if (!picked?.files.length) return undefined;
  const [{ name, mimeType: type, data = '' }] = picked.files;
  return new File([await (await fetch(`data:${type};base64,${data}`)).blob()], name, { type });
}
