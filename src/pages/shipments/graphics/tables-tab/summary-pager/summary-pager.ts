/*
 * Works out which page buttons to offer and reports a choice through `onChoose`. It does not
 * change `page` itself: the parent has to pass the new one in.
 */
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { pagesAround } from '../../summary-rules';

/** Leads to the pages around the present one, and to either end. */
@Component({
  selector: 'summary-pager',
  imports: [TranslatePipe],
  templateUrl: './summary-pager.html',
  styleUrl: './summary-pager.scss',
})
export class SummaryPager {
  readonly page = input.required<number>();
  readonly lastPage = input.required<number>();
  readonly disabled = input(false);
  readonly onChoose = output<number>();

  protected readonly pages = computed(() => pagesAround(this.page(), this.lastPage()));
}
