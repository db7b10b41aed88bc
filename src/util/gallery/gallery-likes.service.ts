import { inject, Injectable } from '@angular/core';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { Turns } from '@/util/wait/turns';

/**
 * The user's likes and views of five-star photos. The photo changes at once and stays so whatever the server says;
 * each call ends with the request, and never rejects.
 */
@Injectable({ providedIn: 'root' })
export class GalleryLikesService {
  private readonly manuals = inject(ManualsService);
  private readonly requests = new WeakMap<GalleryMedia, Turns>();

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

  private async send(photo: GalleryMedia): Promise<void> {
    const isLiked = photo.liked();
    await this.requestsOf(photo)
      .take(() => this.manuals.registerLike(photo.id, isLiked))
      .catch(() => undefined);
  }

  private requestsOf(photo: GalleryMedia): Turns {
    const requests = this.requests.get(photo) ?? new Turns();
    this.requests.set(photo, requests);
    return requests;
  }
}
