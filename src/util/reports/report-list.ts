import { computed, inject, signal } from '@angular/core';
import type { FilterId } from '@/interfaces/filter-id';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';

/** The keys of what a list's row says before it is loaded, meanwhile and afterwards. */
interface RowTexts {
  readonly load: string;
  readonly loading: string;
  readonly loaded: string;
}

interface Source<Item, Picked> {
  readonly texts: RowTexts;
  readonly load: () => Promise<readonly Item[] | undefined>;
  /** An empty list has been loaded. */
  readonly onEmpty?: () => void;
  /** Lets the user choose. A picker gives back the records that it was given, and knows less of them. */
  readonly pick: (question: {
    readonly items: readonly Item[];
    readonly filterItems: readonly FilterId[];
  }) => Promise<{ readonly items?: readonly Picked[] } | undefined>;
  readonly nameOf: (item: Picked) => string;
}

/** One of a report's filters: it is loaded when the user wants it, and keeps what is chosen. Made with its dialog. */
export class ReportList<Item = unknown, Picked extends { readonly id: FilterId } = never> {
  private readonly notice = inject(NoticeService);
  private readonly items: LatestLoad<readonly Item[]>;
  readonly ids = signal<readonly FilterId[]>([]);
  /** As one text. A choice that came with the dialog may have none. */
  readonly names = signal('');

  /** What there is to choose from is there, or on its way. */
  readonly isAskedFor = computed(() => this.items.isLoading() || this.items.value() !== undefined);
  /** A choice that came with the dialog shows before there is a list to it. */
  readonly state = computed(() => {
    if (this.items.isLoading()) return 'loading';
    return this.items.value()?.length || this.ids().length ? 'loaded' : 'empty';
  });
  /** The key of what its row says. */
  readonly text = computed(() => {
    const { load, loading, loaded } = this.source.texts;
    return { empty: load, loading, loaded }[this.state()];
  });

  constructor(
    private readonly source: Source<Item, Picked>,
    onFailure: (error: unknown) => unknown,
  ) {
    this.items = new LatestLoad(async () => (await source.load()) ?? [], { onFailure });
  }

  /** What a press on its row does. */
  async press(): Promise<void> {
    if (this.state() === 'empty') await this.load();
    else if (this.items.value()?.length || (await this.notice.whileLoading(() => this.load())))
      await this.choose();
  }

  /** True when there is something to choose from. */
  async load(): Promise<boolean> {
    if (!(await this.items.restart())) return false;
    const hasItems = this.items.value()!.length > 0;
    if (!hasItems) this.source.onEmpty?.();
    return hasItems;
  }

  unchoose(): void {
    this.ids.set([]);
    this.names.set('');
  }

  clear(): void {
    this.items.clear();
    this.unchoose();
  }

  private async choose(): Promise<void> {
    const answer = await this.source.pick({ items: this.items.value() ?? [], filterItems: this.ids() });
    if (!answer?.items) return;
    this.ids.set(answer.items.map(({ id }) => id));
    this.names.set(answer.items.map(this.source.nameOf).join(', '));
  }
}
