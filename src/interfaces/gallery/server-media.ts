/** A five-star photo as the server sends it. */
export interface ServerMedia {
  /** That of the evidence. */
  readonly id: number;
  readonly image: string;
  /** Who sent it. */
  readonly user: {
    readonly id: number;
    readonly userName: string;
    readonly photo: { readonly url: string } | null;
  };
  /** The signed-in user's likes. */
  readonly myStoreLike: number;
  /** The signed-in user has seen it. */
  readonly myStoreView: boolean;
  readonly views?: number | string;
  readonly like?: number | string;
  readonly orientation: string;
  readonly mediaSize: number | string | null;
  readonly mediaType: string | null;
  readonly w: number;
  readonly h: number;
  readonly metadata: string | null;
  readonly top10: boolean;
  readonly storeId: number;
  /** Names the store. */
  readonly address: string;
}

/** One space's section of the five-star gallery. */
export interface ServerGalleryRow {
  readonly id: number;
  readonly spaceId: number;
  /** The space's name. */
  readonly space: string;
  /** Its photos on all pages. */
  readonly totalBySpace: number;
  /** The server leaves them out of a row without photos. */
  readonly medias?: readonly ServerMedia[];
}

/** Somebody has seen or liked a photo. */
export interface GalleryReaction {
  readonly user: Pick<ServerMedia['user'], 'userName' | 'photo'>;
  readonly create_at: { readonly date: string } | null;
  /** Above 0 for a like. */
  readonly like: number;
}

/** One page of them. */
export interface GalleryReactions {
  readonly data: readonly GalleryReaction[];
  readonly current_page: number;
  readonly last_page: number;
}
