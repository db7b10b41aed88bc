/*
 * Loads older messages page by page while its host element is in sight. The observer calls
 * bringPage, which runs the given load, waits for a paint and then observes the host again, so
 * pages follow one another until the host is pushed out of sight. A failure breaks this chain and
 * leaves a button that calls bringPage directly.
 */
import { Component, ElementRef, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { LoadingComponent } from '@/components/loading/loading.component';
import { Lifetime } from '@/util/lifetime/lifetime';
import { nextPaint } from '@/util/wait/wait';

/** Above the oldest message on screen: brings those before it whenever it comes into sight. */
@Component({
  selector: 'pm-older-messages',
  imports: [LoadingComponent, TranslatePipe],
  template: `
    @if (isLoading()) {
      <pm-loading [text]="('store.loading_more' | translate) + '...'" />
    } @else if (hasFailed()) {
      <button type="button" class="pm-button quiet" (click)="bringPage()">
        {{ 'dashboard.try_again' | translate }}
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      place-content: center;
      height: 80px;

      /* The browser must hold the messages in their place, not what stands above them. */
      overflow-anchor: none;
    }
  `,
})
export class OlderMessagesComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly lifetime = new Lifetime();
  private readonly observer = new IntersectionObserver((sightings) => {
    // Several sightings can arrive at once, in order of time, and only the last tells where the
    // host is now. The check for a running load keeps scrolling back and forth from asking for the
    // same page twice.
    if (sightings.at(-1)?.isIntersecting && !this.isLoading()) void this.bringPage();
  });

  /** False when it has failed. */
  readonly load = input.required<() => Promise<boolean>>();

  protected readonly isLoading = signal(false);
  protected readonly hasFailed = signal(false);

  constructor() {
    this.lifetime.hold(() => {
      this.observer.observe(this.host);
      return () => this.observer.disconnect();
    });
  }

  protected async bringPage(): Promise<void> {
    this.isLoading.set(true);
    // The function must report a failure as false. A rejection would skip the lines below, which
    // end the loading state.
    const hasCome = await this.load()();
    // The new messages need to be drawn before the host is measured again, or it would still be
    // found at its old place.
    await nextPaint();
    this.isLoading.set(false);
    this.hasFailed.set(!hasCome);
    // After a failure the host is not observed anew, since a host still in sight would start the
    // next attempt at once, over and over.
    if (!hasCome || this.lifetime.hasEnded) return;
    // Observed anew, since on a high screen one page does not push it out of sight.
    this.observer.unobserve(this.host);
    // Observing an element that is already observed does nothing. After unobserve it brings a
    // fresh first sighting, even if the host has not moved.
    this.observer.observe(this.host);
  }
}
