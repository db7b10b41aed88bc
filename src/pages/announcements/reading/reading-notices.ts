import { Component, inject, linkedSignal, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ClueBoxModalComponent } from '@/components/clue-box-modal/clue-box-modal.component';
import { NetworkService } from '@/util/network/network.service';
import { PlatformService } from '@/util/platform/platform.service';

/** Floats over the top of an announcement, and tells why its reading cannot be confirmed. */
@Component({
  selector: 'reading-notices',
  imports: [ClueBoxModalComponent, TranslatePipe],
  template: `
    @if (isWeb ? !isOnline() : !hasConnection()) {
      <clue-box-modal
        backgroundColor="yellow"
        icon="wifi"
        [title]="'common.without_internet' | translate"
        [text]="'common.check_internet_announcement' | translate"
        (onClose)="closeToastConnection($event)"
      />
    }
    @if (blocked()) {
      <clue-box-modal
        backgroundColor="light-blue"
        [title]="'common.confirmation_blocked' | translate"
        [text]="'common.view_all_content_confirm_read' | translate"
        (onClose)="closeBlocked.emit()"
      />
    }
  `,
  styles: `
    :host {
      position: absolute;
      inset: var(--pm-space-5) var(--pm-gutter) auto;
      z-index: 2;
      max-width: 560px;
      margin-inline: auto;
    }

    clue-box-modal {
      box-shadow: var(--pm-shadow-floating);
    }
  `,
  host: { class: 'pm-stack tight', role: 'status' },
})
export class ReadingNotices {
  /** The confirmation was pressed before all media were through. */
  readonly blocked = input.required<boolean>();
  readonly closeBlocked = output();

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly isOnline = inject(NetworkService).isOnline;
  /** A phone tells only of a connection that is lost while it shows the page, and only until that is closed. */
  protected readonly hasConnection = linkedSignal<boolean, boolean>({
    source: this.isOnline,
    computation: (isOnline, previous) => isOnline || !previous,
  });

  /** On the desktop the notice stays for as long as the browser is offline. */
  protected closeToastConnection(box: HTMLElement): void {
    this.hasConnection.set(true);
    box.hidden = false;
  }
}
