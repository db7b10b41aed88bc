/*
 * Draws a chart's record on a canvas with drawing code that is loaded on demand, and derives the
 * height, the legend's entries and the figures' texts from the same record. Once that code is
 * there and the record has something to draw, an effect after rendering builds the drawing and
 * keeps it in a signal. A second effect hands it the hidden positions. What is hidden or hovered
 * belongs to one record and starts afresh with the next.
 */
import {
  afterRenderEffect,
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  output,
  resource,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { LoadingComponent } from '@/components/loading/loading.component';
import { TrendComponent } from '@/components/trend/trend.component';
import { ModalCloseIcon } from '@/icons/icons/modal-close.icon';
import type { ChartDrawing, HoveredPoint } from './chart-drawing';
import { type ChartSeries, type ChartSpec, colorAt, figure, isEmpty } from './chart-spec';

/** Pixels. */
const HEIGHTS = { doughnut: 168, bar: 56, axis: 40, other: 240 };

/** A chart, with the same figures as a table for those who cannot see it. With nothing to draw it says so. */
@Component({
  selector: 'pm-chart',
  imports: [LoadingComponent, ModalCloseIcon, TranslatePipe, TrendComponent],
  templateUrl: './chart.component.html',
  styleUrl: './chart.component.scss',
  host: {
    '[class.doughnut]': 'chart().kind === "doughnut"',
    '[class.legend-above]': 'chart().legend === "trends" || chart().kind === "bars"',
    '[attr.data-legend-below]': 'chart().legendBelow',
  },
})
export class ChartComponent {
  readonly chart = input.required<ChartSpec>();
  /** What the figures are of. */
  readonly label = input.required<string>();
  /** The user takes a `removable` series out: its position. */
  readonly onRemove = output<number>();

  private readonly translate = inject(TranslateService);
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');
  private readonly drawing = signal<ChartDrawing | null>(null);
  protected readonly library = resource({ loader: () => import('./chart-drawing') });
  /**
   * Positions of slices or series. They hold for one record only, as the same position may be
   * another series in the next.
   */
  protected readonly hidden = linkedSignal({ source: this.chart, computation: () => new Set<number>() });
  protected readonly hovered = linkedSignal<ChartSpec, HoveredPoint | null>({
    source: this.chart,
    computation: () => null,
  });
  protected readonly isEmpty = computed(() => isEmpty(this.chart()));

  protected readonly height = computed(() => {
    const { kind, height, labels } = this.chart();
    // Five bars take 5 * 56 + 40 = 320 pixels. With nothing to draw they fall through to 240,
    // where no labels would leave just 40.
    if (kind === 'bars' && !this.isEmpty()) return height ?? labels.length * HEIGHTS.bar + HEIGHTS.axis;
    return height ?? (kind === 'doughnut' ? HEIGHTS.doughnut : HEIGHTS.other);
  });

  protected readonly entries = computed(() => {
    const chart = this.chart();
    const { kind, labels, series } = chart;
    if (!series.length) return [];
    return kind === 'doughnut'
      ? labels.map((name, at) => ({
          name,
          color: colorAt(chart, 0, at),
          value: this.figure(series[0], at),
          change: 0,
          removable: false,
        }))
      : series.map((one, at) => {
          // Gaps go, so that the change is taken between values that are given: [null, 3, 5, null]
          // changes by 2. With none left the change is 0.
          const values = one.values.filter((value) => value !== null);
          return {
            name: one.name,
            color: colorAt(chart, at, 0),
            value: this.figure({ ...one, values }, values.length - 1),
            change: (values.at(-1) ?? 0) - (values.at(0) ?? 0),
            removable: one.removable,
          };
        });
  });

  constructor() {
    afterRenderEffect((onCleanup) => {
      // Null keeps the second effect from calling a drawing that the cleanup has already
      // destroyed.
      if (!this.library.hasValue() || this.isEmpty()) return this.drawing.set(null);
      const { ChartDrawing } = this.library.value();
      const drawing = new ChartDrawing(this.canvas().nativeElement, this.chart(), this.locale(), (point) =>
        this.hovered.set(point),
      );
      this.drawing.set(drawing);
      // Runs before the effect does so again, so the old drawing has let go of the canvas when the
      // next one takes it.
      onCleanup(() => drawing.destroy());
    });
    // Apart from the effect above, so that a toggle does not build the drawing anew.
    afterRenderEffect(() => this.drawing()?.hide(this.hidden()));
  }

  /** Switches a slice or a series off, or on again; for a legend of the page's own too. */
  toggle(position: number): void {
    // A copy, because a signal that is set to the same Set sees no change and tells nobody.
    const hidden = new Set(this.hidden());
    if (!hidden.delete(position)) hidden.add(position);
    this.hidden.set(hidden);
  }

  protected press(position: number): void {
    if (this.chart().series[position]?.removable) this.onRemove.emit(position);
    else this.toggle(position);
  }

  protected figure({ values, figures, ownAxis }: ChartSeries, index: number): string {
    // A text given for the value wins, even an empty one. Otherwise the series' own axis supplies
    // the unit before the chart's.
    return figures?.[index] ?? figure(values[index], ownAxis ?? this.chart().axis, this.locale());
  }

  private locale(): string {
    return this.translate.getCurrentLang() ?? 'pt-br';
  }
}
