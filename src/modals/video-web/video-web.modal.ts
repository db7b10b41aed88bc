import { Component, inject, input, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { VideoComponent, type VideoEvent } from '@/components/video/video.component';
import { dialogForm } from '@/util/dialog/dialog-form';
import { onBackButton } from '@/util/navigation/back-button';
import { DialogRef } from '@/util/navigation/dialog-ref';

/** Where the video stood when the dialog was closed. */
interface WatchedVideo {
  /** The user left before the end. */
  readonly close?: true;
  /** Seconds. */
  readonly data: { readonly currentTime: number; readonly duration: number };
}

/** Plays a video that the user watches or leaves, but does not skip through. */
@Component({
  selector: 'modal-video-web',
  imports: [IonIcon, TranslatePipe, VideoComponent],
  templateUrl: './video-web.modal.html',
  styleUrl: './video-web.modal.scss',
})
export class VideoWebModal {
  readonly videoUrl = input.required<string>();
  readonly dialog = inject<DialogRef<WatchedVideo>>(DialogRef);
  private readonly data = signal<WatchedVideo['data']>({ currentTime: 0, duration: 0 });

  constructor() {
    dialogForm(() => 'window');
    onBackButton(() => this.goBack());
  }

  protected videoListener({ event, player }: VideoEvent): void {
    const { currentTime, duration } = player;
    this.data.set({ currentTime, duration: duration || 0 });
    // At the end, playing would rewind.
    if (event === 'canplay' && !player.ended) {
      // A browser that starts no video by itself leaves the start to the user.
      player.play().catch(() => player.classList.remove('fullscreen'));
    }
    if (event === 'canplay' || event === 'play') player.classList.add('fullscreen');
    if (event === 'ended') void this.dialog.close({ data: this.data() });
  }

  protected goBack(): void {
    void this.dialog.close({ close: true, data: this.data() });
  }
}
