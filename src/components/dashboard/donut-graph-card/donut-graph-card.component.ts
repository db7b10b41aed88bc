/*
 * Wraps the ring in a card with a heading and passes the card's press on as `onClickGraph`. The
 * data goes to the ring through `ring`, which replaces its colour on the way.
 */
import { Component, computed, input, numberAttribute, output } from '@angular/core';
import { DonutGraphComponent, type DonutGraphData } from '../donut-graph/donut-graph.component';
import { GraphCardComponent } from '../graph-card/graph-card.component';
import { cardColor } from '../graph-card/graph-color';

export type DonutCardData = DonutGraphData & { readonly title: string };

/** A percentage as a ring under its title. What is marked `iconNext` follows the ring. */
@Component({
  selector: 'pm-donut-graph-card',
  imports: [DonutGraphComponent, GraphCardComponent],
  template: `
    <pm-graph-card [heading]="data().title" [showMore]="showMore()" (onOpen)="onClickGraph.emit()">
      <pm-donut-graph
        [data]="ring()"
        [width]="width()"
        [height]="height()"
        [textInside]="true"
        [thin]="true"
      />
      <ng-content select="[iconNext]" />
    </pm-graph-card>
  `,
  styles: ':host { display: grid }',
})
export class DonutGraphCardComponent {
  readonly data = input.required<DonutCardData>();
  /**
   * The transform lets a template write the size as a plain attribute, whose value arrives as a
   * string.
   */
  readonly height = input(92, { transform: numberAttribute });
  readonly width = input(92, { transform: numberAttribute });
  /** Only then can it be pressed. */
  readonly showMore = input(false);
  readonly onClickGraph = output();

  /**
   * `color` must come after the spread, or the colour in the data would win over the one from
   * `cardColor`. The input object itself stays unchanged.
   */
  protected readonly ring = computed(() => ({ ...this.data(), color: cardColor(this.data()) }));
}
