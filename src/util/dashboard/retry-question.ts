import type { AlertService } from '@/util/alert/alert.service';

/** Tells that a report could not be loaded. True when the user wants to try again. */
export async function wantsRetry(alerts: AlertService): Promise<boolean> {
  const { confirm } = await alerts.notify({
    type: 'retry',
    title: 'dashboard.we_found_an_error',
    message: 'dashboard.report_could_not_be_loaded',
    button: 'dashboard.try_again',
    data: {},
  });
  return confirm === true;
}
