/** The media icons of an announcement card. They are the client's own: attachments name their kind otherwise. */
export const MediaTypeEnum = {
  VIDEO: 'video',
  /** Stands for files and images alike. */
  ATTACH: 'attach',
  AUDIO: 'audio',
} as const;

export type MediaTypeEnum = (typeof MediaTypeEnum)[keyof typeof MediaTypeEnum];
