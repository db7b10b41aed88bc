export type NoticeIcon = 'info' | 'success' | 'warning' | 'error';

/** A question with buttons and, where needed, fields. */
export interface ConfirmationOptions {
  readonly title: string;
  /** Only a phone shows it. */
  readonly subTitle?: string;
  /** Markup; a value joined into it is escaped. Above `inputs` the desktop shows it as plain text. */
  readonly message?: string;
  /** "info" unless another one or, with null, none is wanted. */
  readonly icon?: NoticeIcon | null;
  /** Whether a click outside closes the question. By default it does on a phone and does not on the desktop. */
  readonly enableBackdropDismiss?: boolean;
  readonly inputs?: readonly ConfirmationInput[];
  readonly buttons: readonly ConfirmationButton[];
}

export interface ConfirmationInput {
  readonly name: string;
  readonly type?: 'text' | 'checkbox';
  readonly placeholder?: string;
  /** The text that a field starts with. */
  readonly value?: string;
  readonly checked?: boolean;
  readonly label?: string;
  /** Runs on every change; the way to follow a checkbox. */
  readonly handler?: () => void;
}

export interface ConfirmationButton {
  readonly text: string;
  readonly value?: string;
  /** The back button and Escape press the "cancel" button, and on a phone so does a tap outside. */
  readonly role?: 'cancel';
  /** What it does cannot be undone. */
  readonly destructive?: boolean;
  /**
   * Gets the texts of the fields by their names. On a phone the question stays open when it returns false;
   * on the desktop it is closed by then.
   */
  readonly handler?: (data: Readonly<Record<string, string>>) => unknown;
}

/** The pressed button and the texts of the fields by their names. */
export interface NoticeAnswer {
  readonly button: ConfirmationButton;
  readonly data: Readonly<Record<string, string>>;
}

/** A choice between buttons, each answering with its `value` or else its key. The one named "back" cancels. */
export interface AlertOptions {
  readonly icon: NoticeIcon | null;
  readonly title: string;
  /** Markup. */
  readonly text: string;
  readonly buttons: Readonly<Record<string, { readonly text: string; readonly value?: string }>>;
}
