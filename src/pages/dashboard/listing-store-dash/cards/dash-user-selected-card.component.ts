/*
 * Shows whose stores are being listed: a group with its profile, or a person with profile and
 * contact links. It only displays what it is given.
 */
import { Component, input } from '@angular/core';
import { GroupProfileComponent } from '@/components/group-profile/group-profile.component';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import { ContactLinksComponent } from '@/components/stores/contact-links/contact-links.component';
import type { GroupCard, PersonCard } from './engagement-card';

/** The group or the person whose stores are listed below. */
@Component({
  selector: 'pm-dash-user-selected-card',
  imports: [ContactLinksComponent, GroupProfileComponent, InfoProfileComponent],
  template: `
    @let shown = user();
    @if ('title' in shown) {
      <pm-group-profile [group]="shown" />
    } @else {
      <info-profile class="grows" [user]="shown.user" />
      <pm-contact-links [phone]="shown.user.phone" [email]="shown.user.email" />
    }
  `,
  styles: ':host { --profile-avatar: 44px }',
  host: { class: 'pm-card pm-row' },
})
export class DashUserSelectedCardComponent {
  /**
   * The template knows a group by its having a title. A person's card must therefore not get a
   * property of that name, or it would be drawn as a group.
   */
  readonly user = input.required<GroupCard | PersonCard>();
}
