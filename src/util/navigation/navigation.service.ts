import { inject, Injectable, Injector, signal, type Type } from '@angular/core';
import type { IonNav } from '@ionic/angular';
import { ModalController } from '@ionic/angular/modal-controller';
import { ServerSession } from '@/http-service/server-session';
import { AddressBar } from './address-bar';
import type { PageAddress } from './addresses';
import { BackButton } from './back-button';
import { type DialogOptions, modalOptions, popoverOptions, standBeside } from './dialog-options';
import { dialogInjector } from './dialog-ref';
import type { Overlay } from './open-overlays';
import { OpenPage } from './open-page';
import { answerOf } from './overlay-answer';
import { PageAccess } from './page-access';
import { type Opening, PageLoader } from './page-loader';
import { type LoadedPage, PageStack } from './page-stack';
import type { DialogResult, OpeningArguments, PageName } from './page-types';
import { whileChanging } from './while-changing';

/** What the kit makes a dialog or popover of. */
interface OverlayContent {
  readonly component: Type<unknown>;
  readonly componentProps: Record<string, unknown>;
  readonly injector: Injector;
}

/**
 * Opens pages, dialogs and popovers by their class names, for those whom the registry admits:
 * pages beneath stay alive, a page opened from a dialog shows above it, and the browser's address
 * and back button follow. What cannot be opened is told here, and its caller waits while the user tries
 * again. Once they give up it goes on as if it had been left without an answer.
 */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly access = inject(PageAccess);
  private readonly loader = inject(PageLoader);
  private readonly stack = inject(PageStack);
  private readonly modals = inject(ModalController);
  private readonly injector = inject(Injector);
  private readonly addressBar = inject(AddressBar);
  private readonly backButton = inject(BackButton);
  private readonly serverSession = inject(ServerSession);

  private changes: Promise<unknown> = Promise.resolve();
  /** What was asked for and is not shown yet: a second tap on its button does nothing. */
  private readonly onTheirWay = new Set<PageName>();
  private readonly active = signal<PageName | null>(null);

  /** The page on top of the stack. */
  readonly activePage = this.active.asReadonly();

  /** Called once by the root component, which holds the stack. `openAddress` gets the addresses that a user types. */
  attach(nav: IonNav, openAddress: (address: string) => void): void {
    this.stack.attach(nav);
    this.addressBar.listen({ back: () => this.browserBack(), address: openAddress });
    // A notice is a step back, too, whoever has opened it, and from the moment it begins to open.
    for (const event of ['willPresent', 'willDismiss']) {
      document.addEventListener(event, () => queueMicrotask(() => this.followAddress()));
    }
  }

  /** Opens a page above the present one. */
  async push<Name extends PageName>(name: Name, ...[params]: OpeningArguments<Name>): Promise<void> {
    await this.openAbove(name, params);
  }

  /** Pushes a page and waits until it is closed. True when that has brought the user back to the opener. */
  async pushAndWait<Name extends PageName>(
    name: Name,
    ...[params]: OpeningArguments<Name>
  ): Promise<boolean> {
    const opener = this.stack.top;
    const page = await this.openAbove(name, params);
    if (!page) return false;
    if (this.stack.pages.includes(page)) await new Promise<void>((closed) => (page.onClosed = closed));
    return this.stack.top === opener;
  }

  /** Replaces all pages, and the dialogs that belong to them, by one page. */
  setRoot<Name extends PageName>(name: Name, ...[params]: OpeningArguments<Name>): Promise<void> {
    return this.openAddress({ name, params } as PageAddress);
  }

  /** Makes the page that an address names the root. */
  openAddress({ name, params }: PageAddress): Promise<void> {
    return this.leave(this.stack.pages, async () => {
      if (await this.access.admits(name, params)) await this.replaceAll(name, params);
      else if (this.access.isSignedIn()) await this.replaceAll(this.access.refuge());
      else if (!this.isSigningIn()) await this.replaceAll('LoginPage', { report: params?.hash });
    });
  }

  /** Leaves the present page; a root page stays. What may run late closes its own page instead: `PageRef`. */
  back(): Promise<void> {
    return this.remove(this.stack.pages.slice(1).slice(-1));
  }

  /** Leaves all pages above the root at once, entering none of those between. */
  backToRoot(): Promise<void> {
    return this.remove(this.stack.pages.slice(1));
  }

  /** Whether an open page would lose what a user has written on it. */
  holdsWriting(): boolean {
    return this.stack.holdsWriting;
  }

  /** True on a page that has none beneath it. */
  isRoot(): boolean {
    return this.stack.pages.length < 2;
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
    const { stays, besideUntil } = options;
    const create = async (content: OverlayContent) => {
      const modal = await this.modals.create({ ...content, ...modalOptions(options) });
      if (besideUntil) standBeside(modal, besideUntil);
      return modal;
    };
    return this.openOverlay({ name, params, stays }, create);
  }

  /** Opens a popover at the element that was tapped. */
  openPopover<Name extends PageName>(
    name: Name,
    press: Event | null,
    ...[params]: OpeningArguments<Name>
  ): Promise<DialogResult<Name>> {
    const kit = () => import('./popovers');
    const create = async (content: OverlayContent) => {
      const { controller } = this.injector.get((await kit()).Popovers);
      return controller.create({ ...content, ...popoverOptions(press) });
    };
    return this.openOverlay({ name, params, kit }, create);
  }

  private openAbove(name: PageName, params?: object): Promise<OpenPage | undefined> {
    const push = async (loaded: LoadedPage) => {
      await this.stack.push(this.newPage(name, params), loaded);
      return this.stack.top;
    };
    return this.bring({ name, params }, push, () => this.goHome());
  }

  private async replaceAll(name: PageName, params?: object): Promise<void> {
    const loaded = await this.loader.load({ name, params });
    if (loaded) await this.stack.replaceAll(this.newPage(name, params), loaded);
  }

  private newPage(name: PageName, params?: object): OpenPage {
    const page: OpenPage = new OpenPage(name, params, async () => {
      if (!this.stack.pages.includes(page)) return;
      if (!this.isRoot()) await this.remove([page]);
      else if (name !== this.access.refuge()) await this.goHome();
    });
    return page;
  }

  private async goHome(): Promise<void> {
    if (!this.isSigningIn()) await this.openAddress({ name: this.access.refuge() });
  }

  /** Whoever is on the way to a session stays there, whatever a page of the last one still asks for. */
  private isSigningIn(): boolean {
    return !this.access.isSignedIn() && this.stack.pages.at(0)?.name === 'LoginPage';
  }

  private remove(pages: readonly OpenPage[]): Promise<void> {
    // What is asked from now on is meant for the page that remains.
    const questions = this.stack.overlays.questions();
    return this.leave(pages, async () => {
      const leaving = this.stack.pages.filter((page) => pages.includes(page));
      if (leaving.length < this.stack.pages.length) await this.stack.remove(leaving, questions);
    });
  }

  /** Guards are asked from the top down, and before the step takes its turn: they may open dialogs of their own. */
  private async leave(pages: readonly OpenPage[], step: () => Promise<void>): Promise<void> {
    const guarded = this.access.isSignedIn() ? pages.filter(({ isGuarded }) => isGuarded) : [];
    for (const page of guarded.reverse()) {
      if (!(await page.mayLeave())) return this.followAddress();
    }
    await this.change(step);
  }

  private async openOverlay<Result>(
    opening: Opening,
    create: (content: OverlayContent) => Promise<Overlay>,
  ): Promise<Result> {
    if (this.serverSession.isEnding) return undefined as Result;
    const shown = await this.bring(opening, ({ component, inputs: componentProps }) =>
      this.present<Result>(
        (injector) => create({ component, componentProps, injector }),
        opening.stays ? undefined : this.stack.top,
      ),
    );
    return shown?.result as Result;
  }

  /**
   * Shows what has loaded, unless the page from which it was asked for is no longer on top. Nobody waits for it until
   * then: its code may be late, or the user be asked whether to try again. The registry may refuse it.
   */
  private bring<Shown>(
    opening: Opening,
    show: (loaded: LoadedPage) => Promise<Shown>,
    onRefusal?: () => Promise<void>,
  ): Promise<Shown | undefined> {
    const { name, params, stays } = opening;
    return this.once(name, async () => {
      await this.changes;
      const opener = this.stack.top;
      const isAwaited = () => stays || opener === this.stack.top;
      if (!(await this.access.admits(name, params))) return void (await onRefusal?.());
      const loaded = await this.loader.load(opening, isAwaited);
      if (!loaded) return undefined;
      return this.change(async () => (isAwaited() ? show(loaded) : undefined));
    });
  }

  /** Resolves when the dialog is shown; its result comes when it is closed. */
  private async present<Result>(
    create: (injector: Injector) => Promise<Overlay>,
    page?: OpenPage,
  ): Promise<{ readonly result: Promise<Result | undefined> }> {
    const injector = dialogInjector(this.injector, (result) => element.dismiss(result));
    const element = await create(injector);
    this.stack.overlays.add({ element, page });
    const result = answerOf<Result>(element).then(({ data }) => {
      this.stack.overlays.remove(element);
      this.followAddress();
      return data;
    });
    try {
      await element.present();
    } catch (error) {
      this.stack.overlays.remove(element);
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
        this.active.set(this.stack.top?.name ?? null);
        this.followAddress();
      });
    this.changes = done;
    return whileChanging(() => done);
  }

  /** What fails while it is built has left the rest as it was. */
  private async orStay<T>(step: () => Promise<T>): Promise<T | undefined> {
    try {
      return await step();
    } catch (error) {
      console.error(error);
      this.loader.offerReload();
      return undefined;
    }
  }

  private followAddress(): void {
    const [root] = this.stack.pages;
    if (!root) return;
    // A root page that is no start has the home beneath it for the browser, which would leave the application otherwise.
    const beneath = this.access.isStart(root.name) ? 0 : 1;
    const notices = document.querySelectorAll('ion-modal.notice:not(.leaving)').length;
    const above = this.stack.pages.length - 1 + this.stack.overlays.count + notices;
    void this.addressBar.show(this.stack.top!.address, beneath + above);
  }

  /** The history has gone back already; where nothing was left it gets its entry again. */
  private browserBack(): void {
    if (!this.pressBack()) void this.goHome();
    this.followAddress();
  }
}
