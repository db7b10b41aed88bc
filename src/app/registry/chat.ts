import type { Area } from '@/util/navigation/page-registry';
import { unbuilt } from '../unbuilt/unbuilt';

export const CHAT = {
  ChatListPage: { load: unbuilt },
  ChattingPage: { load: unbuilt },
  ContactListPage: { load: unbuilt },
  FormGroupChatPage: { load: unbuilt },
  FullscreenImageChatPage: { load: unbuilt },
  ModuleItemSendPage: { load: unbuilt },
  ProfileChatPage: { load: unbuilt },
  SelectContactPage: { load: unbuilt },
  SelectMemberPage: { load: unbuilt },
} satisfies Area;
