import { Injectable } from '@angular/core';
import { PopoverController } from '@ionic/angular/popover-controller';

/** Ionic's popovers, in a file of their own: their code is large, and comes with the first one that opens. */
@Injectable({ providedIn: 'root' })
export class Popovers {
  readonly controller = new PopoverController();
}
