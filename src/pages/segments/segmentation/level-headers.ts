/*
 * Builds the column headers for the open level, with one counting column for each deeper level.
 * Level 1 gets the columns level2 and level3, level 2 only level3, and level 3 neither.
 */
import type { TableColumnHeader } from '@/interfaces/segments/table-column-header';

/** The columns of one level of the tree: each level counts those below it. */
export function getHeadeLevel(level: number, text: (key: string) => string): TableColumnHeader[] {
  // The value names the field to sort by, so it must match a key that the tree's sort knows.
  const counted = (html: string, value: string) => ({ html, value, sortable: true, class: 'number' });
  return [
    { html: `${text('segmentation.level')} 0${level}`, value: 'name', sortable: true, class: 'pinned' },
    { html: text('chat.user'), value: 'users', sortable: false },
    counted(text('common.reviewers'), 'evaluators'),
    ...[2, 3]
      .filter((below) => below > level)
      .map((below) => counted(`${text('segmentation.level')} ${below}`, `level${below}`)),
    { html: '', value: '', sortable: false, class: 'actions' },
  ];
}
