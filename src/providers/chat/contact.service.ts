import { inject, Injectable, signal } from '@angular/core';
import { RolesEnum } from '@/Enums/roles.enum';
import { type ApiResponse, HttpService } from '@/http-service/http.service';
import type { ChatContact, ServerChatContact } from '@/interfaces/chat/chat-contact';
import type { ChatContactItem, ContactGroups } from '@/interfaces/chat/chat-profile';
import { readContact } from '@/util/chat/chat-utils';

const PAGE_SIZE = 20;

/** The people of the company with whom the user can chat. */
@Injectable({ providedIn: 'root' })
export class ContactService {
  private readonly http = inject(HttpService);

  /** Gives `contacts` with one more page. Those of the page that are among `membersIds` come selected. */
  async getListUsers(
    filter: string | null | undefined,
    page: number,
    contacts: ContactGroups,
    myId: string,
    membersIds: readonly string[] = [],
  ): Promise<ApiResponse<ContactGroups>> {
    const { data, meta } = await this.http.get<ApiResponse<readonly ServerChatContact[]>>('/chat/contacts', {
      filter,
      size: PAGE_SIZE,
      page,
    });
    return { data: this.groupingContacts(data.map(readContact), contacts, myId, membersIds), meta };
  }

  /** The groups are new, the items that they had are the same. A contact without a name stands under "". */
  groupingContacts(
    contactsResponse: readonly ChatContact[],
    contacts: ContactGroups,
    myId: string,
    membersIds: readonly string[] = [],
  ): ContactGroups {
    const groups = { ...contacts };
    for (const contact of contactsResponse.filter(({ id }) => id !== myId)) {
      const item = this.formatterUser(contact, { selected: membersIds.includes(contact.id) });
      const [initial = ''] = item.userName;
      const key = initial.toUpperCase();
      groups[key] = { key, children: [...(groups[key]?.children ?? []), item] };
    }
    return groups;
  }

  formatterUser({ id, name, photo, role, store }: ChatContact, { selected = false } = {}): ChatContactItem {
    const isStore = role?.toUpperCase() === RolesEnum.LOJA;
    return {
      id,
      userName: name ?? '',
      type: isStore ? 'location' : 'office',
      description: isStore ? store : role,
      photo,
      selected: signal(selected),
    };
  }
}
