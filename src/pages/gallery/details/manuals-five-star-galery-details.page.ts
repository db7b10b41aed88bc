/*
 * Builds the phone's photo viewer on top of FiveStarViewer, which brings the handling of slides
 * and the loading of further photos. This class adds what belongs to a page of its own: a dark
 * status bar, the way to a photo's reactions, and a request for more photos whenever the slide
 * changes.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { FiveStarDetailHeaderComponent } from '@/components/gallery/five-star-detail-header/five-star-detail-header.component';
import { GallerySlidesComponent } from '@/components/gallery/gallery-slides/gallery-slides.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { FiveStarViewer } from '@/util/gallery/five-star-viewer';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';

/** The viewer of five-star photos on a phone. */
@Component({
  selector: 'page-manuals-five-star-galery-details',
  imports: [
    FiveStarDetailHeaderComponent,
    GallerySlidesComponent,
    IonContent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './manuals-five-star-galery-details.page.html',
  styleUrl: './manuals-five-star-galery-details.page.scss',
})
export class ManualsFiveStarGaleryDetailsPage extends FiveStarViewer {
  private readonly navigation = inject(NavigationService);
  protected readonly page = inject(PageRef);

  constructor() {
    super();
    usePhoneFrame({ statusBar: 'dark' });
  }

  /**
   * The base class takes in the new position before more is asked for. The load is not awaited, so
   * swiping goes on meanwhile.
   */
  protected override slideChanged(position: number): void {
    super.slideChanged(position);
    void this.loadMoreData();
  }

  /**
   * The key has to stay `evidence`, the name of the required input of the reactions page.
   */
  protected goToReactions(evidence: GalleryMedia): void {
    void this.navigation.push('ManualsFiveStarGaleryReactionsPage', { evidence });
  }
}
