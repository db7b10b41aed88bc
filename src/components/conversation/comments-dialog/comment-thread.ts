import type { Tone } from '@/theme/tone';
import type { ShareTexts } from '@/util/file/share.service';

/** A comment as it is shown, whatever it is about. */
export interface ThreadEntry {
  readonly authorId: number | string;
  readonly author: string;
  readonly avatar?: string | null;
  /** The server's date and time. */
  readonly date: string;
  readonly text: string | null;
  readonly isMarkup?: boolean;
  readonly media?: { readonly id: number | string | null; readonly image: string | null } | null;
  /** Stands above the text; its own is a key. */
  readonly mark?: { readonly text: string; readonly tone: Tone };
}

/** Where the comments on one subject are kept. */
export interface CommentThread {
  list(): Promise<readonly ThreadEntry[]>;
  /** `photo` is a data URL. */
  send(text: string, photo: string | null): Promise<ThreadEntry>;
  /** In place of the general notice. */
  tellListFailure?(error: unknown): void;
}

export const THREAD_TEXTS = {
  heading: 'common.comments',
  /** Markup. */
  noComments: 'common.no_comments',
  yourComment: 'common.your_comment',
  takePhoto: 'common.take_photo',
  pickPhoto: 'common.select_from_gallery',
  cancel: 'common.cancel',
  confirmPhoto: 'common.confirm_selection',
  confirmPhotoMessage: 'common.confirm_selection_message',
  sendPhoto: 'common.send',
  dropPhoto: 'common.return',
};

/** Keys, or texts that no table has. */
export interface ThreadTexts extends Readonly<typeof THREAD_TEXTS> {
  /** Of the comments' ages. */
  readonly locale?: string;
  readonly sharing?: ShareTexts;
}
