interface FileRequest {
  /** Media types ("image/png", "video/*") and extensions (".xls") that the chooser offers. */
  readonly types?: readonly string[];
  readonly multiple?: boolean;
  /** A phone opens its rear camera in place of the chooser. */
  readonly camera?: boolean;
}

let field: HTMLInputElement | undefined;

/**
 * Opens the browser's file chooser, which it does only within a press; none when the user leaves it. Each choice has a
 * field of its own, so the same file can be chosen again.
 */
export function askForFiles({ types = [], multiple = false, camera = false }: FileRequest): Promise<File[]> {
  // Older browsers do not tell that their chooser was left.
  field?.dispatchEvent(new Event('cancel'));
  const input = (field = document.createElement('input'));
  Object.assign(input, { type: 'file', accept: types.join(','), multiple, hidden: true });
  if (camera) input.setAttribute('capture', 'environment');
  // Safari reports no choice from a field outside the document.
  document.body.append(input);
  return new Promise((resolve) => {
    const end = (): void => {
      input.remove();
      field = undefined;
      resolve([...(input.files ?? [])]);
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    input.click();
  });
}
