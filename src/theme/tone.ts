/** The meanings that a colour can have; `tokens.scss` gives each its three strengths. */
export const TONES = [
  /** What can be pressed, and what is chosen. */
  'primary',
  /** Under way, or merely told. */
  'info',
  /** Approved, delivered, read, on time. */
  'success',
  /** Waiting for somebody, approved with reservation; the stars. */
  'warning',
  /** Late, or sent back. */
  'attention',
  /** Rejected, failed, expired; what deletes. */
  'danger',
  /** Announcements, and what stands apart from all other states. */
  'special',
  /** Not started, not applicable, a draft. */
  'neutral',
  /** Closed without having been done. */
  'dark',
] as const;

export type Tone = (typeof TONES)[number];
