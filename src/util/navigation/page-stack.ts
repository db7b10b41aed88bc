import { EnvironmentInjector, inject, Injectable, Injector, type Type } from '@angular/core';
import type { IonNav } from '@ionic/angular';
import { AngularDelegate } from '@ionic/angular/common';
import type { NavOptions } from '@ionic/core/components';
import { OpenOverlays } from './open-overlays';
import type { OpenPage } from './open-page';
import { focusPage } from './page-focus';
import { PageRef } from './page-ref';

/** A component with the inputs that it is given. */
export interface LoadedPage {
  readonly component: Type<unknown>;
  readonly inputs: Record<string, unknown>;
}

/**
 * The open pages and their dialogs, and the only one that knows the kit's stack. It does as it is told, one
 * change at a time: whether and when is the matter of `NavigationService`.
 */
@Injectable({ providedIn: 'root' })
export class PageStack {
  private readonly delegates = inject(AngularDelegate);
  private readonly injector = inject(EnvironmentInjector);

  private nav!: IonNav;
  private open: readonly OpenPage[] = [];

  readonly overlays = new OpenOverlays();

  /** The root first. */
  get pages(): readonly OpenPage[] {
    return this.open;
  }

  get top(): OpenPage | undefined {
    return this.open.at(-1);
  }

  get holdsWriting(): boolean {
    return this.open.some((page) => page.holdsWriting);
  }

  attach(nav: IonNav): void {
    this.nav = nav;
  }

  async push(page: OpenPage, { component, inputs }: LoadedPage): Promise<void> {
    if (this.top) this.top.focused = document.activeElement;
    await this.become([...this.open, page], () => {
      this.overlays.arrange(page);
      return this.nav.push(component, inputs, this.withHandle(page));
    });
    await this.focusTop();
  }

  async replaceAll(page: OpenPage, { component, inputs }: LoadedPage): Promise<void> {
    const leaving = this.open;
    await this.become([page], async () => {
      await this.overlays.close(leaving, this.overlays.questions());
      await this.nav.setRoot(component, inputs, this.withHandle(page));
    });
    await this.focusTop();
  }

  /** Takes away pages that lie one upon the other, but not all, together with what they ask the user. */
  async remove(leaving: readonly OpenPage[], questions: readonly HTMLIonModalElement[]): Promise<void> {
    if (!leaving.length) return;
    const start = this.open.indexOf(leaving[0]);
    const wasShown = leaving.at(-1) === this.top;
    await this.become(this.open.toSpliced(start, leaving.length), async () => {
      await this.overlays.close(leaving, wasShown ? questions : []);
      await this.nav.removeIndex(start, leaving.length);
    });
    if (!wasShown) return;
    const focused = this.top?.focused;
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
    // A loading notice may have had it, or a row that is no more.
    if (document.activeElement === document.body) await this.focusTop();
  }

  /** A page that fails while it is built, because its record lacks something for one, leaves the rest as it was. */
  private async become(pages: readonly OpenPage[], show: () => Promise<unknown>): Promise<void> {
    const before = this.open;
    this.open = pages;
    try {
      await show();
      for (const page of before) if (!pages.includes(page)) page.onClosed?.();
    } catch (error) {
      document.querySelector('ion-nav > .ion-page-invisible')?.remove();
      this.open = before;
      throw error;
    } finally {
      if (this.top) this.top.enteredAt = Date.now();
      this.overlays.arrange(this.top);
    }
  }

  /** The kit gives all pages one injector, unless each brings its own way of being built. */
  private withHandle(page: OpenPage): NavOptions {
    const injector = Injector.create({
      parent: this.injector,
      providers: [{ provide: PageRef, useValue: page }],
    });
    return { delegate: this.delegates.create(this.injector, injector) };
  }

  private async focusTop(): Promise<void> {
    focusPage((await this.nav.getActive())?.element);
  }
}
