import { Injectable } from '@angular/core';

export interface Emoji {
  readonly emoji: string;
}

const PAGE_SIZE = 24;

/** The emoji that a user can add to a comment. */
@Injectable({ providedIn: 'root' })
export class EmojiPickerService {
  /** In pages, as the picker shows them. */
  async getEmojiGroups(): Promise<readonly (readonly Emoji[])[]> {
    const answer = await fetch('assets/emoji/emoji.json');
    const emoji: readonly Emoji[] = await answer.json();
    return Array.from({ length: Math.ceil(emoji.length / PAGE_SIZE) }, (_, page) =>
      emoji.slice(page * PAGE_SIZE, (page + 1) * PAGE_SIZE),
    );
  }
}
