import type { WritableSignal } from '@angular/core';
import type { ContactType } from './chat-contact';

/** A person or a group as the chat's profile components show it. */
export interface ChatProfileView {
  readonly id?: string | null;
  readonly userName?: string | null;
  readonly type?: ContactType | 'group';
  /** A person's store or role. */
  readonly description?: string | null;
  readonly photo?: string | null;
  readonly isGroup?: boolean;
  /** How many members a group has. */
  readonly length?: number;
}

/** What a picker offers. Its line, its photo among the chosen and the page hold the same object. */
export interface Selectable {
  readonly selected: WritableSignal<boolean>;
}

export interface ChatContactItem extends ChatProfileView, Selectable {
  readonly id: string;
  readonly userName: string;
  readonly type: ContactType;
}

/** The contacts with one initial, in the order in which they came. */
export interface ContactGroup {
  readonly key: string;
  readonly children: readonly ChatContactItem[];
}

/** By initial. The order of its keys is the one to show: digits rising, then the others as they came. */
export type ContactGroups = Readonly<Record<string, ContactGroup>>;
