import { DatePipe } from '@angular/common';
import {
  Component,
  computed,
  effect,
  type ElementRef,
  input,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CloudDownloadIcon } from '@/icons/icons/cloud-download.icon';
import { MicrophoneIcon } from '@/icons/icons/microphone.icon';
import { PauseIcon } from '@/icons/icons/pause.icon';
import { PlayIcon } from '@/icons/icons/play.icon';
import { RepeatIcon } from '@/icons/icons/repeat.icon';
import type {
  AnnouncementAttachment,
  MediaProgress,
} from '@/interfaces/announcements/announcement-attachment';
import { AnnouncementUtils } from '@/util/announcements/announcement-utils';
import { secondsOf } from '@/util/dates/durations';
import { IconFileComponent } from '@/components/icon-file/icon-file.component';
import { MediaBadgeComponent } from '@/components/media-badge/media-badge.component';

/** Where the player of an attachment stands, in seconds. */
export interface MediaProgressEvent {
  readonly attachId: number;
  readonly type: AnnouncementAttachment['type'];
  readonly data: MediaProgress;
}

/** One attachment of an announcement: a file to download or an audio to play. */
@Component({
  selector: 'card-attached',
  imports: [
    CloudDownloadIcon,
    DatePipe,
    IconFileComponent,
    MediaBadgeComponent,
    MicrophoneIcon,
    PauseIcon,
    PlayIcon,
    RepeatIcon,
    TranslatePipe,
  ],
  templateUrl: './card-attached.component.html',
  styleUrl: './card-attached.component.scss',
  host: { '[class.pending]': 'detachCard()' },
})
export class CardAttachedComponent {
  readonly attach = input.required<AnnouncementAttachment>();
  /** Highlights an attachment that the store has not seen or heard to its end. */
  readonly mark = input(false);
  /** Pauses the player when it becomes true. */
  readonly stop = input(false);

  /** At each press on the player's button and at the end, never while it simply plays. */
  readonly sendMediaProgress = output<MediaProgressEvent>();
  readonly downloadMedia = output();

  private readonly audio = viewChild<ElementRef<HTMLAudioElement>>('audio');

  private readonly id = computed(() => this.attach().attachment_id);
  /** The server may sign an address anew with each answer, and a new address would restart the player. */
  protected readonly source = computed(() => {
    this.id();
    return untracked(this.attach).resource;
  });

  private readonly name = computed(() => /^(.*?)(?:\.([^.]*))?$/.exec(this.attach().resource_display));
  protected readonly nameFile = computed(() => this.name()?.[1]);
  protected readonly extentionFile = computed(() => this.name()?.[2]?.toLowerCase() ?? '');
  protected readonly isFile = computed(() => this.attach().type !== 'audio');
  protected readonly colorMedia = computed(
    () => AnnouncementUtils.getColorMedia(this.attach().metric) ?? 'default',
  );
  protected readonly detachCard = computed(
    () => this.mark() && Number(this.attach().metric?.progress) !== 100,
  );

  /** What the player's button does next. */
  protected readonly playState = signal<'play' | 'pause' | 'repeat'>('play');
  /** Milliseconds, like the total. */
  protected readonly currentTime = signal(0);
  protected readonly totalTime = signal(0);

  protected readonly hasFailed = signal(false);

  constructor() {
    effect(() => {
      if (this.stop()) this.audio()?.nativeElement.pause();
    });
  }

  protected resume(audio: HTMLAudioElement): void {
    const { duration } = audio;
    this.totalTime.set(Number.isFinite(duration) ? Math.floor(duration * 1000) : 0);
    audio.currentTime ||= secondsOf(this.attach().metric?.time_progress);
    this.follow(audio);
  }

  protected follow({ currentTime }: HTMLAudioElement): void {
    this.currentTime.set(Math.floor(currentTime * 1000));
  }

  protected playPauseAudio(audio: HTMLAudioElement): void {
    if (audio.error) {
      // It is tried again, and goes on where it broke off.
      const { currentTime } = audio;
      audio.load();
      audio.currentTime = currentTime;
    } else {
      this.report(audio);
    }
    if (audio.paused) audio.play().catch(() => audio.pause());
    else audio.pause();
  }

  protected repeatAudio(audio: HTMLAudioElement): void {
    audio.currentTime = 0;
    this.playPauseAudio(audio);
  }

  protected end(audio: HTMLAudioElement): void {
    this.report(audio);
    this.playState.set('repeat');
  }

  private report({ currentTime, duration }: HTMLAudioElement): void {
    const { attachment_id: attachId, type } = this.attach();
    this.sendMediaProgress.emit({ attachId, type, data: { currentTime, duration } });
  }
}
