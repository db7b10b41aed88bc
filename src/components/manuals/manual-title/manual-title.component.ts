import { TitleCasePipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Manual } from '@/interfaces/manuals/manual';

/** A manual's name as the heading of a page, above who wrote it. */
@Component({
  selector: 'pm-manual-title',
  imports: [TitleCasePipe, TranslatePipe],
  template: `
    <h2>{{ manual().manualName }}</h2>
    @if (manual().user; as author) {
      <span class="pm-muted">{{ 'common.from' | translate | titlecase }}: {{ author.userName }}</span>
    }
  `,
  styles: ':host { display: block } h2 { margin: 0; font-size: var(--pm-text-xl); overflow-wrap: anywhere }',
})
export class ManualTitleComponent {
  /** An opener's record may lack the author. */
  readonly manual = input.required<Pick<Manual, 'manualName'> & Partial<Pick<Manual, 'user'>>>();
}
