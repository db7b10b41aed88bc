import { Component, computed, input } from '@angular/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';

/** An empty list whose description is plain text that keeps its line breaks. */
@Component({
  selector: 'pm-announcement-empty-listing',
  imports: [CommonEmptyListingComponent],
  template: `
    <pm-common-empty-listing [emptySrc]="emptySrc()" [emptyTitle]="emptyTitle()">
      <span [textContent]="lines()"></span>
    </pm-common-empty-listing>
  `,
  styles: `
    span {
      white-space: pre-wrap;
    }
  `,
})
export class AnnouncementEmptyListingComponent {
  readonly emptySrc = input<string>();
  readonly emptyTitle = input<string>();
  readonly description = input('');

  /** A browser breaks no line at a carriage return. */
  protected readonly lines = computed(() => this.description().replace(/\r\n?/g, '\n'));
}
