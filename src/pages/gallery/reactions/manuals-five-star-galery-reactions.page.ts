/*
 * Shows the reactions to a single photo as a page of its own, with a title bar whose back button
 * closes it. The photo comes in as an input from the page that opened this one, and the reactions
 * component does the rest.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { FiveStarReactionsComponent } from '@/components/gallery/five-star-reactions/five-star-reactions.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { GalleryMedia } from '@/interfaces/gallery/gallery-media';
import { PageRef } from '@/util/navigation/page-ref';

/** On a phone, who has reacted to a five-star photo. */
@Component({
  selector: 'page-manuals-five-star-galery-reactions',
  imports: [FiveStarReactionsComponent, IonContent, TitleBarComponent, TranslatePipe],
  template: `
    <pm-title-bar [heading]="'common.who_reacted' | translate" (back)="page.close()" />
    <ion-content class="pm-page">
      <pm-five-star-reactions [evidence]="evidence()" />
    </ion-content>
  `,
})
export class ManualsFiveStarGaleryReactionsPage {
  /**
   * Pages that open this one pass the photo under this name.
   */
  readonly evidence = input.required<GalleryMedia>();

  protected readonly page = inject(PageRef);
}
