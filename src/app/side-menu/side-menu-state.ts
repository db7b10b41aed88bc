import { Injectable, signal } from '@angular/core';

/** Whether the web side menu is there. The sign-in, the company choice and two reports switch it. */
@Injectable({ providedIn: 'root' })
export class SideMenuState {
  readonly enabled = signal(false);
}
