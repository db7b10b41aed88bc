import { inject, signal } from '@angular/core';
import type { VideoEvent } from '@/components/video/video.component';
import type {
  AnnouncementAttachment,
  MediaProgress,
} from '@/interfaces/announcements/announcement-attachment';
import { whileShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PlatformService } from '@/util/platform/platform.service';
import type { AnnouncementReading } from './announcement-reading';
import { getMediaProgress, isComplete } from './reading-progress';

/** In the browser's session from the moment at which the video could first be played on this visit. */
const PLAYED_KEY = 'videoPlayed';
/** The class under which `my-video` shows no controls. */
const FORCED = 'fullscreen';

/** An announcement's video: a store sees it at once and cannot skip the first time, and later goes on where it was. */
export class VideoWatching {
  private readonly navigation = inject(NavigationService);
  private readonly isWeb = inject(PlatformService).isWeb;

  private player?: HTMLVideoElement;
  private isLeft = false;

  readonly videoFullscreen = signal(false);

  constructor(private readonly reading: AnnouncementReading) {
    sessionStorage.removeItem(PLAYED_KEY);
    whileShown(() => {
      this.isLeft = false;
      return () => {
        this.isLeft = true;
        sessionStorage.removeItem(PLAYED_KEY);
      };
    });
  }

  videoListener({ event, player }: VideoEvent): void {
    this.player = player;
    const video = this.reading.progress().video();
    if (!video) return;
    switch (event) {
      case 'loadedmetadata':
        // One that is loaded again after a failure stands where it broke off.
        player.currentTime ||= getMediaProgress(video.metric);
        break;
      case 'play':
        this.report(video, player);
        break;
      case 'pause':
      case 'ended':
        this.report(video, player);
        // The system pauses too, for a call: without controls nobody could go on.
        this.release();
        break;
      case 'error':
      case 'fullscreenerror':
        this.release();
        break;
      case 'canplay':
        if (!this.isLeft && !sessionStorage.getItem(PLAYED_KEY)) this.begin(video, player);
    }
  }

  playIfPending(): void {
    if (!isComplete(this.reading.progress().video()?.metric)) this.play();
  }

  pause(): void {
    this.player?.pause();
  }

  /** The report makes a metric where there was none, so the one from before it decides. */
  private begin(video: AnnouncementAttachment, player: HTMLVideoElement): void {
    sessionStorage.setItem(PLAYED_KEY, 'Yes');
    this.report(video, player);
    if (!this.reading.isStore()) return;
    if (video.metric) this.playIfPending();
    else if (this.isWeb) void this.openVideoModal(video, player);
    else this.playForced(player);
  }

  /** Where the browser leaves the start to the user, an iPhone's for one, it holds from there on. */
  private playForced(player: HTMLVideoElement): void {
    player.classList.add(FORCED);
    this.videoFullscreen.set(true);
    player.play().catch(() => {
      this.release();
      player.addEventListener('play', () => this.playForced(player), { once: true });
    });
  }

  private async openVideoModal(video: AnnouncementAttachment, player: HTMLVideoElement): Promise<void> {
    const watched = await this.navigation.openDialog(
      'VideoWebModal',
      { videoUrl: player.src },
      { backdropDismiss: false },
    );
    const metric = watched && (await this.reading.setMetric(video, watched.data));
    if (!metric || this.isLeft) return;
    player.currentTime = getMediaProgress(metric);
    this.play();
  }

  /** A browser that starts no sound unasked leaves the start to the user. */
  private play(): void {
    this.player?.play().catch(() => this.release());
  }

  private release(): void {
    this.videoFullscreen.set(false);
    this.player?.classList.remove(FORCED);
  }

  private report(video: AnnouncementAttachment, { currentTime, duration }: MediaProgress): void {
    void this.reading.setMetric(video, { currentTime, duration });
  }
}
