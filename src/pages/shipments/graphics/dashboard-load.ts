import { LatestLoad } from '@/util/latest-load/latest-load';

/** One block of the dashboard. Its failure, a 401 too, is told to nobody: the next choice of its tab asks again. */
export function dashboardLoad<Value>(load: () => Promise<Value>): LatestLoad<Value> {
  return new LatestLoad(load, { onFailure: () => undefined });
}
