/** What the alert and the confirm-or-cancel dialog show. */
export interface AlertModalConfig {
  readonly headerIcon?: string;
  readonly title?: string;
  /** Markup; the opener escapes what it joins into it. */
  readonly message?: string;
  /** Name of a file under "assets/templates", without its ending. */
  readonly template?: string;
  /** For the template, which reads it as `data.data`. */
  readonly data?: unknown;
  /** Gets the events of the template. */
  readonly handler?: (event: { readonly type: string; readonly data: unknown }) => void;
  readonly actionLabel?: string;
  readonly actionIcon?: string;
  /** The action is the main button, or a destructive one; without it a quiet one. */
  readonly actionClasses?: 'default' | 'red-button';
  readonly footerLink?: string;
}

/** Only `confirm` is an agreement; a dialog closed in any other way gives `navigate` or nothing. */
export interface AlertModalResult {
  readonly confirm?: true;
  readonly navigate?: true;
}
