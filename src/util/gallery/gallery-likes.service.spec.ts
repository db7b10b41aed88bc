import { TestBed } from '@angular/core/testing';
import { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import type { ServerMedia } from '@/interfaces/gallery/server-media';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { GalleryLikesService } from './gallery-likes.service';

describe('GalleryLikesService', () => {
  const SEEN = { myStoreView: true };

  it.each([
    ['a first like is a view too', {}, 'like', [5, 8], [true]],
    ['a like taken back leaves its view', {}, 'like like', [4, 8], [true, false]],
    ['a view counts once', {}, 'like like like view', [5, 8], [true, false, true]],
    ['a view keeps the like', { myStoreLike: 1 }, 'view view', [4, 8], [true]],
    ['a photo seen before sends nothing', SEEN, 'view', [4, 7], []],
    ['likes stay above nothing', { ...SEEN, myStoreLike: 1, like: 0 }, 'like', [0, 7], [false]],
  ])('%s, also while the server fails', async (_, held, presses, counts, sent) => {
    const registerLike = vi.fn().mockRejectedValue(new Error('No network'));
    TestBed.configureTestingModule({ providers: [{ provide: ManualsService, useValue: { registerLike } }] });
    const likes = TestBed.inject(GalleryLikesService);
    const media = { id: 3, user: { id: 1 }, like: '4', views: 7, ...held } as ServerMedia;
    const photo = new GalleryMedia(media, { id: 1, space: 'Vitrine' }, 2);

    for (const press of presses.split(' ')) {
      await (press === 'like' ? likes.likeExecution(photo) : likes.registerView(photo));
    }
    expect([photo.likesCount(), photo.viewsCount()]).toEqual(counts);
    expect(registerLike.mock.calls).toEqual(sent.map((liked) => [3, liked]));
  });
});
