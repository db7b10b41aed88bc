import type { PendingMedium } from '@/interfaces/chat/attach-upload';
import type { ChatInfo } from '@/interfaces/chat/chat';
import type { ChatContact, ServerChatContact } from '@/interfaces/chat/chat-contact';
import type { ChatProfileView } from '@/interfaces/chat/chat-profile';
import { dayjs } from '@/util/dates/dates';

export type ImageOrientation = 'landscape' | 'portrait' | 'even';

/** The `sendDate` of a message that is written now: "2026-03-05T14:22:10-03:00". */
export function newSendDate(): string {
  return dayjs().format();
}

export function readContact(contact: ServerChatContact): ChatContact {
  return { ...contact, id: String(contact.id) };
}

export function profileOf(chat: ChatInfo): ChatProfileView {
  return {
    userName: chat.name,
    type: chat.typeUser,
    description: chat.typeUserDescription,
    photo: chat.image,
    isGroup: chat.type === 'group',
    length: chat.members?.length,
  };
}

/** What the camera or the gallery gives. */
export function photoMedium(photo: string): PendingMedium {
  return { type: 'image', data: photo, extension: 'jpg', name: '' };
}

/** Of a picture that has loaded. */
export function orientationOf({ naturalWidth, naturalHeight }: HTMLImageElement): ImageOrientation {
  if (naturalWidth === naturalHeight) return 'even';
  return naturalWidth > naturalHeight ? 'landscape' : 'portrait';
}

/** The address at which a video that is not played shows a picture of itself. */
export function stillOf(video: string): string {
  return `${video}#t=0.1`;
}
