import type { Locator } from '@playwright/test';
import { type App, expect } from './test.ts';

/** The page on which a form is answered, as a test drives it. A question is named by some of its words. */
export class SheetPage {
  readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  /** From the store's home, which is shown or on its way. */
  async openFromHome({ name }: { readonly name: string }): Promise<void> {
    await this.app.top.getByRole('button', { name }).click();
    await expect(this.app.top.getByRole('progressbar', { name: 'Respondido' })).toBeVisible();
  }

  question(words: string): Locator {
    return this.app.top.getByRole('group', { name: words });
  }

  field(words: string): Locator {
    return this.question(words).getByRole('textbox');
  }

  option(words: string, option: string): Locator {
    return this.question(words).getByRole('button', { name: option, exact: true });
  }

  photos(words: string): Locator {
    return this.question(words).locator('pm-photo-tile img');
  }

  button(name: string): Locator {
    return this.app.top.getByRole('button', { name, exact: true });
  }

  async send(): Promise<void> {
    await this.button('Enviar').click();
    await this.app.notice.answer('Finalizar');
  }
}
