/** A banner: a strip across the screen that tells something without interrupting the work. */
export interface BannerAlertData {
  /** For an information banner that does not stand in the root view: which one opens. */
  readonly id?: string;
  readonly title?: string;
  /** Markup. */
  readonly message?: string;
  readonly icon?: string;
  readonly image?: string;
  readonly backgroundColor?: string;
  /** At the bottom of the screen instead of the top. */
  readonly bottom?: boolean;
  /** A click anywhere but on the close button; the banner stays until it is closed. */
  readonly onClick?: () => void;
  readonly onClose?: () => void;
}
