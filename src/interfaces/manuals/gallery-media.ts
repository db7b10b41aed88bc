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
export interface GallerySpaceRow<Media = GalleryMedia> {
  readonly id: number;
  readonly spaceId: number;
  /** The space's name. */
  readonly space: string;
  /** Its photos on all pages. */
  readonly totalBySpace: number;
  readonly medias: readonly Media[];
}

/** The server leaves `medias` out of a row without photos. */
export type ServerGalleryRow = Omit<GallerySpaceRow, 'medias'> & Partial<GallerySpaceRow<ServerMedia>>;

/** A five-star photo as the lists hold it. */
export interface GalleryMedia extends Omit<ServerMedia, 'image' | 'views' | 'like' | 'orientation'> {
  readonly url: string;
  /** It is the signed-in user's own. */
  readonly myStore: boolean;
  readonly liked: boolean;
  readonly visualized: boolean;
  readonly viewsCount: number;
  readonly likesCount: number;
  readonly imageOrientation: string;
  readonly spaceId: number;
  readonly spaceName: string;
}

/** A five-star photo as it is shown on its own. */
export interface GalleryMediaDetail extends GalleryMedia {
  readonly avatar: string;
  readonly shopName: string;
  readonly shopId: number;
  /** The photo's address. */
  readonly images: string;
  readonly userName: string;
  /** Its place in the top ten, from 1. */
  readonly ranking: number | null;
}

/** Somebody has seen or liked a photo. */
export interface GalleryReaction {
  readonly user: Pick<ServerMedia['user'], 'userName' | 'photo'>;
  readonly create_at: { readonly date: string };
  /** Above 0 for a like. */
  readonly like: number;
}
