/** Where a manual, a space, an answer, an announcement or a shipment stands. Only the code is compared. */
export interface Status<Code extends string = string> {
  readonly code: Code;
  /** In the user's language. */
  readonly name: string;
  readonly backColor: string;
  readonly textColor: string;
}
