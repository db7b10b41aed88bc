import { Component, input, output, ViewEncapsulation } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { CallIcon } from '@/icons/icons/call.icon';
import { EmailIcon } from '@/icons/icons/email.icon';
import { LocationIcon } from '@/icons/icons/location.icon';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { CONTACT_WINDOW } from '@/util/markup/safe-address';
import { contactLink, placeAddress } from '@/util/stores/contact-address';

export interface ShownContact {
  readonly name: string;
  readonly image?: string | null;
  readonly role: string;
  readonly phone?: string | null;
  readonly email?: string | null;
  /** An address, or the name of a place. */
  readonly place?: string | null;
}

/** The frame and content of a dialog that shows whom to ask, and how. Further buttons stand after its links. */
@Component({
  selector: 'pm-contact-sheet',
  imports: [AvatarComponent, CallIcon, DialogFrame, EmailIcon, LocationIcon, TranslatePipe],
  templateUrl: './contact-sheet.component.html',
  styleUrl: './contact-sheet.component.scss',
  // The styles are also for the buttons that a dialog brings.
  encapsulation: ViewEncapsulation.None,
})
export class ContactSheetComponent {
  readonly contact = input.required<ShownContact>();
  readonly onClose = output();

  protected readonly contactWindow = CONTACT_WINDOW;
  protected readonly contactLink = contactLink;
  protected readonly placeAddress = placeAddress;
}
