/** A picture, video or audio that the user has chosen, and that is not uploaded yet. */
export interface PendingMedium {
  readonly type: 'image' | 'video' | 'audio';
  /** A data URL. */
  readonly data: string;
  readonly extension: string;
  readonly name: string;
}

/** A message's picture, video or audio, or a group's cover, on its way to the server. */
export interface AttachUpload {
  /** 0 for a picture; videos and audio files have none. */
  readonly duration?: number;
  /** A data URL. */
  readonly resource: string;
  /** Without the dot. */
  readonly resourceExtension: string;
  /** Empty for a picture from the camera or the gallery. */
  readonly resourceName: string;
  /** Nobody measures it: 0. */
  readonly resourceSize: number;
}

/** Where the server keeps it: audio at `url`, all else at `image`. */
export interface StoredAttach {
  readonly image?: string;
  readonly url?: string;
}
