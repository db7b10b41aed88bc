import { computed, effect, inject, Injectable, Injector, isSignal, type Signal, signal } from '@angular/core';
import { type Orientation, phoneFrame } from '@/util/device/phone-frame';
import { PlatformService } from '@/util/platform/platform.service';
import type { Stop } from './lifetime';
import { whileShown } from './while-shown';

/** The phone draws its status bar itself and knows nothing of the theme. */
const STATUS_BAR = { usual: '#66ccff', blue: '#063dfe', dark: '#1e2834', light: '#f2f3f5' };

/** After each of them something else may show behind the status bar. */
const SCREEN_CHANGES = ['ionViewDidEnter', 'ionModalDidPresent', 'ionModalDidDismiss'];

/** How a page or dialog wants the installed app's frame. */
export interface FrameWish {
  readonly statusBar?: keyof typeof STATUS_BAR;
  /** A signal where the user turns the page by a button. */
  readonly orientation?: Orientation | Signal<Orientation>;
}

/** Keeps status bar and orientation as the newest wish has them, and as usual where there is none. */
@Injectable({ providedIn: 'root' })
export class PhoneFrameService {
  private readonly platform = inject(PlatformService);
  private readonly injector = inject(Injector);
  private readonly wishes = signal<readonly FrameWish[]>([]);

  private readonly statusBar = computed(() => STATUS_BAR[this.wished('statusBar') ?? 'usual']);
  private readonly orientation = computed(() => {
    const orientation = this.wished('orientation') ?? 'portrait';
    return isSignal(orientation) ? orientation() : orientation;
  });

  /** Called once, at the start. */
  start(): void {
    if (!this.platform.isApp) return;
    const { injector } = this;
    const colour = () => void phoneFrame.colourStatusBar(this.statusBar()).catch(console.debug);
    effect(() => void phoneFrame.turn(this.orientation()).catch(console.debug), { injector });
    effect(colour, { injector });
    // A page's own events do not bubble.
    for (const change of SCREEN_CHANGES) document.addEventListener(change, colour, true);
  }

  add(wish: FrameWish): Stop {
    this.wishes.update((wishes) => [...wishes, wish]);
    return () => this.wishes.update((wishes) => wishes.filter((other) => other !== wish));
  }

  private wished<Aspect extends keyof FrameWish>(aspect: Aspect): FrameWish[Aspect] | undefined {
    return this.wishes().findLast((wish) => wish[aspect])?.[aspect];
  }
}

/** In the constructor of a page or dialog: the frame that it has while it is shown. Nothing in a browser. */
export function usePhoneFrame(wish: FrameWish): void {
  const frame = inject(PhoneFrameService);
  whileShown(() => frame.add({ ...wish }));
}
