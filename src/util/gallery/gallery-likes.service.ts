import { inject, Injectable } from '@angular/core';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { Turns } from '@/util/wait/turns';
import { wait } from '@/util/wait/wait';

/** Milliseconds for which a list waits for a like that hangs. */
const PATIENCE = 5000;

/**
 * The user's likes and views of five-star photos. The photo changes at once and stays so whatever the server says;
 * each call ends with the request, and never rejects.
 */
@Injectable({ providedIn: 'root' })
export class GalleryLikesService {
  private readonly manuals = inject(ManualsService);
  private readonly requests = new WeakMap<GalleryMedia, Turns>();
  private readonly underWay = new Set<Promise<unknown>>();

  /** Likes the photo, or takes the like back. */
  likeExecution(photo: GalleryMedia): Promise<void> {
    photo.toggleLike();
    return this.send(photo);
  }

  /** Sends nothing for a photo that the user has seen before. */
  async registerView(photo: GalleryMedia): Promise<void> {
    if (photo.countView()) await this.send(photo);
  }

  /** Ends with the photo's newest request, after which the server's reactions hold the user's own. */
  async whenSent(photo: GalleryMedia): Promise<void> {
    await this.requestsOf(photo).take(async () => undefined);
  }

  /** To wait for before photos are listed: until a like has arrived, the server lists its photo without it. */
  async whenAllSent(): Promise<void> {
    await Promise.race([Promise.all(this.underWay), wait(PATIENCE)]);
  }

  private async send(photo: GalleryMedia): Promise<void> {
    const isLiked = photo.liked();
    const sending: Promise<unknown> = this.requestsOf(photo)
      .take(() => this.manuals.registerLike(photo.id, isLiked))
      .catch(() => undefined)
      .finally(() => this.underWay.delete(sending));
    this.underWay.add(sending);
    await sending;
  }

  private requestsOf(photo: GalleryMedia): Turns {
    const requests = this.requests.get(photo) ?? new Turns();
    this.requests.set(photo, requests);
    return requests;
  }
}
