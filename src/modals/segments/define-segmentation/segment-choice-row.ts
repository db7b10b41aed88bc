/*
 * Draws a segment and, while it is open, repeats itself for the children, so one row for a root
 * can unfold the whole branch. Opening is written straight to the node, but a pick is merely
 * emitted, which leaves the decision to whoever holds the tree. Rows on the first two levels print
 * how many members are chosen, such as 1/2, while deeper ones just say whether they are chosen
 * themselves.
 */
import { Component, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CheckGroupComponent } from '@/components/list/check-group/check-group.component';
import { GroupedListComponent } from '@/components/list/grouped-list/grouped-list.component';
import type { SegmentChoice } from './segment-choice';

/** A row of the picker, with those below it while it is open. */
@Component({
  selector: 'segment-choice-row',
  imports: [CheckGroupComponent, GroupedListComponent, TranslatePipe],
  template: `
    @let node = choice();
    <pm-grouped-list
      imageType="none"
      [group]="node"
      [selected]="node.selected()"
      (onClick)="picked.emit(node)"
      (onOpen)="node.opened.set($event)"
    >
      <span detail>
        @if (node.level < 3) {
          @let count = node.count();
          {{ count.selected }}/{{ count.total }}
          {{
            (count.selected === 1 ? 'segmentation.selected_item' : 'segmentation.selected_items') | translate
          }}
        } @else {
          {{ (node.selected() ? 'segmentation.selected_item' : 'segmentation.not_selected') | translate }}
        }
      </span>
      <pm-list-item-check-group indicator [item]="node" />
      @if (node.opened()) {
        <div items>
          @for (child of node.members(); track child.id) {
            <segment-choice-row [choice]="child" (picked)="picked.emit($event)" />
          }
        </div>
      }
    </pm-grouped-list>
  `,
  styles: ':host { display: block; margin-top: var(--pm-space-1); }',
})
export class SegmentChoiceRow {
  readonly choice = input.required<SegmentChoice>();
  /**
   * Carries the node that was picked, not the row's own: a pick at the third level passes
   * unchanged through the two rows above it.
   */
  readonly picked = output<SegmentChoice>();
}
