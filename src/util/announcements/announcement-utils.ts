import type { AttachmentMetric } from '@/interfaces/announcements/announcement-attachment';

/** What all screens of announcements derive from the server's records. */
export const AnnouncementUtils = {
  /** The colour of a medium by how far the store has seen or heard it; none before that. */
  getColorMedia(metric?: AttachmentMetric | null): 'yellow' | 'green' | undefined {
    const progress = Number(metric?.progress);
    if (!metric?.visualized || !progress) return undefined;
    return progress === 100 ? 'green' : 'yellow';
  },
};
