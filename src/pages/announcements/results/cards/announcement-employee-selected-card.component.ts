/*
 * Shows the selected person with reading figures, contact links and a way to close the card. It
 * keeps no state: everything derives from the employee input, and closing is only reported to the
 * parent, which holds the selection.
 */
import { TitleCasePipe } from '@angular/common';
import { Component, computed, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { InfoProfileComponent } from '@/components/info-profile/info-profile.component';
import { ContactLinksComponent } from '@/components/stores/contact-links/contact-links.component';
import { CallIcon } from '@/icons/icons/call.icon';
import { EmailIcon } from '@/icons/icons/email.icon';
import { ModalCloseIcon } from '@/icons/icons/modal-close.icon';
import { CountedPipe } from '@/pipes/counted.pipe';
import { CONTACT_WINDOW } from '@/util/markup/safe-address';
import { contactLink } from '@/util/stores/contact-address';
import { type EmployeeCardData, profileOf } from './card-data';
import { ReadIndicator } from './read-indicator';

/** The person whose stores are listed below, and the ways to reach them. */
@Component({
  selector: 'pm-announcement-employee-selected-card',
  imports: [
    CallIcon,
    ContactLinksComponent,
    CountedPipe,
    EmailIcon,
    InfoProfileComponent,
    ModalCloseIcon,
    ReadIndicator,
    TitleCasePipe,
    TranslatePipe,
  ],
  templateUrl: './announcement-employee-selected-card.component.html',
  styleUrls: ['./card.scss', './announcement-employee-selected-card.component.scss'],
})
export class AnnouncementEmployeeSelectedCardComponent {
  readonly employee = input.required<EmployeeCardData>();
  /**
   * A word and not a boolean, unlike the page's own isWeb: 'mobile' would count as true in a plain
   * condition, so compare it with the value.
   */
  readonly isWeb = input.required<'web' | 'mobile'>();
  readonly close = output();

  protected readonly profile = computed(() => profileOf(this.employee()));
  protected readonly contactWindow = CONTACT_WINDOW;
  /**
   * A missing phone arrives as ' - ' from employeeCard, and contactLink turns that into null, so
   * there is no link to offer.
   */
  protected readonly phoneLink = computed(() => contactLink('tel', this.employee().phone));
  protected readonly emailLink = computed(() => contactLink('mailto', this.employee().email));

  /**
   * The card stays until the parent reacts by dropping the employee.
   */
  protected closeCard(): void {
    this.close.emit();
  }
}
