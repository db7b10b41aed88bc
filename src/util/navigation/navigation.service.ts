import { inject, Injectable, Injector, reflectComponentType, signal, type Type } from '@angular/core';
import { type IonNav, ModalController, PopoverController } from '@ionic/angular';
import { PAGE_REGISTRY, unbuilt } from '@/app/pages';
import { AddressBar } from './address-bar';
import { addressOf, type PageAddress } from './addresses';
import { BackButton } from './back-button';
import { DialogRef } from './dialog-ref';
import type { DialogResult, PageName, PageParams } from './page-types';

export interface DialogOptions {
  /** Whether a click outside closes the dialog; it does unless this is false. */
  readonly backdropDismiss?: boolean;
  /** One or more style classes, separated by blanks. */
  readonly cssClass?: string;
  /** The dialog belongs to no page and stays when the pages are replaced. */
  readonly stays?: boolean;
}

interface OpenPage {
  readonly name: PageName;
  readonly address: string;
}

interface OpenOverlay {
  readonly element: HTMLIonModalElement | HTMLIonPopoverElement;
  /** The number of pages on the stack when it opened. */
  readonly pages: number;
  readonly stays: boolean;
}

/**
 * Opens pages, dialogs and popovers by their class names. The only one that knows the kit's stack:
 * pages beneath stay alive, a page opened from a dialog shows above it, and the browser's address
 * and back button follow.
 */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly registry = inject(PAGE_REGISTRY);
  private readonly modals = inject(ModalController);
  private readonly popovers = inject(PopoverController);
  private readonly injector = inject(Injector);
  private readonly addressBar = inject(AddressBar);
  private readonly backButton = inject(BackButton);

  private nav!: IonNav;
  private readonly pages: OpenPage[] = [];
  private overlays: readonly OpenOverlay[] = [];
  private changes = Promise.resolve();
  private onItsWay: PageName | null = null;
  private readonly active = signal<PageName | null>(null);

  /** The page on top of the stack. */
  readonly activePage = this.active.asReadonly();

  /** Called once by the root component, which holds the stack. `openAddress` gets the addresses that a user types. */
  attach(nav: IonNav, openAddress: (address: string) => void): void {
    this.nav = nav;
    this.addressBar.listen({ back: () => this.browserBack(), address: openAddress });
  }

  /** Opens a page above the present one. A second tap while the page is on its way does nothing. */
  async push<Name extends PageName>(name: Name, params?: PageParams<Name>): Promise<void> {
    if (this.onItsWay === name) return;
    this.onItsWay = name;
    try {
      await this.change(async () => {
        const page = await this.load(name);
        this.pages.push({ name, address: addressOf(name, params) });
        this.arrangeOverlays();
        await this.nav.push(page, this.inputs(name, params));
      });
    } finally {
      this.onItsWay = null;
    }
  }

  /** Replaces all pages, and the dialogs that belong to them, by one page. */
  setRoot<Name extends PageName>(name: Name, params?: PageParams<Name>): Promise<void> {
    return this.change(async () => {
      const page = await this.load(name);
      this.pages.splice(0, this.pages.length, { name, address: addressOf(name, params) });
      await this.closeOverlays();
      await this.nav.setRoot(page, this.inputs(name, params));
    });
  }

  /** Opens the page that an address names; false for one that needs a record, which no address carries. */
  async openAddress({ name, params }: PageAddress): Promise<boolean> {
    const takesRecord =
      this.registry[name] !== unbuilt && reflectComponentType(await this.load(name))?.inputs.length;
    if (takesRecord && !params) return false;
    await this.setRoot(name, params);
    return true;
  }

  /** Leaves the present page; a root page stays. */
  back(): Promise<void> {
    return this.change(async () => {
      if (this.pages.length < 2) return;
      this.pages.pop();
      await this.nav.pop();
      this.arrangeOverlays();
    });
  }

  /** True on a page that has none beneath it. */
  isRoot(): boolean {
    return this.pages.length < 2;
  }

  /** Opens a dialog above the present page and waits for its result. */
  async openDialog<Name extends PageName>(
    name: Name,
    params?: PageParams<Name>,
    { backdropDismiss = true, cssClass = '', stays = false }: DialogOptions = {},
  ): Promise<DialogResult<Name>> {
    const component = await this.load(name);
    return this.present(stays, (injector) =>
      this.modals.create({
        component,
        componentProps: this.inputs(name, params),
        cssClass,
        backdropDismiss,
        injector,
      }),
    );
  }

  /** Opens a popover at the element that was tapped. */
  async openPopover<Name extends PageName>(
    name: Name,
    event: Event,
    params?: PageParams<Name>,
    { cssClass = '' }: Pick<DialogOptions, 'cssClass'> = {},
  ): Promise<DialogResult<Name>> {
    const component = await this.load(name);
    return this.present(false, (injector) =>
      this.popovers.create({
        component,
        componentProps: this.inputs(name, params),
        cssClass,
        event,
        injector,
      }),
    );
  }

  private async present<Result>(
    stays: boolean,
    create: (injector: Injector) => Promise<OpenOverlay['element']>,
  ): Promise<Result> {
    let element: OpenOverlay['element'] | null = null;
    const handle = new DialogRef<unknown>(async (result) => (await element?.dismiss(result)) ?? false);
    const injector = Injector.create({
      parent: this.injector,
      providers: [{ provide: DialogRef, useValue: handle }],
    });
    element = await create(injector);
    const overlay: OpenOverlay = { element, pages: this.pages.length, stays };
    this.overlays = [...this.overlays, overlay];
    this.followAddress();
    try {
      await element.present();
      return (await element.onDidDismiss<Result>()).data as Result;
    } finally {
      this.overlays = this.overlays.filter((other) => other !== overlay);
      this.followAddress();
    }
  }

  /** Stack changes run one after the other, however long a page takes to load. */
  private change(step: () => Promise<void>): Promise<void> {
    const done = this.changes.then(step).finally(() => {
      this.active.set(this.pages.at(-1)?.name ?? null);
      this.followAddress();
    });
    this.changes = done.catch(() => undefined);
    return done;
  }

  private load(name: PageName): Promise<Type<unknown>> {
    return this.registry[name]();
  }

  /** A page that is not built yet shows its name and takes no parameters. */
  private inputs(name: PageName, params: object = {}): Record<string, unknown> {
    return this.registry[name] === unbuilt ? { name } : { ...params };
  }

  /** Hides the dialogs of pages beneath and shows those of the present one. */
  private arrangeOverlays(): void {
    let covered = false;
    for (const { element, pages, stays } of this.overlays) {
      const hidden = !stays && pages < this.pages.length;
      element.classList.toggle('overlay-hidden', hidden);
      covered ||= !hidden;
    }
    // The kit hides the pages from a screen reader while a dialog is open; a page above the dialog must be read.
    const pages = document.getElementById('ion-view-container-root');
    if (covered) pages?.setAttribute('aria-hidden', 'true');
    else pages?.removeAttribute('aria-hidden');
  }

  private async closeOverlays(): Promise<void> {
    await Promise.all(this.overlays.filter(({ stays }) => !stays).map(({ element }) => element.dismiss()));
  }

  private followAddress(): void {
    const page = this.pages.at(-1);
    if (page) void this.addressBar.show(page.address, this.pages.length - 1 + this.overlays.length);
  }

  /** The browser's back button does what the phone's does: what is open decides, else one step back. */
  private browserBack(): void {
    if (this.backButton.press()) {
      this.followAddress();
      return;
    }
    const top = this.overlays.at(-1);
    if (top && top.pages === this.pages.length) {
      void top.element.dismiss();
    } else {
      void this.back();
    }
  }
}
