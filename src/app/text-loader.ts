import { inject, Injectable } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import type { TranslateLoader, TranslationObject } from '@ngx-translate/core';
import { defer, type Observable } from 'rxjs';

/** Reads the text table of a language from the application's own files. */
@Injectable()
export class TextLoader implements TranslateLoader {
  private readonly alerts = inject(AlertController);
  private hasTexts = false;

  getTranslation(language: string): Observable<TranslationObject> {
    return defer(() => this.load(language));
  }

  /** Without any table nothing can be read, so the first one is asked for until it comes. */
  private async load(language: string): Promise<TranslationObject> {
    for (;;) {
      try {
        const answer = await fetch(`./assets/i18n/${language}.json`);
        const texts = (await answer.json()) as TranslationObject;
        this.hasTexts = true;
        return texts;
      } catch (error) {
        if (!(await this.asksAgain())) throw error;
      }
    }
  }

  /** In both languages: the notice cannot know which one the user reads. */
  private async asksAgain(): Promise<boolean> {
    const again = { text: 'Tentar de novo · Try again', role: 'again' };
    const alert = await this.alerts.create({
      header: 'Os textos não chegaram · The texts did not arrive',
      message: 'Verifique sua conexão com a internet.<br>Check your internet connection.',
      buttons: this.hasTexts ? [{ text: 'Fechar · Close', role: 'cancel' }, again] : [again],
      backdropDismiss: false,
    });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'again';
  }
}
