import { DatePipe } from '@angular/common';
import { Component, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ProgressBarComponent } from '@/components/progress-bar/progress-bar.component';
import { PauseIcon } from '@/icons/icons/pause.icon';
import { PlayIcon } from '@/icons/icons/play.icon';

/** The player in a bubble. It fetches nothing before the first play, and falls silent when it leaves the document. */
@Component({
  selector: 'pm-audio-message',
  imports: [DatePipe, PauseIcon, PlayIcon, ProgressBarComponent, TranslatePipe],
  templateUrl: './audio-message.component.html',
  styleUrl: './audio-message.component.scss',
  host: { class: 'pm-row' },
})
export class AudioMessageComponent {
  readonly src = input.required<string>();

  protected readonly audioStatus = signal<'pause' | 'play'>('pause');
  /** Percent. */
  protected readonly audioProgress = signal(0);
  /** Milliseconds. */
  protected readonly audioTotalTime = signal(0);
  /** From the first play until the length is known or the fetch has failed. */
  protected readonly audioLoad = signal(false);

  protected playPauseAudio(audio: HTMLAudioElement): void {
    if (this.audioLoad()) return;
    if (audio.error) audio.load();
    if (!audio.paused) return audio.pause();
    this.audioLoad.set(!audio.readyState);
    audio.play().catch(console.debug);
  }

  protected takeLength({ duration }: HTMLAudioElement): void {
    if (Number.isFinite(duration)) this.audioTotalTime.set(duration * 1000);
    this.audioLoad.set(false);
  }

  protected fail(): void {
    this.audioLoad.set(false);
    this.audioStatus.set('pause');
  }

  protected follow({ currentTime, duration, ended }: HTMLAudioElement): void {
    this.audioProgress.set(ended ? 0 : (currentTime * 100) / duration);
  }
}
