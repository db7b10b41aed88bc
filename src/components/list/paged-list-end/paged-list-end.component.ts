import { afterRenderEffect, Component, DestroyRef, ElementRef, inject, input } from '@angular/core';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import type { PagedList } from '@/util/paged-list/paged-list';

/** Stands below the rows of a paged list: brings the next page as it comes into sight, or says why none comes. */
@Component({
  selector: 'pm-paged-list-end',
  imports: [CommonEmptyListingComponent, IonSpinner, TranslatePipe],
  templateUrl: './paged-list-end.component.html',
  styleUrl: './paged-list-end.component.scss',
})
export class PagedListEndComponent {
  readonly list = input.required<PagedList<unknown>>();

  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const observer = new IntersectionObserver(([{ isIntersecting }]) => {
      if (isIntersecting) void this.list().showMore();
    });
    inject(DestroyRef).onDestroy(() => observer.disconnect());
    // Observed anew after each page, since the end of a short list never leaves the sight.
    afterRenderEffect(() => {
      observer.unobserve(host);
      const { shownRows, showsMore } = this.list();
      if (shownRows().length && showsMore()) observer.observe(host);
    });
  }
}
