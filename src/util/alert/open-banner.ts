import { DestroyRef, inject, signal, type WritableSignal } from '@angular/core';
import type { BannerAlertData } from '@/interfaces/banner-alert-data';
import { AlertService, type AlertServiceTypes } from './alert.service';

/**
 * What the banner of one kind shows, or null while it is closed. Called by the banner's component while it is
 * created; `accepts` lets it leave data to another banner of the same kind.
 */
export function openBanner(
  kind: AlertServiceTypes,
  accepts: (data: BannerAlertData) => boolean = () => true,
): WritableSignal<BannerAlertData | null> {
  const alerts = inject(AlertService);
  const banner = signal<BannerAlertData | null>(null);
  const removals = [
    alerts.addOpenListener((type, data) => {
      if (type === kind && accepts(data)) banner.set(data);
    }),
    alerts.addCloseListener((type) => {
      if (type === kind) banner.set(null);
    }),
  ];
  inject(DestroyRef).onDestroy(() => removals.forEach((remove) => remove()));
  return banner;
}
