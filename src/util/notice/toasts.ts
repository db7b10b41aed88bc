import { inject, Injectable } from '@angular/core';
import type { ToastOptions } from '@ionic/angular';
import { ToastController } from '@ionic/angular/toast-controller';

/** Shows the kit's toasts. Loaded with the first of them. */
@Injectable({ providedIn: 'root' })
export class Toasts {
  private readonly toasts = inject(ToastController);

  async show(options: ToastOptions): Promise<void> {
    const positionAnchor = options.position === 'bottom' ? shownFoot() : undefined;
    await (await this.toasts.create({ ...options, positionAnchor })).present();
  }
}

/** The bar of buttons at the bottom of what lies on top: a toast stands above it. */
function shownFoot(): HTMLElement | undefined {
  const feet = document.querySelectorAll<HTMLElement>('.pm-bottom-bar, .pm-dialog-foot');
  return [...feet].findLast((foot) => foot.offsetHeight > 0);
}
