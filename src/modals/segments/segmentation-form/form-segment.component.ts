import { Component, computed, input, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { SegmentName } from '@/interfaces/segments/company-user-row';

/** The name and the description of a segment, each with how much of its length is used. */
@Component({
  selector: 'pm-form-segment',
  imports: [TranslatePipe],
  templateUrl: './form-segment.component.html',
  host: { class: 'pm-stack' },
})
export class FormSegmentComponent {
  readonly name = model('');
  readonly description = model('');
  /** Of the segment that is edited, whose own name is no duplicate. */
  readonly id = input<number>();
  /** The segments whose names are taken. */
  readonly names = input<readonly SegmentName[]>([]);

  protected readonly longest = { name: 50, description: 200 };
  protected readonly validName = computed(
    () => !this.names().some(({ id, name }) => name === this.name() && id !== this.id()),
  );
}
