/** A stored file that belongs to a manual. */
export interface ManualAttachment {
  readonly id: number;
  readonly url: string;
  /** Its name as it is shown. */
  readonly resource_display: string;
}
