import { computed } from '@angular/core';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { reportsAs } from '../reports-as';

/** So many rows a card has room for; the link below names the count only when there are more. */
const SHOWN_ROWS = 3;

interface SummaryAnswer<Listed> {
  readonly data: readonly Listed[];
  /** Over all pages. */
  readonly remaining: number;
  /** Percent. */
  readonly progress?: number;
}

export interface SummaryOptions<Listed, Row> {
  /** Nothing is asked for a user for whom this is false. */
  readonly isAllowed?: () => boolean;
  readonly load: () => Promise<SummaryAnswer<Listed>>;
  /** Adds what a row shows beside the server's record. */
  readonly toRow: (listed: Listed) => Row;
  readonly showsAll?: boolean;
  /** The key of what the user is told when it cannot be loaded. */
  readonly failureText: string;
}

/** What one module has waiting, as a card of a home shows it. The last answer stays while the next is on its way. */
export class Summary<Listed, Row> {
  private readonly answer: LatestLoad<SummaryAnswer<Listed>>;
  readonly failureText: string;

  /** Nothing is there to be shown meanwhile. */
  readonly isLoading = computed(() => this.answer.isLoading() && !this.answer.value());
  readonly hasFailed = computed(() => this.answer.hasFailed());
  readonly remaining = computed(() => this.answer.value()?.remaining ?? 0);
  readonly progress = computed(() => this.answer.value()?.progress ?? 0);
  /** The parameters of the link to all of them. */
  readonly remainingLabel = computed(() => ({
    quantity: this.remaining() > SHOWN_ROWS ? ` ${this.remaining()}` : '',
  }));
  readonly rows = computed(() => (this.hasFailed() ? [] : this.shown().map(this.options.toRow)));

  constructor(private readonly options: SummaryOptions<Listed, Row>) {
    this.failureText = options.failureText;
    this.answer = new LatestLoad(options.load, { onFailure: reportsAs(options.failureText) });
  }

  /** False when it has failed. */
  async reload(): Promise<boolean> {
    return this.options.isAllowed?.() === false || this.answer.reload();
  }

  /** Without a word, where there is an answer already. */
  async renew(): Promise<boolean> {
    return this.answer.value() && this.options.isAllowed?.() !== false ? this.answer.renew() : this.reload();
  }

  private shown(): readonly Listed[] {
    const data = this.answer.value()?.data ?? [];
    return this.options.showsAll ? data : data.slice(0, SHOWN_ROWS);
  }
}
