import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { ButtonSwitchComponent } from '@/components/home/button-switch/button-switch.component';
import { TourLayerComponent } from '@/components/home/tour-layer/tour-layer.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { MobileMenuItemComponent } from '@/components/mobile-menu-item/mobile-menu-item.component';
import { MobileMenuComponent } from '@/components/mobile-menu/mobile-menu.component';
import { BellComponent } from '@/components/notifications/bell/bell.component';
import { RefresherComponent } from '@/components/refresher/refresher.component';
import { SlideDirective } from '@/components/slides/slide.directive';
import { SlidesComponent } from '@/components/slides/slides.component';
import { CONFIG } from '@/config/config';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import type { NotificationList } from '@/interfaces/notifications/user-notification';
import { SessionService } from '@/providers/session/session.service';
import { SessionChecksService } from '@/util/account/session-checks.service';
import { greetingAt } from '@/util/dates/greeting';
import { Lifetime } from '@/util/lifetime/lifetime';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { watchShown, whileShown } from '@/util/lifetime/while-shown';
import { NavigationService } from '@/util/navigation/navigation.service';
import { onReturn } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { HomeNotifications } from '../home-notifications';
import { TopTenNews } from '../top-ten-news';
import { FinishedManualNews } from './finished-manual-news';
import { HomeResults } from './home-results';
import { HomeTasks } from './home-tasks';
import { HomeTour } from './home-tour';
import { ModuleMenu } from './module-menu';
import { ResultSectionComponent } from './result-section/result-section.component';
import { TaskSlide } from './task-slide/task-slide';

const SECTIONS = [
  { id: 'TASK', labelTranslate: 'dashboard.tasks', title: 'Tarefas', index: 0 },
  { id: 'RESULT', labelTranslate: 'common.result', title: 'Resultados', index: 1, class: 'step3' },
] as const;

/** Milliseconds for which a pull hides the header. */
const REFRESH_TIME = 1000;

/** A store's home that lists the tasks of all modules as one, with its results on a second slide. */
@Component({
  selector: 'new-page-home-store',
  imports: [
    AvatarComponent,
    BellComponent,
    ButtonSwitchComponent,
    IonContent,
    ListStateComponent,
    MobileMenuComponent,
    MobileMenuItemComponent,
    PMIcon,
    RefresherComponent,
    ResultSectionComponent,
    SlideDirective,
    SlidesComponent,
    TaskSlide,
    TourLayerComponent,
    TranslatePipe,
  ],
  templateUrl: './new-home-store.page.html',
  styleUrl: './new-home-store.page.scss',
  host: { '[class.web]': 'isWeb', '[attr.aria-busy]': 'isEntering() || tasks.list.isLoading()' },
})
export class NewHomeStorePage {
  private readonly checks = inject(SessionChecksService);
  private readonly navigation = inject(NavigationService);
  private readonly lifetime = new Lifetime();
  private readonly isShown = watchShown();
  private readonly content = viewChild.required(IonContent);
  private readonly topTen = new TopTenNews();
  private readonly tour = new HomeTour(() => this.content().scrollToTop());
  /** Ends when the cards of the notifications are closed. They may lead away, so the tour waits for them. */
  private news: Promise<unknown> = Promise.resolve();
  /** The user has come back to the application: the tasks stay until their successors have come. */
  private isReturn = false;

  protected readonly session = inject(SessionService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly finishedManuals = new FinishedManualNews();
  protected readonly tasks = new HomeTasks(() => this.news.then(() => this.tour.showTourModal()));
  protected readonly results = new HomeResults();
  protected readonly menu = new ModuleMenu();
  protected readonly notifications = new HomeNotifications((list) => {
    this.news = Promise.all([this.news, this.announce(list)]);
  });

  protected readonly greeting = signal(greetingAt());
  protected readonly isEntering = signal(true);
  /** The server has not said at the last visit or pull what the store may see, and so nothing was loaded. */
  protected readonly hasFailed = signal(false);
  protected readonly refreshing = signal(false);
  protected readonly loadingMenu = signal(true);
  protected readonly slideIndex = signal(0);
  protected readonly switchButtons = computed(() =>
    SECTIONS.map((section) => ({ ...section, active: section.index === this.slideIndex() })),
  );

  constructor() {
    usePhoneFrame({ statusBar: 'light' });
    inject(UsageTrackingService).screen('Acessou a Home');
    whileShown(() => {
      // A listing above the home reads the permissions too, and must not be covered by the home's cards.
      const stop = this.lifetime.on(CONFIG.EVENTS.RELOAD_PERMISSIONS, () => void this.loadData());
      void this.enter();
      return stop;
    });
    onReturn(() => this.enter({ isReturn: true }));
    this.lifetime.listen(window, 'online', () => this.hasFailed() && void this.enter({ isReturn: true }));
  }

  /** The tasks come whenever they do, so the pull does not wait for them. */
  protected readonly refreshData = async (): Promise<void> => {
    this.isReturn = false;
    this.refreshing.set(true);
    this.lifetime.after(REFRESH_TIME, () => this.refreshing.set(false));
    void this.reloadPermissions();
  };

  protected showSlide(index: number): void {
    this.slideIndex.set(index);
    void this.content().scrollToTop();
  }

  protected goToProfilePage(): void {
    void this.navigation.push('ProfilePage');
  }

  /** False when the server has not answered. */
  private async enter({ isReturn = false } = {}): Promise<boolean> {
    this.greeting.set(greetingAt());
    this.isReturn = isReturn;
    if (!isReturn) this.tasks.list.clear();
    this.isEntering.set(true);
    void this.checks.verify();
    void this.results.enter();
    await this.reloadPermissions();
    this.isEntering.set(false);
    return !this.hasFailed();
  }

  private async reloadPermissions(): Promise<void> {
    this.hasFailed.set(!(await this.checks.reloadPermissions()));
  }

  /** One card after the other: the first may lead away. */
  private async announce(list: NotificationList): Promise<void> {
    await this.finishedManuals.announce(list);
    if (this.isShown()) await this.topTen.announce(list);
  }

  private loadData(): Promise<unknown> {
    const menuShown = this.notifications.hasNotifications().then(() => this.loadingMenu.set(false));
    const { list } = this.tasks;
    return this.isReturn && list.answer() ? list.renew() : this.tasks.loadTasks(menuShown);
  }
}
