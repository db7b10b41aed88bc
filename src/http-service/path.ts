/** A request path whose inserted values are percent-encoded, each as one segment: path`/manuals/${id}/get`. */
export function path(texts: TemplateStringsArray, ...values: readonly (string | number)[]): string {
  return String.raw({ raw: texts }, ...values.map(encodeURIComponent));
}
