import type { ChatMessage } from './chat';

/** What is about to be sent or answered. */
export interface ChatFooterCardInfo {
  /** Whose it is. */
  readonly title: string;
  /** Shown for a text only. */
  readonly description?: string;
  readonly type: ChatMessage['type'];
  /** An address, or the data URL of a file that is not sent yet. */
  readonly attach?: string;
}
