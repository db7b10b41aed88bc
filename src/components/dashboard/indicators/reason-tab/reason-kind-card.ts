/*
 * Loads the reasons of one kind for the current filters and turns them into numbered bars. The
 * first load asks for the top few, and its answer also tells how many there are in total. That
 * total becomes the size of the request when the full list is wanted, either in a dialog on the
 * web or in this card alone on a phone. On a phone the name goes up through `showMore` and comes
 * back as `showData`, which hides the other kinds.
 */
import {
  computed,
  Directive,
  inject,
  input,
  type OnChanges,
  output,
  type SimpleChanges,
} from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { FilterData, ReasonKind } from '@/interfaces/dashboard/filter-data';
import type { ReasonShareAnswer } from '@/interfaces/dashboard/reason-share';
import { IndicatorsStoresService } from '@/providers/dashboard/indicators-stores.service';
import type { Tone } from '@/theme/tone';
import { DashboardUtils } from '@/util/dashboard/dashboard-utils';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { BarChartEntry } from '../horizontal-bar-chart/horizontal-bar-chart.component';

/** By which the page knows the kind that a phone shows alone. */
export type ReasonName = 'approval' | 'not-applicable' | 'rework';

interface Kind {
  readonly type: ReasonKind;
  readonly name: ReasonName;
  /** A key of the texts. */
  readonly title: string;
  readonly tone: Tone;
}

/** A card has room for so many. */
const TOP_REASONS = 3;
const HIGHEST_COUNT = 100;

/** The reasons of one kind; the three cards differ in their `kind` alone. */
@Directive({ host: { '[hidden]': 'isHidden()' } })
export abstract class ReasonKindCard implements OnChanges {
  readonly filters = input.required<FilterData>();
  /** The kind that is shown alone, with all its reasons. */
  readonly showData = input<ReasonName>();
  readonly showMore = output<ReasonName>();

  private readonly indicators = inject(IndicatorsStoresService);
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  private readonly isWeb = inject(PlatformService).isWeb;

  /**
   * Fields of a subclass are set after those of this class, so `kind` is still undefined while the
   * initializers here run. Read it only inside functions that run later, as the computed values
   * do.
   */
  protected abstract readonly kind: Kind;
  protected readonly reasons = new LatestLoad(() => this.getReasons());
  private readonly total = computed(() => this.reasons.value()?.meta.total);
  /**
   * With no kind singled out, every card is visible.
   */
  protected readonly isHidden = computed(() => !!this.showData() && this.showData() !== this.kind.name);

  protected readonly title = computed(() => {
    // With three of twelve reasons loaded, the title ends in "(3/12)"; before the first answer it
    // stands without numbers.
    const title = this.translate.instant(this.kind.title);
    const answer = this.reasons.value();
    return answer ? `${title} (${answer.data.length}/${answer.meta.total})` : title;
  });
  /**
   * The rank in the label is the position in the answer, so the order of the server is kept. The
   * bar may shorten a high count, while the tooltip gives it in full.
   */
  protected readonly data = computed<readonly BarChartEntry[]>(() =>
    (this.reasons.value()?.data ?? []).map(({ name, percent, subtotalTask }, index) => ({
      label: `${index + 1}. ${name}`,
      data: percent,
      background: this.kind.tone,
      dataLabel: subtotalTask > HIGHEST_COUNT ? '99+' : `${subtotalTask}`,
      tooltipLabel: `${subtotalTask}`,
    })),
  );
  /** Of the tasks: "12.50". */
  readonly percent = computed(() => this.reasons.value()?.percent);

  ngOnChanges({ filters, showData }: SimpleChanges<ReasonKindCard>): void {
    // New filters reload hidden cards too, so that they are up to date when they return. A change
    // of `showData` alone concerns only the cards that are visible after it, also on the way back
    // to the short lists.
    if (filters) void this.reasons.restart();
    else if (showData && !this.isHidden()) void this.reasons.reload();
  }

  /** On a phone this card then stands alone. */
  protected showAll(): void {
    const { type, name, title, tone } = this.kind;
    if (!this.isWeb) return this.showMore.emit(name);
    void this.navigation.openDialog('SeeMoreReasonsDashModal', {
      titleBase: this.translate.instant(title),
      filters: this.filters(),
      type,
      size: this.total(),
      backgroundColor: tone,
    });
  }

  private getReasons(): Promise<ReasonShareAnswer> {
    // The total comes from an earlier answer: after a first load of 3 that reports 12, singling
    // out this kind asks for 12. Until an answer has come it is undefined.
    const size = this.showData() ? this.total() : TOP_REASONS;
    return this.indicators.getReasonDashboard(
      DashboardUtils.getParametersReasons(this.filters(), this.kind.type, size),
    );
  }
}
