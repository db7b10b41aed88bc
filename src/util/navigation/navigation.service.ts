import { inject, Injectable, Injector, signal } from '@angular/core';
import type { IonNav } from '@ionic/angular';
import { ModalController } from '@ionic/angular/modal-controller';
import { PopoverController } from '@ionic/angular/popover-controller';
import { AddressBar } from './address-bar';
import { addressOf, type PageAddress } from './addresses';
import { BackButton } from './back-button';
import { type DialogOptions, modalOptions, popoverOptions, standBeside } from './dialog-options';
import { dialogInjector } from './dialog-ref';
import { OpenOverlays, type Overlay } from './open-overlays';
import { PageAccess } from './page-access';
import { focusPage } from './page-focus';
import { type LoadedPage, PageLoader } from './page-loader';
import type { DialogResult, OpeningArguments, PageName } from './page-types';
import { whileChanging } from './while-changing';

interface OpenPage {
  readonly name: PageName;
  readonly address: string;
  /** What had the focus when a page opened above this one. */
  focused?: Element | null;
}

/**
 * Opens pages, dialogs and popovers by their class names. The only one that knows the kit's stack:
 * pages beneath stay alive, a page opened from a dialog shows above it, and the browser's address
 * and back button follow. What cannot be opened is told to the user here; the caller goes on as if it
 * had been left without an answer.
 */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly access = inject(PageAccess);
  private readonly loader = inject(PageLoader);
  private readonly modals = inject(ModalController);
  private readonly popovers = inject(PopoverController);
  private readonly injector = inject(Injector);
  private readonly addressBar = inject(AddressBar);
  private readonly backButton = inject(BackButton);

  private nav!: IonNav;
  private readonly pages: OpenPage[] = [];
  private readonly overlays = new OpenOverlays();
  private changes: Promise<unknown> = Promise.resolve();
  /** What was asked for and is not shown yet: a second tap on its button does nothing. */
  private readonly onTheirWay = new Set<PageName>();
  private readonly active = signal<PageName | null>(null);

  /** The page on top of the stack. */
  readonly activePage = this.active.asReadonly();

  /** Called once by the root component, which holds the stack. `openAddress` gets the addresses that a user types. */
  attach(nav: IonNav, openAddress: (address: string) => void): void {
    this.nav = nav;
    this.addressBar.listen({ back: () => this.browserBack(), address: openAddress });
  }

  /** Opens a page above the present one. */
  async push<Name extends PageName>(name: Name, ...[params]: OpeningArguments<Name>): Promise<void> {
    await this.once(name, () =>
      this.change(async () => {
        if (!(await this.access.admits(name, params))) return this.leadAway();
        const page = await this.loader.load(name, params);
        if (!page) return;
        const beneath = this.pages.at(-1);
        if (beneath) beneath.focused = document.activeElement;
        this.pages.push({ name, address: addressOf(name, params) });
        this.overlays.arrange(this.pages.length);
        await this.nav.push(page.component, page.inputs);
        await this.focusTop();
      }),
    );
  }

  /** Replaces all pages, and the dialogs that belong to them, by one page. */
  setRoot<Name extends PageName>(name: Name, ...[params]: OpeningArguments<Name>): Promise<void> {
    return this.openAddress({ name, params } as PageAddress);
  }

  /** Makes the page that an address names the root. */
  openAddress({ name, params }: PageAddress): Promise<void> {
    return this.change(async () =>
      (await this.access.admits(name, params)) ? this.replaceAll(name, params) : this.leadAway(),
    );
  }

  /** After a refusal. Whoever is on the way to a session already stays there. */
  private async leadAway(): Promise<void> {
    const refuge = this.access.refuge();
    if (refuge !== 'LoginPage' || this.pages.at(0)?.name !== refuge) await this.replaceAll(refuge);
  }

  private async replaceAll(name: PageName, params?: object): Promise<void> {
    const page = await this.loader.load(name, params, this.pages.length > 0);
    if (!page) return;
    this.pages.splice(0, this.pages.length, { name, address: addressOf(name, params) });
    await this.overlays.close();
    await this.nav.setRoot(page.component, page.inputs);
    await this.focusTop();
  }

  /** Leaves the present page; a root page stays. */
  back(): Promise<void> {
    return this.change(async () => {
      if (this.isRoot()) return;
      this.pages.pop();
      await this.nav.pop();
      this.overlays.arrange(this.pages.length);
      const { focused } = this.pages[this.pages.length - 1];
      if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
    });
  }

  /** True on a page that has none beneath it. */
  isRoot(): boolean {
    return this.pages.length < 2;
  }

  /** What a press of a back button does. False on a root page that leaves the press to its caller. */
  pressBack(): boolean {
    if (this.backButton.press()) return true;
    if (this.isRoot()) return false;
    void this.back();
    return true;
  }

  /** Opens a dialog above the present page and waits for its result. */
  openDialog<Name extends PageName>(
    name: Name,
    ...[params, options = {}]: OpeningArguments<Name, [options?: DialogOptions]>
  ): Promise<DialogResult<Name>> {
    const { stays = false, besideUntil } = options;
    return this.openOverlay(name, params, stays, async ({ component, inputs: componentProps }, injector) => {
      const modal = await this.modals.create({
        component,
        componentProps,
        injector,
        ...modalOptions(options),
      });
      if (besideUntil) standBeside(modal, besideUntil);
      return modal;
    });
  }

  /** Opens a popover at the element that was tapped. */
  openPopover<Name extends PageName>(
    name: Name,
    press: Event | null,
    ...[params]: OpeningArguments<Name>
  ): Promise<DialogResult<Name>> {
    return this.openOverlay(name, params, false, ({ component, inputs: componentProps }, injector) =>
      this.popovers.create({ component, componentProps, injector, ...popoverOptions(press) }),
    );
  }

  private async openOverlay<Result>(
    name: PageName,
    params: object | undefined,
    stays: boolean,
    create: (dialog: LoadedPage, injector: Injector) => Promise<Overlay>,
  ): Promise<Result> {
    const shown = await this.once(name, async () => {
      await this.changes;
      const opener = this.pages.at(-1);
      const dialog = (await this.access.admits(name, params)) && (await this.loader.load(name, params));
      return this.change(async () => {
        const isLate = !stays && opener !== this.pages.at(-1);
        return dialog && !isLate ? this.present<Result>((injector) => create(dialog, injector), stays) : null;
      });
    });
    return shown?.result as Result;
  }

  /** Resolves when the dialog is shown; its result comes when it is closed. */
  private async present<Result>(
    create: (injector: Injector) => Promise<Overlay>,
    stays: boolean,
  ): Promise<{ readonly result: Promise<Result | undefined> }> {
    const injector = dialogInjector(this.injector, (result) => element.dismiss(result));
    const opener = document.activeElement;
    const element = await create(injector);
    this.overlays.add({ element, pages: this.pages.length, stays });
    const result = element.onDidDismiss<Result>().then(({ data }) => {
      this.overlays.remove(element);
      this.followAddress();
      // The kit forgets it when the dialog began with a loading notice.
      if (document.activeElement === document.body && opener instanceof HTMLElement) opener.focus();
      return data;
    });
    try {
      await element.present();
    } catch (error) {
      this.overlays.remove(element);
      element.remove();
      throw error;
    }
    return { result };
  }

  private async once<T>(name: PageName, open: () => Promise<T>): Promise<T | undefined> {
    if (this.onTheirWay.has(name)) return undefined;
    this.onTheirWay.add(name);
    try {
      return await whileChanging(open);
    } finally {
      this.onTheirWay.delete(name);
    }
  }

  /** What is shown changes one step after the other. */
  private change<T>(step: () => Promise<T>): Promise<T | undefined> {
    const done = this.changes
      .then(() => this.orStay(step))
      .finally(() => {
        this.active.set(this.pages.at(-1)?.name ?? null);
        this.followAddress();
      });
    this.changes = done;
    return whileChanging(() => done);
  }

  /** What fails while it is built, because its record lacks something for one, leaves the rest as it was. */
  private async orStay<T>(step: () => Promise<T>): Promise<T | undefined> {
    const pages = [...this.pages];
    try {
      return await step();
    } catch (error) {
      console.error(error);
      document.querySelector('ion-nav > .ion-page-invisible')?.remove();
      this.pages.splice(0, this.pages.length, ...pages);
      this.overlays.arrange(pages.length);
      this.loader.offerReload(pages.length > 0);
      return undefined;
    }
  }

  private async focusTop(): Promise<void> {
    focusPage((await this.nav.getActive())?.element);
  }

  private followAddress(): void {
    const page = this.pages.at(-1);
    if (page) void this.addressBar.show(page.address, this.pages.length - 1 + this.overlays.count);
  }

  /** The history has gone back already; where nothing was left it gets its entry again. */
  private browserBack(): void {
    this.pressBack();
    this.followAddress();
  }
}
