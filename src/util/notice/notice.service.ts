import { inject, Injectable } from '@angular/core';
import { AlertController, LoadingController } from '@ionic/angular';
import { TranslateService } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';

export type NoticeIcon = 'info' | 'success' | 'warning' | 'error';

/** The loading notice that one caller opened; nobody else closes it. */
export interface LoadingHandle {
  dismiss(): Promise<void>;
}

/** Tells the user something briefly. The one place that knows how notices look on each platform. */
@Injectable({ providedIn: 'root' })
export class NoticeService {
  private readonly alerts = inject(AlertController);
  private readonly loadings = inject(LoadingController);
  private readonly translate = inject(TranslateService);

  /** Covers the screen until the returned handle is dismissed. */
  showLoading(content = ''): LoadingHandle {
    const shown = this.loadings
      .create({ message: content, spinner: 'circles', showBackdrop: true })
      .then(async (overlay) => {
        await overlay.present();
        return overlay;
      });
    return {
      dismiss: async () => {
        await (await shown).dismiss();
      },
    };
  }

  /** Covers the screen while `work` runs, whatever comes of it. */
  async whileLoading<T>(work: () => Promise<T>, content = ''): Promise<T> {
    const loading = this.showLoading(content);
    try {
      return await work();
    } finally {
      await loading.dismiss();
    }
  }

  /** `text` is markup. */
  showFeedback(title: string, text: string, _icon: NoticeIcon = 'info'): void {
    void this.alerts
      .create({ header: title, message: text, buttons: ['Ok'], backdropDismiss: false })
      .then((alert) => alert.present());
  }

  showError(): void {
    void this.feedbackByKey('common.oops', 'common.error_message', 'error');
  }

  /** Only tells: the caller has ended the session. */
  showUnauthorized(): void {
    void this.feedbackByKey('common.session_expired', 'common.session_expired_message', 'info');
  }

  private async feedbackByKey(title: string, text: string, icon: NoticeIcon): Promise<void> {
    const texts: Record<string, string> = await firstValueFrom(this.translate.get([title, text]));
    this.showFeedback(texts[title], texts[text], icon);
  }
}
