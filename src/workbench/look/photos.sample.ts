/*
 * Prepares the pictures and the small bits of state that the photo, slide, star and avatar
 * components are shown with. Addresses are put together by samplePhoto from the configured CDN,
 * and the signals hold the vote, the current slide and the lock.
 */
import { Component, inject, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { PhotoGridComponent } from '@/components/photo-grid/photo-grid.component';
import { PhotoTileComponent } from '@/components/photo-tile/photo-tile.component';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import { StarChoiceComponent } from '@/components/star-choice/star-choice.component';
import { StarsComponent } from '@/components/stars/stars.component';
import { PhotoswipeService } from '@/util/photos/photoswipe.service';
import { samplePhoto } from './sample-photos';

/** Photos in their three layouts and as slides, stars and faces. */
@Component({
  selector: 'workbench-photo-look',
  imports: [
    AvatarComponent,
    IonIcon,
    PhotoGridComponent,
    PhotoTileComponent,
    SlideDirective,
    SlidesComponent,
    StarChoiceComponent,
    StarsComponent,
  ],
  templateUrl: './photos.sample.html',
  styleUrl: './photos.sample.scss',
})
export class PhotosSample {
  protected readonly viewer = inject(PhotoswipeService);
  /**
   * The shape is read from the name, not from the picture: "mannequin-portrait" counts as
   * portrait, "table-1" does not. A new portrait photo must therefore have a name that ends in
   * "portrait".
   */
  protected readonly photos = [
    'window-1',
    'mannequin-portrait',
    'table-1',
    'rack-2',
    'poster-portrait',
    'shelf-1',
  ].map((name) => ({ name, src: samplePhoto(`photos/${name}`), isPortrait: name.endsWith('portrait') }));
  protected readonly face = samplePhoto('avatars/3');
  /**
   * The content is the word "lost" and no JPEG data, so the picture fails to load without a
   * request to a server.
   */
  protected readonly lost = 'data:image/jpeg,lost';
  protected readonly vote = signal(3);
  protected readonly slide = signal(0);
  protected readonly isLocked = signal(false);
}
