import { NgTemplateOutlet } from '@angular/common';
import { booleanAttribute, Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { IconTextBlue } from '@/icons/icons/next-blue.icon';
import { GraduallyPipe } from '@/pipes/gradually.pipe';
import { PlatformService } from '@/util/platform/platform.service';
import type { AnswerRow } from './answer-row';

/**
 * A card of rows that say who has answered, each with an arrow to its sheet. An element marked `lead` stands before
 * the heading, what else it holds behind it.
 */
@Component({
  selector: 'pm-answer-list',
  imports: [GraduallyPipe, IconTextBlue, NgTemplateOutlet, TranslatePipe],
  templateUrl: './answer-list.component.html',
  styleUrl: './answer-list.component.scss',
  host: { class: 'pm-stack tight', '[class.web]': 'isWeb' },
})
export class AnswerListComponent {
  protected readonly isWeb = inject(PlatformService).isWeb;

  readonly rows = input.required<readonly AnswerRow[]>();
  readonly heading = input.required<string>();
  /** Follows the heading in brackets. */
  readonly note = input.required<string>();
  /** A phone has the heading in the card too, and not above it. */
  readonly headsCard = input(false);
  /** A press on a row's heading leads to its history. */
  readonly hasHistory = input(false, { transform: booleanAttribute });
  /** Both give the row's id. */
  readonly onOpen = output<number>();
  readonly onHistory = output<number>();
}
