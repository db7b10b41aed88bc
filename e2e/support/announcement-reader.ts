import type { Download, Locator } from '@playwright/test';
import { type App, expect } from './test.ts';

type Color = 'default' | 'yellow' | 'green';

/** The page on which an announcement is read, as a test drives it. */
export class AnnouncementReader {
  private readonly app: App;

  constructor(app: App) {
    this.app = app;
  }

  get video(): Locator {
    return this.app.top.locator('video');
  }

  /** The cards that are highlighted. */
  get pending(): Locator {
    return this.app.top.locator('card-attached.pending');
  }

  get confirmButton(): Locator {
    return this.button('Confirmar leitura');
  }

  button(name: string): Locator {
    return this.app.top.getByRole('button', { name, exact: true });
  }

  /** The samples last ten seconds, and must not end before the test says so. */
  async slowMediaDown(): Promise<void> {
    await this.app.page.evaluate(() => {
      const slowDown = ({ target }: Event) => ((target as HTMLMediaElement).playbackRate = 0.1);
      document.addEventListener('play', slowDown, { capture: true });
    });
  }

  /** From the first page of the user's list. */
  async open(login: 'loja' | 'admin', titleBegins: string): Promise<void> {
    await this.app.open(login);
    await this.app.goTo(login === 'loja' ? 'AnnouncementsListingStorePage' : 'AnnouncementsListingAdmPage');
    await this.slowMediaDown();
    await this.choose(titleBegins);
  }

  async choose(titleBegins: string): Promise<void> {
    await this.app.top.locator('card-listing').getByRole('button', { name: titleBegins }).click();
    await expect(this.app.page).toHaveURL(/AnnouncementListingStoreDetailPage$/);
  }

  /** Lets a video or an audio that is playing run to its end, of which the test waits only for the last moment. */
  async playThrough(player: Locator): Promise<void> {
    await expect(player).toHaveJSProperty('paused', false);
    await player.evaluate(async (medium: HTMLMediaElement) => {
      await medium.play();
      medium.playbackRate = 1;
      medium.currentTime = medium.duration - 0.5;
      await new Promise((ended) => medium.addEventListener('ended', ended));
    });
  }

  async listen(): Promise<void> {
    await this.button('Ouvir').click();
    await this.playThrough(this.app.top.locator('audio'));
  }

  async download(): Promise<Download> {
    const download = this.app.page.waitForEvent('download');
    await this.button('Baixar').click();
    return download;
  }

  /** In the order file, video, audio. */
  async seeBadges(...colors: Color[]): Promise<void> {
    await expect(this.app.top.locator('.medias pm-media-badge')).toHaveClass(colors);
  }

  async confirm(): Promise<void> {
    await this.confirmButton.click();
    await this.app.notice.acknowledge('Sua leitura foi confirmada.');
  }
}
