/** A stored file that belongs to a manual. */
export interface ManualAttachment {
  readonly id: number;
  readonly url: string;
  /** Its name as it is shown. */
  readonly resource_display: string;
  readonly resource_size?: number | string;
}

/** A file on its way to a manual. */
export interface NewManualAttachment {
  readonly id: '';
  /** Empty for a file that was chosen before the draft existed. */
  readonly manualId: number | '';
  /** A data URL. */
  readonly resource: string;
  /** Its MIME type or, where the device does not know that, the ending of its name. */
  readonly resourceExtension: string;
  readonly resourceName: string;
  /** Bytes. */
  readonly resourceSize: number;
}
