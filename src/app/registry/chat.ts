/*
 * Ties the chat pages to their loaders. One permission rule guards the list and the group form,
 * and the pages reached with a chat, contact or item at hand carry `needsRecord` instead.
 */
import { type Area, holds } from '@/util/navigation/page-registry';

/**
 * Built once: the list takes it as its rule, the group form calls it inside its own.
 */
const chats = holds('view-chat');

export const CHAT = {
  ChatListPage: { load: () => import('@/pages/chat/chat-list/chat-list.page'), access: chats },
  ChattingPage: { load: () => import('@/pages/chat/chatting/chatting.page'), needsRecord: true },
  ContactListPage: { load: () => import('@/pages/chat/contact-list/contact-list.page'), needsRecord: true },
  FormGroupChatPage: {
    // A store user who passes `chats` is refused with `{}`, because both sides of the `||` are
    // false; with a `chatPath` key the same user gets in.
    load: () => import('@/pages/chat/form-group/form-group-chat.page'),
    // Store users create no groups.
    access: (rights, params) => chats(rights) && ('chatPath' in params || !rights.isStore()),
  },
  FullscreenImageChatPage: {
    load: () => import('@/pages/chat/fullscreen-image-chat/fullscreen-image-chat.page'),
    needsRecord: true,
  },
  ModuleItemSendPage: {
    load: () => import('@/pages/chat/module-item-send/module-item-send.page'),
    needsRecord: true,
  },
  ProfileChatPage: { load: () => import('@/pages/chat/profile-chat/profile-chat.page'), needsRecord: true },
  SelectContactPage: {
    load: () => import('@/pages/chat/select-contacts/select-contact.page'),
    needsRecord: true,
  },
  SelectMemberPage: {
    load: () => import('@/pages/chat/select-member/select-member.page'),
    needsRecord: true,
  },
} satisfies Area;
