import { Component, inject, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalCloseIcon } from '@/icons/icons/modal-close.icon';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { BannerAlertData } from '@/interfaces/banner-alert-data';
import { PlatformService } from '@/util/platform/platform.service';

/** The strip of a banner. What is placed inside stands between its title and its message. */
@Component({
  selector: 'pm-alert',
  imports: [ModalCloseIcon, PMIcon, TranslatePipe],
  templateUrl: './alert.component.html',
  styleUrl: './alert.component.scss',
  host: {
    role: 'alert',
    '[class.web]': 'isWeb',
    '[class.bottom]': 'data().bottom',
    '[class.beside-menu]': 'fixedMenu()',
    // A press of the title's button arrives here too.
    '(click)': 'data().onClick?.()',
  },
})
export class AlertComponent {
  readonly data = input.required<BannerAlertData>();
  /** The side menu is expanded, and the banner starts beside it. */
  readonly fixedMenu = input(false);
  readonly onClose = output();

  protected readonly isWeb = inject(PlatformService).isWeb;

  protected close(event: Event): void {
    // Closing is no click on the banner.
    event.stopPropagation();
    this.data().onClose?.();
    this.onClose.emit();
  }
}
