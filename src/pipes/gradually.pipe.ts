import { ChangeDetectorRef, inject, Pipe, type PipeTransform } from '@angular/core';
import { nextPaint } from '@/util/wait/wait';

/** They fill a screen. The browser draws the first rows of a list much more slowly than those that follow. */
const FIRST = 25;
/** So many more are drawn without a delay that one notices, also on a slow computer. */
const STEP = 100;

/**
 * Draws the first rows of a long list at once and the others bit by bit, so that the page can be used meanwhile:
 * `@for (row of rows() | gradually; track row.id)`. A list that is read anew stays as long as it is. Counts and choices
 * go by the whole list, never by what is drawn.
 */
@Pipe({ name: 'gradually', pure: false })
export class GraduallyPipe implements PipeTransform {
  private readonly view = inject(ChangeDetectorRef);
  private drawn = 0;
  private isWaiting = false;

  transform<Row>(rows: readonly Row[]): readonly Row[] {
    this.drawn = Math.max(FIRST, Math.min(this.drawn, rows.length));
    if (this.drawn >= rows.length) return rows;
    if (!this.isWaiting) void this.drawMore();
    return rows.slice(0, this.drawn);
  }

  private async drawMore(): Promise<void> {
    this.isWaiting = true;
    await nextPaint();
    this.isWaiting = false;
    this.drawn += Math.min(this.drawn, STEP);
    this.view.markForCheck();
  }
}
