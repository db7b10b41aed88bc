/*
 * Takes a group and leaves its display to the external template.
 */
import { Component, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { GroupIcon } from '@/icons/icons/group.icon';

/** A group of stores, beside the cards of people. */
@Component({
  selector: 'pm-group-profile',
  imports: [GroupIcon, TranslatePipe],
  templateUrl: './group-profile.component.html',
  styleUrl: './group-profile.component.scss',
})
export class GroupProfileComponent {
  /**
   * The group itself must be given, but its title may be missing or null.
   */
  readonly group = input.required<{ readonly title?: string | null }>();
}
