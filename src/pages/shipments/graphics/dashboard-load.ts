import { LatestLoad } from '@/util/latest-load/latest-load';

/** One block of the dashboard. Its failure, a 401 too, raises no notice and leaves the other blocks alone. */
export function dashboardLoad<Value>(load: () => Promise<Value>): LatestLoad<Value> {
  return new LatestLoad(load, { onFailure: () => undefined });
}
