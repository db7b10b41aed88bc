/*
 * Displays a single user as a full profile, and several as a count above a row of photos. The
 * profile needs exactly one user and a total that is missing or 1: one user with a total of 40
 * gets the photos, because that user merely stands for a larger group. A total that is missing or
 * zero makes the heading print the number of users passed in.
 */
import { LowerCasePipe } from '@angular/common';
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoProfileComponent, type ShownProfile } from '@/components/info-profile/info-profile.component';
import { UserRoundPhotoListComponent } from '@/components/segments/user-round-photo-list/user-round-photo-list.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';

/** Whose segments are being chosen. */
@Component({
  selector: 'picker-users',
  imports: [InfoProfileComponent, LowerCasePipe, PMIcon, TranslatePipe, UserRoundPhotoListComponent],
  template: `
    @if (users().length === 1 && (total() ?? 1) === 1) {
      <info-profile [user]="users()[0]" />
    } @else {
      <strong class="pm-row">
        <pm-icon src="Iconly/Light/2 User" />
        {{ total() ? 'Todos os' : users().length }} {{ 'common.users' | translate | lowercase }}
      </strong>
      <pm-user-round-photo-list
        [data]="photos()"
        [limited]="users().length"
        [totalValue]="total()"
        [left]="32"
      />
    }
  `,
  styles: `
    :host {
      --icon-color: var(--pm-ink);
    }

    pm-user-round-photo-list {
      --avatar-size: 40px;

      flex-wrap: wrap;
      row-gap: var(--pm-space-1);
    }
  `,
  host: { class: 'pm-card pm-stack tight' },
})
export class PickerUsers {
  readonly users = input.required<readonly ShownProfile[]>();
  /** Given when all users are meant, of whom `users` may be a part. */
  readonly total = input<number>();

  /**
   * Users without a photo keep their place with an undefined image, so three users still give
   * three entries.
   */
  protected readonly photos = computed(() => this.users().map(({ photo }) => ({ image: photo?.url })));
}
