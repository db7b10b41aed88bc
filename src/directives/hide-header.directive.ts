import { Directive, ElementRef, inject } from '@angular/core';

/** On a page's content: the page's header slides away while the content scrolls down and returns on the way up. */
@Directive({ selector: 'ion-content[hide-header]' })
export class HideHeaderDirective {
  private readonly content = inject<ElementRef<HTMLIonContentElement>>(ElementRef).nativeElement;
  private position = 0;

  constructor() {
    this.content.scrollEvents = true;
    this.content.addEventListener('ionScroll', ({ detail }) => this.follow(detail.scrollTop));
  }

  private follow(position: number): void {
    const header = this.content.closest('.ion-page')?.querySelector<HTMLElement>('pm-title-bar');
    const isDown = position > this.position && position > 0;
    this.position = position;
    if (!header) return;
    header.style.transition = 'margin-top 400ms';
    header.style.marginTop = isDown ? `-${header.offsetHeight}px` : '0';
  }
}
