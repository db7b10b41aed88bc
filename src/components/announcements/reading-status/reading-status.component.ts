/*
 * Turns a reading status into a chip, with its text from the name or a translation and its colour
 * from the code.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { Status } from '@/interfaces/status';
import type { Tone } from '@/theme/tone';

/**
 * A code without an entry gives undefined, and Angular then leaves `data-tone` off the host.
 */
const TONES: Readonly<Record<string, Tone | undefined>> = { NV: 'danger', AB: 'warning', LD: 'success' };

/** The chip of how far a store has read an announcement. */
@Component({
  selector: 'pm-reading-status',
  imports: [TranslatePipe],
  template: `{{ status().code === 'NV' ? ('common.not_read' | translate) : status().name }}`,
  host: { class: 'pm-chip', '[attr.data-tone]': 'tone()' },
})
export class ReadingStatusComponent {
  readonly status = input.required<Pick<Status, 'code' | 'name'>>();

  protected readonly tone = computed(() => TONES[this.status().code]);
}
