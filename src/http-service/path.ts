/** Between slashes, a browser reads these as steps within the path, however they are encoded. */
const STEPS = ['.', '..'];

/** A request path whose inserted values are percent-encoded, each as one segment: path`/manuals/${id}/get`. */
export function path(texts: TemplateStringsArray, ...values: readonly (string | number)[]): string {
  if (values.some((value) => STEPS.includes(String(value)))) throw new Error('Not a segment of a path');
  return String.raw({ raw: texts }, ...values.map(encodeURIComponent));
}
