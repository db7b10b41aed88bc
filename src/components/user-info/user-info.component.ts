/*
 * Draws a user's photo beside a shortened name and the role, from one input that may be absent or
 * null. A missing or empty photo gives way to a profile icon.
 */
import { Component, computed, input } from '@angular/core';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

export interface ShownUser {
  readonly name?: string | null;
  readonly photo?: string | null;
  readonly role?: string | null;
}

/** Who asked for something: photo, first and last name, and role. */
@Component({
  selector: 'pm-user-info',
  imports: [PMIcon],
  template: `
    @if (user()?.photo; as photo) {
      <img [src]="photo" alt="" width="32" height="32" />
    } @else {
      <span class="no-photo"><pm-icon src="Iconly/Light/10/Profile" /></span>
    }
    <div>
      <strong>{{ shortName() }}</strong>
      <span class="role">{{ user()?.role }}</span>
    </div>
  `,
  styleUrl: './user-info.component.scss',
})
export class UserInfoComponent {
  readonly user = input<ShownUser | null>();

  protected readonly shortName = computed(() => {
    // Without the trim, a leading space would make the first part empty. No name gives an empty
    // list, and `names[0]` is then undefined.
    const names = this.user()?.name?.trim().split(/\s+/) ?? [];
    // "Ana Maria Souza" becomes "Ana Souza"; a lone "Ana" is not doubled.
    return names.length > 1 ? `${names[0]} ${names.at(-1)}` : names[0];
  });
}
