/** One tab of a status tab bar. */
export class CustomTab<Value extends string = string> {
  /** Shown in a badge. The number 0 shows none, the text "0" does. */
  readonly quantity: string | number | null;
  readonly style: unknown;

  constructor(
    readonly value: Value,
    /** The key of a text, or the text. */
    readonly title: string,
    quantity?: string | number | null,
    style?: unknown,
  ) {
    this.quantity = quantity || null;
    this.style = style || null;
  }
}
