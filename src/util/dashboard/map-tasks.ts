import type { DashTask, DashTaskType } from '@/interfaces/dashboard/dash-task';
import type { DashTaskItem } from '@/interfaces/dashboard/dash-task-item';
import type { Tone } from '@/theme/tone';
import { readDateTime } from '@/util/dates/local-date-time';

/** By the store's status in the task. Forms go by the list alone. */
const TONES: Readonly<Record<DashTaskType, Readonly<Record<string, Tone | undefined>>>> = {
  MANUAL: { AP: 'success', AN: 'success', RP: 'danger', FZ: 'neutral', PA: 'special', AA: 'special' },
  ANNOUNCEMENT: { AB: 'warning', LD: 'success', NV: 'danger', NI: 'danger' },
  CHECKLIST: { EE: 'neutral', FZ: 'success', PE: 'danger' },
  SHIPPING: {},
};

/** The card of a task that came with the list `status`. */
export function mapTasks<Status extends DashTaskItem['status']>(
  task: DashTask,
  status: Status,
): DashTaskItem & { readonly status: Status } {
  return {
    id: task.id,
    image: task.photo,
    title: task.name,
    type: task.type,
    dateTime: readDateTime(task.endstore),
    statusTone: convertStatus(task, status),
    statusDescription: task.store_status_name,
    commentsCount: task.comment,
    status,
  };
}

function convertStatus({ type, store_status_code: code }: DashTask, status: DashTaskItem['status']): Tone {
  if (type === 'MANUAL' && status === 'LATE') return 'attention';
  if (type === 'SHIPPING') return status === 'OPEN' ? 'success' : 'danger';
  // A newer server may know further types.
  return TONES[type]?.[code] ?? 'neutral';
}
