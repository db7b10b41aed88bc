import { Component, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { EmbeddedPageComponent } from '@/components/embedded-page/embedded-page.component';
import { ActionDirective } from '@/directives/action.directive';
import { ConfigurationService } from '@/providers/configuration/configuration.service';
import { UserService } from '@/providers/account/user.service';
import { SessionService } from '@/providers/session/session.service';
import { openOutside } from '@/util/device/browser';
import { DialogFrame } from '@/util/dialog/dialog-frame/dialog-frame';
import { safeWebAddress } from '@/util/markup/safe-address';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Shows what is new in a video, and remembers that the user has seen it. */
@Component({
  selector: 'modal-intro-video',
  imports: [ActionDirective, DialogFrame, EmbeddedPageComponent, TranslatePipe],
  templateUrl: './intro-video.modal.html',
  styleUrl: './intro-video.modal.scss',
})
export class IntroVideoModal {
  private readonly configuration = inject(ConfigurationService);
  private readonly users = inject(UserService);
  private readonly session = inject(SessionService);

  readonly dialog = inject<DialogRef>(DialogRef);
  /** Stays empty when the server names no address that may be shown. */
  protected readonly videoUrl = signal<string | null>(null);

  async ionViewWillEnter(): Promise<void> {
    try {
      const { value } = await this.configuration.getConfiguration('INTRO_VIDEO');
      this.videoUrl.set(safeWebAddress(value));
    } catch {
      // The dialog is closed as ever.
    }
  }

  protected goToYoutube(address: string): void {
    openOutside(address);
  }

  protected async checkIntroViewed(): Promise<void> {
    try {
      await this.users.checkIntroViewed();
      await this.session.updateUser({ introViewed: true });
    } catch {
      // It counts as unseen.
    }
    await this.dialog.close();
  }
}
