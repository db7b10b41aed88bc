import { Component, ElementRef, inject, input, type OnDestroy, type OnInit } from '@angular/core';
import { DrawingsService } from './drawings.service';

/** Shows a drawing of the folder "assets/svg" by its name. Without a file of that name it stays empty. */
@Component({ selector: 'pm-icon', template: '' })
export class PMIcon implements OnInit, OnDestroy {
  /** Read once: to show another drawing, place another element. */
  readonly src = input<string | null | undefined>('check-btn');

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly drawings = inject(DrawingsService);
  private removed = false;

  async ngOnInit(): Promise<void> {
    const name = this.src();
    if (!name?.trim()) return;
    try {
      const drawing = await this.drawings.load(name);
      if (!this.removed) this.element.append(drawing);
    } catch (error) {
      console.error(`No drawing "${name}"`, error);
    }
  }

  ngOnDestroy(): void {
    this.removed = true;
  }
}
