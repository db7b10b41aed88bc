import {
  afterNextRender,
  afterRenderEffect,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ListStateComponent } from '@/components/list-state/list-state.component';

const PLAYER_EVENTS = [
  'abort',
  'canplay',
  'canplaythrough',
  'durationchange',
  'emptied',
  'ended',
  'error',
  'fullscreenerror',
  'loadeddata',
  'loadedmetadata',
  'loadstart',
  'pause',
  'play',
  'playing',
  'progress',
  'ratechange',
  'seeked',
  'seeking',
  'stalled',
  'suspend',
  'timeupdate',
  'volumechange',
  'waiting',
] as const;

export interface VideoEvent {
  readonly event: (typeof PLAYER_EVENTS)[number];
  readonly player: HTMLVideoElement;
}

/**
 * Plays a video and tells whatever happens to it. A double click fills the screen. While the player that it hands out
 * carries the class "fullscreen", it has no controls and takes no keys, so that nobody skips what has to be seen. A
 * video that cannot be loaded says so.
 */
@Component({
  selector: 'my-video',
  imports: [ListStateComponent, TranslatePipe],
  template: `
    <video
      #player
      data-repeats
      playsinline
      disablePictureInPicture
      [src]="source()"
      [autoplay]="autoplay()"
      [controls]="!isForced()"
      [hidden]="hasFailed()"
      (loadstart)="hasFailed.set(false)"
      (error)="hasFailed.set(true)"
      (keydown)="refuseSkipping($event)"
      (contextmenu)="refuseSkipping($event)"
    >
      Seu navegador não suporta videos.
    </video>
    @if (hasFailed()) {
      <pm-list-state
        state="failed"
        [failureText]="'common.video_not_loaded' | translate"
        (retry)="loadAgain()"
      />
    }
  `,
  styleUrl: './video.component.scss',
})
export class VideoComponent {
  readonly source = input<string>();
  readonly autoplay = input(false);
  /** Asks for full screen, or ends it, each time it changes. */
  readonly fullscreen = input<boolean>();
  readonly listen = output<VideoEvent>();

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly player = viewChild.required<ElementRef<HTMLVideoElement>>('player');
  protected readonly isForced = signal(false);
  protected readonly hasFailed = signal(false);

  constructor() {
    this.listenUntilRemoved();
    this.followClass();
    afterRenderEffect(() => this.showFullscreen(this.fullscreen()));
  }

  /** In full screen a browser answers to keys also without controls, and its menu brings them back. */
  protected refuseSkipping(event: Event): void {
    const leaves = event instanceof KeyboardEvent && ['Tab', 'Escape'].includes(event.key);
    if (this.isForced() && !leaves) event.preventDefault();
  }

  /** Goes on where the video broke off. */
  protected loadAgain(): void {
    const player = this.player().nativeElement;
    const { currentTime } = player;
    player.load();
    player.currentTime = currentTime;
  }

  private followClass(): void {
    const observer = new MutationObserver(() =>
      this.isForced.set(this.player().nativeElement.classList.contains('fullscreen')),
    );
    afterNextRender(() => observer.observe(this.player().nativeElement, { attributeFilter: ['class'] }));
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }

  /** A player that is removed while it plays still reports its pause. */
  private listenUntilRemoved(): void {
    const removal = new AbortController();
    inject(DestroyRef).onDestroy(() => removal.abort());
    for (const event of PLAYER_EVENTS) {
      this.host.addEventListener(
        event,
        () => this.listen.emit({ event, player: this.player().nativeElement }),
        // Media events don't bubble.
        { capture: true, signal: removal.signal },
      );
    }
  }

  /** Shows the frame, since Safari gives a video that fills the screen controls of its own. */
  private showFullscreen(shown: boolean | undefined): void {
    const isTaken = !!document.fullscreenElement;
    if (shown === false && isTaken) void document.exitFullscreen();
    // Browsers refuse it when the user has not just pressed something.
    if (shown && !isTaken) this.host.requestFullscreen?.().catch(() => undefined);
  }
}
