import { computed, inject, signal } from '@angular/core';
import type { ChatContactItem, ContactGroups } from '@/interfaces/chat/chat-profile';
import { ContactService } from '@/providers/chat/contact.service';
import { UsersService } from '@/providers/chat/users.service';
import type { Page } from '@/util/paged-list/page';
import { PagedList } from '@/util/paged-list/paged-list';

/** The company's contacts as a page lists them: by initial, page by page, with a search that the header opens. */
export class ContactList {
  private readonly contactService = inject(ContactService);
  private readonly user = inject(UsersService).me();
  /** What the list was searched for, whatever has been typed since. */
  private searched: string | null = null;
  /** All that were ever listed, by id. A search lists the same objects again, so that nobody loses their tick. */
  private readonly known = signal<ReadonlyMap<string, ChatContactItem>>(new Map());

  readonly pages = new PagedList<ChatContactItem, ContactGroups>((page) => this.fetchPage(page), {
    covers: (page) => page === 1,
    // Each page joins those that are listed.
    renews: false,
  });
  readonly groups = computed(() => Object.values(this.pages.answer() ?? {}));
  /** In the order on screen. */
  readonly contacts = computed(() => contactsIn(this.pages.answer()));
  /** Also those whom the search in force does not find. */
  readonly ticked = computed(() => [...this.known().values()].filter(({ selected }) => selected()));
  readonly showFilter = signal(false);
  readonly textFilter = signal('');

  /** The contacts with the `chosenIds` arrive ticked. */
  constructor(private readonly chosenIds: () => readonly string[] = () => []) {}

  /** Begins again at the first page. */
  async getUserList(): Promise<void> {
    if (this.user) await this.pages.restart();
  }

  search(text: string): void {
    this.searched = text;
    void this.getUserList();
  }

  removeFilter(): void {
    this.textFilter.set('');
    if (this.searched === null) return;
    this.searched = null;
    void this.getUserList();
  }

  searchToggle(): void {
    this.showFilter.update((isShown) => !isShown);
    this.removeFilter();
  }

  /** The list ends with the first page that brings nobody. */
  private async fetchPage(page: number): Promise<Page<ChatContactItem, ContactGroups>> {
    const listed = this.pages.answer() ?? {};
    const myId = this.user?.id ?? '';
    const { data } = await this.contactService.getListUsers(
      this.searched,
      page,
      listed,
      myId,
      this.chosenIds(),
    );
    const answer = this.recognise(data);
    const before = new Set(contactsIn(listed));
    const rows = contactsIn(answer).filter((contact) => !before.has(contact));
    return { rows, answer, lastPage: rows.length ? page + 1 : page };
  }

  private recognise(groups: ContactGroups): ContactGroups {
    const known = new Map(this.known());
    for (const one of contactsIn(groups)) if (!known.has(one.id)) known.set(one.id, one);
    this.known.set(known);
    return Object.fromEntries(
      Object.values(groups).map(({ key, children }) => [
        key,
        { key, children: children.map((one) => known.get(one.id) ?? one) },
      ]),
    );
  }
}

function contactsIn(groups: ContactGroups = {}): ChatContactItem[] {
  return Object.values(groups).flatMap(({ children }) => children);
}
