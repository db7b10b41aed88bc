import type { DashTaskAnswer, DashTaskPage, DashTaskStatus } from '@/interfaces/dashboard/dash-task';

const NONE: DashTaskPage = { data: [], total: 0, to: null, current_page: 1, last_page: 1 };

/** The list of one status in an answer for that one or for several. */
export function taskPage(answer: DashTaskAnswer, status: DashTaskStatus): DashTaskPage {
  return ('data' in answer ? answer : answer[status]) ?? NONE;
}
