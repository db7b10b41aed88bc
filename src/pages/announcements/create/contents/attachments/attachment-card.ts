/*
 * Shows one kind of attachment of the announcement being written. It keeps no copy: the state
 * comes from the wizard that the page provides, so each card works on the same attachments.
 */
import { Component, computed, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AttachIcon } from '@/icons/icons/attach.icon';
import { DeleteIcon } from '@/icons/icons/delete.icon';
import { HeadphoneIcon } from '@/icons/icons/headphone.icon';
import { PlayIcon } from '@/icons/icons/play.icon';
import { AnnouncementWizard } from '../../announcement-wizard';
import { ATTACHMENT_KINDS, type AttachmentKind } from './attachment-kinds';

/** The place of the announcement's video, audio or file. A press on it chooses one. */
@Component({
  selector: 'announcement-attachment-card',
  imports: [AttachIcon, DeleteIcon, HeadphoneIcon, PlayIcon, TranslatePipe],
  templateUrl: './attachment-card.html',
  styleUrl: './attachment-card.scss',
  host: { class: 'pm-card pm-row', '[class.empty]': '!attachment()' },
})
export class AttachmentCard {
  readonly kind = input.required<AttachmentKind>();

  protected readonly attachments = inject(AnnouncementWizard).attachments;
  protected readonly edited = inject(AnnouncementWizard).edited;
  /**
   * Computed because a required input cannot be read while the fields are being set up.
   */
  protected readonly description = computed(() => ATTACHMENT_KINDS[this.kind()]);
  /**
   * Follows both the kind and the attachments. While the slot holds nothing, the host element
   * carries the class empty.
   */
  protected readonly attachment = computed(() => this.attachments.slot(this.kind()));
}
