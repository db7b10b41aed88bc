import { computed, inject, Injectable, signal } from '@angular/core';
import { Segment, type SegmentTexts } from '@/util/segments/segment';
import type { SegmentDraft, SegmentFilters, SegmentUser } from '@/interfaces/segments/segment-records';
import { SegmentationService, segmentsIn } from '@/providers/segments/segmentation.service';
import { following } from '@/util/edited-record/following';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NoticeService } from '@/util/notice/notice.service';
import { SegmentationUtils } from '@/util/segments/segmentation-utils';
import { compareItemsString, readSort } from '@/util/sort/sort';
import { Turns } from '@/util/wait/turns';

/** The most segments under one parent, by their level. */
const MAX_SEGMENT = [4, 8, 16];

type SortKey = 'name' | 'evaluators' | 'level2' | 'level3';

/**
 * The company's segments, of which one level is shown. The tree is read once, and each change is then made in it as
 * well, at the level where it was asked for, wherever the user has gone meanwhile.
 */
@Injectable()
export class SegmentTree {
  private readonly segments = inject(SegmentationService);
  private readonly notice = inject(NoticeService);

  /** They go in turn: one that reads the tree would miss what another is creating. */
  private readonly changes = new Turns();
  private readonly roots = signal<readonly Segment[]>([]);
  private readonly filters = signal<SegmentFilters | null>(null);
  private readonly listing = new LatestLoad(
    async () => segmentsIn(await this.segments.list(SegmentationUtils.formatterFilters(this.filters()))),
    { onFailure: () => this.notice.showError(), renews: false },
  );

  private readonly renewal = new LatestLoad(() => this.changes.take(() => this.follow()), { renews: false });

  /** The rows: the open level or what a search has found there, as the user has sorted them. */
  readonly segmentations = signal<readonly Segment[]>([]);
  /** The opened segments, from the top level down. */
  readonly breadcrumble = signal<readonly Segment[]>([]);
  readonly selectedColumn = signal('name');
  readonly textFilter = signal('');
  readonly isLoaded = signal(false);
  readonly hasFailed = this.listing.hasFailed;
  readonly filterActive = computed(() => !!this.filters());
  readonly level = computed(() => this.breadcrumble().length + 1);
  readonly limit = computed(() => MAX_SEGMENT[this.level() - 1]);
  private readonly father = computed(() => this.breadcrumble().at(-1));
  /** Of the open level, also those that a search hides. */
  readonly count = computed(() => this.listBelow(this.father())().length);
  readonly limitReached = computed(() => this.count() >= this.limit());

  async load(): Promise<void> {
    if (!(await this.listing.reload())) return;
    const records = this.listing.value() ?? [];
    if (this.filterActive()) {
      // What is done to a found segment is done to the tree's own.
      const held = this.listBelow(this.father())();
      this.show(records.map((record) => held.find(({ id }) => id === record.id) ?? new Segment(record)));
    } else {
      this.roots.set(records.map((record) => new Segment(record)));
      this.show(this.roots());
      this.isLoaded.set(true);
    }
  }

  search(): Promise<void> {
    this.filters.set({ q: this.textFilter(), segmentation_parent: this.father()?.id });
    return this.load();
  }

  async clearSearch(): Promise<void> {
    this.goTo(this.breadcrumble());
    if (!this.father()) await this.load();
  }

  stepDown(segment: Segment): void {
    this.goTo([...this.breadcrumble(), segment]);
  }

  stepBack(): void {
    this.goTo(this.breadcrumble().slice(0, -1));
  }

  sort(): void {
    const { column, order } = readSort(this.selectedColumn());
    const compare = compareItemsString(column as SortKey, order);
    const cells = (segment: Segment) => ({
      name: segment.name(),
      evaluators: segment.evaluators(),
      level2: segment.level2(),
      level3: segment.level3(),
    });
    this.segmentations.update((rows) => [...rows].sort((a, b) => compare(cells(a), cells(b))));
  }

  /** True when it exists. */
  create(texts: SegmentTexts): Promise<boolean> {
    const path = this.breadcrumble();
    const father = this.father();
    return this.send(async () => {
      const { segmentation } = await this.segments.create(draftOf(texts, path));
      const created = new Segment({ ...segmentation, users: segmentation.users ?? [] });
      // A load that has crossed the creation may have brought it already.
      const append = (list: readonly Segment[]) => [...without(list, created), created];
      this.listBelow(father).update(append);
      if (father === this.father()) this.segmentations.update(append);
      recount(path, created, 1);
    });
  }

