import { inject, Injectable } from '@angular/core';
import type { AlertModalConfig, AlertModalResult } from '@/interfaces/alert-modal-config';
import type { BannerAlertData } from '@/interfaces/banner-alert-data';
import { NavigationService } from '@/util/navigation/navigation.service';

/** The kinds of banner. */
export const AlertServiceTypes = { ALERT: 0, ALERT_FIVE_STAR: 1, ALERT_INFO: 2 } as const;
export type AlertServiceTypes = (typeof AlertServiceTypes)[keyof typeof AlertServiceTypes];

type OpenListener = (type: AlertServiceTypes, data: BannerAlertData) => void;
type CloseListener = (type: AlertServiceTypes) => void;

/** Connects whoever raises a banner with the components that draw it, and opens the two configurable dialogs. */
@Injectable({ providedIn: 'root' })
export class AlertService {
  private readonly navigation = inject(NavigationService);
  private readonly openListeners = new Set<OpenListener>();
  private readonly closeListeners = new Set<CloseListener>();

  /** Returns the removal, which a banner calls when it is destroyed. */
  addOpenListener(listener: OpenListener): () => void {
    this.openListeners.add(listener);
    return () => this.openListeners.delete(listener);
  }

  addCloseListener(listener: CloseListener): () => void {
    this.closeListeners.add(listener);
    return () => this.closeListeners.delete(listener);
  }

  showAlerts(data: BannerAlertData): void {
    this.open(AlertServiceTypes.ALERT, data);
  }

  showAlertsFiveStar(data: BannerAlertData): void {
    this.open(AlertServiceTypes.ALERT_FIVE_STAR, data);
  }

  showAlertsInfo(data: BannerAlertData): void {
    this.open(AlertServiceTypes.ALERT_INFO, data);
  }

  closeAlerts(): void {
    this.close(AlertServiceTypes.ALERT);
  }

  closeAlertsFiveStar(): void {
    this.close(AlertServiceTypes.ALERT_FIVE_STAR);
  }

  closeAlertsInfo(): void {
    this.close(AlertServiceTypes.ALERT_INFO);
  }

  /** `cssClass` follows "alert-web" directly, so on the web it begins with a blank. */
  showAlertModal(
    config: AlertModalConfig,
    isWeb = false,
    cssClass = '',
  ): Promise<AlertModalResult | undefined> {
    return this.navigation.openDialog(
      'AlertModal',
      { config },
      { cssClass: (isWeb ? 'alert-web' : '') + cssClass },
    );
  }

  showConfirmCancelModal(
    config: AlertModalConfig,
    isWeb = false,
    cssClass = '',
  ): Promise<AlertModalResult | undefined> {
    const classes = (isWeb ? 'confirm-cancel-web' : '') + cssClass;
    return this.navigation.openDialog('ConfirmCancelModal', { config }, { cssClass: classes });
  }

  private open(type: AlertServiceTypes, data: BannerAlertData): void {
    for (const listener of [...this.openListeners]) listener(type, data);
  }

  private close(type: AlertServiceTypes): void {
    for (const listener of [...this.closeListeners]) listener(type);
  }
}
