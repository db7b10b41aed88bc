import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import type { AlertModalConfig, AlertModalResult } from '@/interfaces/alert-modal-config';
import type { BannerAlertData } from '@/interfaces/banner-alert-data';
import type {
  NotificationData,
  NotificationResult,
  TypeNotificationEnum,
} from '@/interfaces/modal-notification';
import { NavigationService } from '@/util/navigation/navigation.service';
import { asMarkup, asText, type Wording } from '@/util/notice/wording';

/** The kinds of banner. */
export const AlertServiceTypes = { ALERT: 0, ALERT_FIVE_STAR: 1, ALERT_INFO: 2 } as const;
export type AlertServiceTypes = (typeof AlertServiceTypes)[keyof typeof AlertServiceTypes];

export interface TypedNotification {
  readonly type: TypeNotificationEnum;
  readonly title: Wording;
  readonly message?: Wording;
  /** The main button, "OK" by default. */
  readonly button?: Wording;
  /** A link below it. */
  readonly link?: Wording;
  /** What the kinds "image", "stars" and "status_change" show; its texts are shown as they are. */
  readonly data?: NotificationData;
  /** It outlives the page that opens it. */
  readonly stays?: boolean;
}

type OpenListener = (type: AlertServiceTypes, data: BannerAlertData) => void;
type CloseListener = (type: AlertServiceTypes) => void;

/** Connects whoever raises a banner with the components that draw it, and opens the configurable dialogs. */
@Injectable({ providedIn: 'root' })
export class AlertService {
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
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

  /** Without an action its button only closes it. */
  showAlertModal(config: AlertModalConfig): Promise<AlertModalResult | undefined> {
    const closing = {
      actionLabel: this.translate.instant('common.close'),
      actionIcon: 'Iconly/Light/Close Square',
      actionClasses: 'default',
    } as const;
    return this.navigation.openDialog('AlertModal', {
      config: config.actionLabel ? config : { ...config, ...closing },
    });
  }

  showConfirmCancelModal(config: AlertModalConfig): Promise<AlertModalResult | undefined> {
    return this.navigation.openDialog('ConfirmCancelModal', { config });
  }

  /** A message or question of one of ten kinds. Left by a click outside, it gives an empty result. */
  async notify({
    type,
    title,
    message = '',
    button = 'OK',
    link = '',
    data,
    stays,
  }: TypedNotification): Promise<NotificationResult> {
    const notification = {
      type,
      messageTitle: asText(title, this.translate),
      message: asMarkup(message, this.translate),
      textBtnConfirm: asText(button, this.translate),
      footerLink: asText(link, this.translate),
      data,
    };
    return (await this.navigation.openDialog('NotificationModal', { notification }, { stays })) ?? {};
  }

  private open(type: AlertServiceTypes, data: BannerAlertData): void {
    for (const listener of [...this.openListeners]) listener(type, data);
  }

  private close(type: AlertServiceTypes): void {
    for (const listener of [...this.closeListeners]) listener(type);
  }
}
