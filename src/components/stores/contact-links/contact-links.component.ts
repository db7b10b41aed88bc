/*
 * Renders up to two links, one for the phone and one for the email. Each address goes through
 * `contactLink`, and the template leaves out a button whose link comes back falsy, so the two
 * appear independently of each other.
 */
import { Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CallIcon } from '@/icons/icons/call.icon';
import { EmailIcon } from '@/icons/icons/email.icon';
import { CONTACT_WINDOW } from '@/util/markup/safe-address';
import { contactLink } from '@/util/stores/contact-address';

/** Calls somebody or writes to them, by round buttons beside their name. */
@Component({
  selector: 'pm-contact-links',
  imports: [CallIcon, EmailIcon, TranslatePipe],
  template: `
    @if (phoneLink(); as link) {
      <a class="pm-disc" [href]="link" [target]="contactWindow" [attr.aria-label]="'common.call' | translate">
        <icon-call />
      </a>
    }
    @if (emailLink(); as link) {
      <a
        class="pm-disc"
        [href]="link"
        [target]="contactWindow"
        [attr.aria-label]="'common.email' | translate"
      >
        <icon-email />
      </a>
    }
  `,
  styles: '.pm-disc { width: 44px; height: 44px }',
  host: { class: 'pm-row' },
})
export class ContactLinksComponent {
  /**
   * Required but nullable: the page has to pass null openly for somebody who has no phone.
   */
  readonly phone = input.required<string | null>();
  readonly email = input.required<string | null>();

  /**
   * A template reads only members of its class, so the imported constant is held here for both
   * links.
   */
  protected readonly contactWindow = CONTACT_WINDOW;
  protected readonly phoneLink = computed(() => contactLink('tel', this.phone()));
  protected readonly emailLink = computed(() => contactLink('mailto', this.email()));
}
