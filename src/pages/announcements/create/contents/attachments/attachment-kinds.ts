/** An announcement has room for one of each. A picture is a file. */
export type AttachmentKind = 'video' | 'audio' | 'file';

interface KindDescription {
  /** The key of its name. */
  readonly title: string;
  /** The best known of its extensions, as its empty card names them. */
  readonly formats: string;
  readonly extensions: readonly string[];
}

export const ATTACHMENT_KINDS: Readonly<Record<AttachmentKind, KindDescription>> = {
  video: {
    title: 'common.video',
    formats: '.AVI, .MP4, .M4V, .MOV, .MPG, .MPEG e .WMV',
    extensions: ['.avi', '.mp4', '.mov', '.mpg', '.mpeg', '.wmv', '.m4v'],
  },
  audio: {
    title: 'common.audio',
    formats: '.AAC, .MP3, .OGG, .WMA e .AIFF',
    extensions: ['.aac', '.mp3', '.ogg', '.wma', '.aiff'],
  },
  file: {
    title: 'common.attachment',
    formats: '.PDF, .DOC, .XLS, .PPT, .JPG, .PNG e .GIF',
    extensions: ['.pdf', '.doc', '.docx', '.xls', '.xlsx', '.ppt', '.pptx', '.jpg', '.png', '.gif', '.jpeg'],
  },
};
