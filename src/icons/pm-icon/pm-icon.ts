import { Component, effect, ElementRef, inject, input } from '@angular/core';
import { DrawingsService } from './drawings.service';

/** Shows a drawing of the folder "assets/svg" by its name. Without a file of that name it is empty. */
@Component({ selector: 'pm-icon', template: '' })
export class PMIcon {
  readonly src = input<string | null | undefined>('check-btn');

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly drawings = inject(DrawingsService);

  constructor() {
    // The former drawing stays until the next one is there, so that nothing around it jumps.
    effect((onCleanup) => {
      let isWanted = true;
      onCleanup(() => (isWanted = false));
      void this.load(this.src()).then((drawing) => isWanted && this.element.replaceChildren(drawing ?? ''));
    });
  }

  private async load(name: string | null | undefined): Promise<SVGElement | undefined> {
    if (!name?.trim()) return undefined;
    try {
      return await this.drawings.load(name);
    } catch (error) {
      console.error(`No drawing "${name}"`, error);
      return undefined;
    }
  }
}
