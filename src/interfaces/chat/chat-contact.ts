/** Somebody of the company with whom one can chat. */
export interface ChatContact {
  /** As a text, like every user's id in the chat. */
  readonly id: string;
  readonly name?: string | null;
  readonly photo?: string | null;
  /** "EXECUTOR" for a store user. */
  readonly role: string;
  /** Of a store user. */
  readonly store?: string | null;
}

/** As the server sends it. */
export interface ServerChatContact extends Omit<ChatContact, 'id'> {
  readonly id: number | string;
}

/** In a store, or at head office. */
export type ContactType = 'location' | 'office';
