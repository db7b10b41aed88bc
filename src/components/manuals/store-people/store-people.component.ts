/*
 * Lists the people of one store under two headings, managers first and supervisors second. A
 * computed list pairs each heading with its people and with the text for an empty group, so a
 * single template loop draws both and follows any change of the store or of the supervisors'
 * heading.
 */
import { Component, computed, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import type { ManualStoreRow } from '@/interfaces/manuals/manual-follow-up';
import { NormalizeNamePipe } from '@/pipes/normalize-name.pipe';

/** Who manages a store, and who supervises it. */
@Component({
  selector: 'pm-store-people',
  imports: [IonIcon, NormalizeNamePipe, TranslatePipe],
  template: `
    <dl class="pm-facts">
      @for (team of teams(); track $index) {
        <div>
          <dt>{{ team.title | translate }}</dt>
          @for (person of team.people; track $index) {
            <dd class="pm-row">
              <ion-icon name="person-circle-outline" aria-hidden="true" />
              {{ person.fullName | normalizeName }}
            </dd>
          } @empty {
            <dd>{{ team.nobody | translate }}</dd>
          }
        </div>
      }
    </dl>
  `,
  styles: ':host { display: block } ion-icon { flex: none; font-size: 18px }',
})
export class StorePeopleComponent {
  readonly store = input.required<ManualStoreRow>();
  /** The key of a text, or the text. */
  readonly supervisorsTitle = input('common.supervisors');

  /**
   * Both groups are present even when nobody is in them: with one manager and no supervisors the
   * first shows a name and the second its `nobody` text. The order is fixed, which is why the
   * template can track the groups by index.
   */
  protected readonly teams = computed(() => {
    const { managers, supervisors } = this.store();
    return [
      { title: 'common.managers', people: managers.data, nobody: 'common.no_manager_defined' },
      { title: this.supervisorsTitle(), people: supervisors.data, nobody: 'common.no_supervisor_defined' },
    ];
  });
}
