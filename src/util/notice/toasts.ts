import { inject, Injectable } from '@angular/core';
import type { ToastOptions } from '@ionic/angular';
import { ToastController } from '@ionic/angular/toast-controller';

/** Shows the kit's toasts. Loaded with the first of them. */
@Injectable({ providedIn: 'root' })
export class Toasts {
  private readonly toasts = inject(ToastController);

  async show(options: ToastOptions): Promise<void> {
    await (await this.toasts.create(options)).present();
  }
}
