import { computed, signal } from '@angular/core';
import type { ServerGalleryRow, ServerMedia } from './server-media';

const DEFAULT_AVATAR = 'assets/imgs/avatar-default.svg';

/** One space's section of the five-star gallery. */
export interface GallerySpaceRow extends Omit<ServerGalleryRow, 'medias'> {
  readonly medias: readonly GalleryMedia[];
}

/** One space's photos, or the top ten. */
export type GallerySection = GallerySpaceRow | readonly GalleryMedia[];

/**
 * A five-star photo. Strip, gallery page, viewer and reactions hold the same object; `GalleryLikesService` changes it
 * and tells the server.
 */
export class GalleryMedia {
  /** That of the evidence. */
  readonly id: number;
  readonly url: string;
  /** Who sent it. */
  readonly userName: string;
  readonly avatar: string;
  readonly shopId: number;
  readonly shopName: string;
  /** It is the signed-in user's own. */
  readonly myStore: boolean;
  /** That of its row. Requests want the row's `spaceId`. */
  readonly spaceId: number;
  readonly spaceName: string;
  /** What it shows, for those who cannot see it. */
  readonly label: string;

  readonly liked = signal(false);
  readonly visualized = signal(false);
  readonly likesCount = signal(0);
  readonly viewsCount = signal(0);
  /** The server's word for it, until somebody has measured the photo. */
  readonly imageOrientation = signal('');
  readonly isPortrait = computed(() => this.imageOrientation() === 'portrait');
  /** Its place in the top ten, from 1. */
  readonly ranking = signal<number | null>(null);

  constructor(media: ServerMedia, row: Pick<ServerGalleryRow, 'id' | 'space'>, userId: number) {
    this.id = media.id;
    this.url = media.image;
    this.userName = media.user.userName;
    this.avatar = media.user.photo?.url ?? DEFAULT_AVATAR;
    this.shopId = media.storeId;
    this.shopName = media.address;
    this.myStore = media.user.id === userId;
    this.spaceId = row.id;
    this.spaceName = row.space;
    this.label = `${row.space}, ${media.address}`;
    this.liked.set(media.myStoreLike > 0);
    this.visualized.set(media.myStoreView);
    this.likesCount.set(Number(media.like) || 0);
    this.viewsCount.set(Number(media.views) || 0);
    this.imageOrientation.set(media.orientation);
  }

  /** Takes the orientation from the size of the loaded photo. The screens have different words for a `square` one. */
  measure(
    { width, height }: { width: number; height: number },
    { square }: { square: 'even' | 'landscape' },
  ): void {
    const oblong = width > height ? 'landscape' : 'portrait';
    this.imageOrientation.set(width === height ? square : oblong);
  }

  /** Counts the user's view; false when that has been counted before. */
  countView(): boolean {
    if (this.visualized()) return false;
    this.visualized.set(true);
    this.viewsCount.update((views) => views + 1);
    return true;
  }

  /** Whoever likes a photo has seen it. */
  toggleLike(): void {
    const liked = !this.liked();
    this.liked.set(liked);
    this.likesCount.update((likes) => Math.max(0, likes + (liked ? 1 : -1)));
    if (liked) this.countView();
  }
}
