import { inject, Injectable } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { deviceSpeech } from '@/util/device/device-speech';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';

/** The recogniser needs this long (milliseconds) until it hears. */
const WARM_UP = 400;

/** Dictation of a comment, in Portuguese, with notices of what happens. */
@Injectable({ providedIn: 'root' })
export class SpeechRecognitionService {
  private readonly notice = inject(NoticeService);
  private readonly platform = inject(PlatformService);
  private readonly translate = inject(TranslateService);

  /** Asks the user for the permission where it is missing, and does not wait for the answer. */
  async hasPermission(): Promise<true> {
    if (!(await deviceSpeech.isAllowed())) void deviceSpeech.askForPermission().catch(() => undefined);
    return true;
  }

  /** Resolves with what was said. */
  async startListening(): Promise<string> {
    const warmUp = setTimeout(
      () => this.notice.showFeedback(this.text('common.warning'), this.invitation()),
      WARM_UP,
    );
    try {
      const [match] = await deviceSpeech.listen('pt-BR');
      if (!match) throw new Error('Nothing was understood');
      this.notice.feedbackByKey('common.success', 'common.proofread_your_text', 'success');
      return match;
    } catch (error) {
      this.notice.showFeedback('Ops!', this.text('common.try_again'), 'error');
      throw error;
    } finally {
      clearTimeout(warmUp);
    }
  }

  async stopListening(): Promise<void> {
    this.notice.feedbackByKey('common.warning', 'common.proofread_your_text');
    await deviceSpeech.stop();
  }

  /** An iPhone listens until it is told to stop. */
  private invitation(): string {
    const { isAndroid, isIos } = this.platform;
    if (!isAndroid && !isIos) return '';
    return this.text('common.we_are_listening') + (isIos ? ` ${this.text('common.hit_mic_again')}` : '');
  }

  private text(key: string): string {
    return this.translate.instant(key);
  }
}