  update(segment: Segment): Promise<boolean> {
    return this.send(async () => {
      await this.follow();
      await segment.texts.send(() => this.segments.update(segment.id, segment.toRecord()));
    });
  }

  delete(segment: Segment): Promise<boolean> {
    const path = this.breadcrumble();
    return this.send(async () => {
      await this.segments.delete(segment.id);
      this.listBelow(path.at(-1)).update((list) => without(list, segment));
      this.segmentations.update((list) => without(list, segment));
      recount(path, segment, -1);
    });
  }

  /** Who joins or leaves a segment joins or leaves all below it. The others are left alone. */
  async changeUsers(
    segment: Segment,
    chosen: readonly SegmentUser[],
    before: readonly SegmentUser[] = [],
  ): Promise<boolean> {
    const [joining, leaving] = [without(chosen, ...before), without(before, ...chosen)];
    replaceUsers(segment, leaving, joining);
    const isChanged = await this.send(async () => {
      await this.follow();
      replaceUsers(segment, leaving, joining);
      const ids = idsOf(segment.subtree());
      if (leaving.length) await this.segments.deleteUsers(ids, idsOf(leaving), segment.id);
      if (joining.length) await this.segments.saveUsers(ids, idsOf(joining), segment.id);
    });
    // The next choice would take them for stored.
    if (!isChanged) replaceUsers(segment, joining, leaving);
    // Only the server knows how many of them evaluate, and what it has stored of a change that failed.
    await this.renew();
    return isChanged;
  }

  /** Reads the tree anew without a word, but for the end of the session. False where that fails. */
  renew(): Promise<boolean> {
    return this.renewal.renew();
  }

  /** Takes over what others have made of the tree meanwhile. The rows stay as they are sorted. */
  private async follow(): Promise<void> {
    const stored = segmentsIn(await this.segments.list(''));
    this.roots.update((known) => following(known, stored, (record) => new Segment(record)));
    if (this.filterActive()) return;
    const level = this.listBelow(this.father())();
    this.segmentations.update((rows) => [
      ...rows.filter((row) => level.includes(row)),
      ...without(level, ...rows),
    ]);
  }

  /** Ends the search, also one whose answer is still on its way. */
  private goTo(path: readonly Segment[]): void {
    this.listing.clear();
    this.filters.set(null);
    this.textFilter.set('');
    this.breadcrumble.set(path);
    this.show(this.listBelow(this.father())());
  }

  private show(rows: readonly Segment[]): void {
    this.segmentations.set(rows);
    this.selectedColumn.set('name');
  }

  private listBelow(father: Segment | undefined) {
    return father?.children ?? this.roots;
  }

  /** No change blocks the page. False when it failed, which is told. */
  private async send(change: () => Promise<unknown>): Promise<boolean> {
    try {
      await this.changes.take(change);
      return true;
    } catch {
      this.notice.showError();
      return false;
    }
  }
}

/** Below the top level a new segment begins with its parent's users. */
function draftOf({ name, description }: SegmentTexts, path: readonly Segment[]): SegmentDraft {
  const father = path.at(-1);
  const users = father?.users() ?? [];
  const draft = { name: name(), description: description(), segmentation_parent: father?.id ?? null, users };
  return father ? { ...draft, root_parent: path[0].id, idsUserRemove: idsOf(users) } : draft;
}

function replaceUsers(
  segment: Segment,
  leaving: readonly SegmentUser[],
  joining: readonly SegmentUser[],
): void {
  for (const { photos, users } of segment.subtree()) {
    users.set([...without(photos(), ...leaving), ...without(joining, ...photos())]);
  }
}

/** The counts of the ancestors on `path`, after a segment has come or gone with all below it. */
function recount(path: readonly Segment[], segment: Segment, sign: 1 | -1): void {
  const [level2, level3] = path.length === 1 ? [1, segment.level3()] : [0, 1];
  for (const ancestor of path) {
    ancestor.level2.update((count) => count + sign * level2);
    ancestor.level3.update((count) => count + sign * level3);
  }
}

interface Identified {
  readonly id: number;
}

function idsOf(list: readonly Identified[]): number[] {
  return list.map(({ id }) => id);
}

function without<Entry extends Identified>(
  list: readonly Entry[],
  ...others: readonly Identified[]
): Entry[] {
  const ids = new Set(idsOf(others));
  return list.filter(({ id }) => !ids.has(id));
}
