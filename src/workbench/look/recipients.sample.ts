/*
 * Shows the recipients step under the settings of three wizards, one at a time. A button calls
 * show, which sets the wizard signal that the template switches on and has the matching choice get
 * its groups. The choices belong to this component and not to the panels, so they outlast a change
 * from one wizard to another.
 */
import { Component, signal } from '@angular/core';
import { RecipientsComponent } from '@/components/stores/recipients/recipients.component';
import { StoreFilterBarComponent } from '@/components/stores/store-filter-bar/store-filter-bar.component';
import { RecipientChoice } from '@/util/stores/recipient-choice';

/** The stores step as each wizard has it. */
@Component({
  selector: 'workbench-recipients',
  imports: [RecipientsComponent, StoreFilterBarComponent],
  template: `
    <div class="pm-toolbar">
      @for (name of wizards; track name) {
        <button
          type="button"
          class="pm-button quiet small"
          [attr.aria-pressed]="wizard() === name"
          (click)="show(name)"
        >
          {{ name }}
        </button>
      }
      <label class="pm-choice"><input type="checkbox" (change)="locked.set(!locked())" /> Locked</label>
    </div>
    @switch (wizard()) {
      @case ('Form') {
        <pm-recipients [choice]="choice" [locked]="locked()" sectionCount="stores" />
      }
      @case ('Announcement') {
        <pm-recipients [choice]="choice" [locked]="locked()" />
      }
      @case ('Shipment') {
        <pm-recipients
          [choice]="shipment"
          [locked]="locked()"
          hint="common.select_group_add"
          badges="name"
          layout="tables"
        >
          <pm-store-filter-bar
            [filter]="shipment.filter"
            [stores]="shipment.markedStores()"
            [groups]="shipment.chosenGroups()"
          />
        </pm-recipients>
      }
    }
  `,
  host: { class: 'pm-stack' },
})
export class RecipientsSample {
  protected readonly wizards = ['Form', 'Announcement', 'Shipment'];
  /**
   * Matches no case at first, so no step is drawn and no groups are fetched until a button is
   * pressed.
   */
  protected readonly wizard = signal('');
  protected readonly locked = signal(false);
  /**
   * Shared by Form and Announcement: what is chosen under one is still there under the other.
   * Shipment has its own object because its options differ.
   */
  protected readonly choice = new RecipientChoice();
  protected readonly shipment = new RecipientChoice({
    keepsFailedGroup: true,
    shortestSearch: 3,
    searchesCodes: true,
  });

  /**
   * Asks for the groups on each press, also when the same wizard is pressed again. The result is
   * dropped here; the panels get the choice object itself.
   */
  protected show(wizard: string): void {
    this.wizard.set(wizard);
    void (wizard === 'Shipment' ? this.shipment : this.choice).getGroups();
  }
}
