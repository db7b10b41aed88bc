import {
  Component,
  computed,
  type ElementRef,
  inject,
  input,
  linkedSignal,
  type OnInit,
  viewChild,
} from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { FigureTileComponent } from '@/components/figure-tile/figure-tile.component';
import { GallerySectionComponent } from '@/components/gallery/gallery-section/gallery-section.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { ManualHeadComponent } from '@/components/manuals/manual-head/manual-head.component';
import { SectionHeaderComponent } from '@/components/section-header/section-header.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import type { Manual } from '@/interfaces/manuals/manual';
import { ManualsService } from '@/providers/manuals/manuals.service';
import { SessionService } from '@/providers/session/session.service';
import { StoredFileService } from '@/util/file/stored-file.service';
import { ManualGallery, type ManualSection } from '@/util/gallery/manual-gallery';
import { HelpersService } from '@/util/helpers/helpers.service';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { watchShown } from '@/util/lifetime/while-shown';
import { ManualEnd } from '@/util/manuals/execution/manual-end';
import { ManualSending } from '@/util/manuals/execution/manual-sending';
import { ManualUtils } from '@/util/manuals/manual-utils';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ManualSummary } from './manual-summary/manual-summary';
import { SpaceCard } from './space-card/space-card';
import { StoreSpaces } from './store-spaces';

const TILES = [
  { counter: 'do', code: 'AT', label: 'common.to_do', tone: 'neutral' },
  { counter: 'waiting', code: 'AA', label: 'common.awaiting_approval', tone: 'warning' },
  { counter: 'approved', code: 'AP', label: 'common.approved', tone: 'success' },
] as const;

/** In these the store is asked before it leaves. */
const ASKS_TO_STAY = ['PE', 'NI', 'AT'];

/** One manual as a store works it: what it asks, how far its spaces are, and its five-star gallery. */
@Component({
  selector: 'page-manuals-stores-view-detail',
  imports: [
    FigureTileComponent,
    GallerySectionComponent,
    IonContent,
    IonIcon,
    ListStateComponent,
    ManualHeadComponent,
    ManualSummary,
    SectionHeaderComponent,
    SpaceCard,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './manuals-stores-view-detail.page.html',
  styleUrl: './manuals-stores-view-detail.page.scss',
})
export class ManualsStoresViewDetailPage implements OnInit {
  /** As the store has it, with `storeId`. */
  readonly manual = input.required<Manual>();
  /** The opener is a home; the way back then leads to the listing. */
  readonly isHome = input(false);
  readonly sectionFilter = input<ManualSection>();
  /** Openers pass it as they do to head office's pages; this one begins with all spaces. */
  readonly statusSpacesStores = input<string | readonly string[] | null>();

  private readonly files = inject(StoredFileService);
  private readonly manuals = inject(ManualsService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly page = inject(PageRef);
  private readonly session = inject(SessionService);
  private readonly translate = inject(TranslateService);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly helpers = inject(HelpersService);
  protected readonly isWeb = inject(PlatformService).isWeb;

  private readonly statusTiles = viewChild<ElementRef<HTMLElement>>('statusTiles');
  private readonly isShown = watchShown();
  private readonly sending = new ManualSending({ endsAt: 'home' });
  private readonly reloaded = new LatestLoad(
    async () => (await this.manuals.getManual(this.manual().id)).data,
    {
      onFailure: () => undefined,
    },
  );
  private readonly manualStoreId = computed(() => this.manual().storeId!);
  private readonly end = new ManualEnd();
  private isAsking = false;

  /** The opener's record until the server's has come. */
  protected readonly held = computed((): Manual =>
    ManualUtils.mapPeriodManual(this.reloaded.value() ?? this.manual(), this.translate),
  );
  protected readonly list = new StoreSpaces(this.held, this.manualStoreId);
  protected readonly gallery = new ManualGallery(this.held, { isStore: true });

  protected readonly hasGallery = computed(() => this.session.hasPermission('view-five-stars'));
  protected readonly filterType = linkedSignal(() => (this.hasGallery() && this.sectionFilter()) || 'manual');
  protected readonly tiles = computed(() =>
    TILES.map((tile) => ({ ...tile, number: Number(this.held().spaces_stores?.[tile.counter].number) || 0 })),
  );
  protected readonly totalSpaces = computed(() => this.tiles().reduce((sum, { number }) => sum + number, 0));
  protected readonly isReady = computed(() => this.held().status.code === 'PE');
  private readonly takesWork = computed(() => !this.held().isFuture && !this.end.blockAvaliation());
  protected readonly offersSending = computed(
    () => this.filterType() === 'manual' && this.takesWork() && !ManualUtils.isHandedIn(this.held()),
  );

  /** Nobody knows what remains to be done before the spaces are there. */
  private readonly asksToStay = computed(
    () => this.takesWork() && !!this.list.spaces() && ASKS_TO_STAY.includes(this.held().status.code),
  );

  constructor() {
    onBackButton(() => void this.goBack());
  }

  ngOnInit(): void {
    this.end.watch(this.held);
    this.end.openBlockModal(this.manual(), {
      title: 'common.send_blocked',
      text: 'common.deadline_submitting_ended',
    });
    this.tracking.screen('Acessou o manual');
    void this.gallery.getGallery();
  }

  ionViewWillEnter(): void {
    void this.getManualData();
    void this.list.getSpaces();
  }

  protected async downloadAttach(url: string | undefined, filename: string): Promise<void> {
    if (await this.files.open(url, filename)) this.tracking.action('Exportou manual de montagem');
  }

  /** Before all is answered, the button shows what is missing. */
  protected async sendManualToApprove(): Promise<void> {
    if (!this.isReady()) return this.showPending();
    await this.sending.sendManualToApprove({ manual: this.held(), storeId: this.manualStoreId() });
  }

  /** Only the arrow and the back button ask: a page above that leads home or to the root has had its say. */
  protected async goBack(): Promise<void> {
    if (this.asksToStay()) await this.goToConfirmation();
    else if (this.isHome()) await this.navigation.push('ManualsStoresViewListingPage');
    else await this.page.close();
  }

  /**
   * With nothing left to do, the button that stays is the one that sends. A question that is only closed sends
   * nothing: the back button and a new root close it too, and a sending cannot be taken back.
   */
  private async goToConfirmation(): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    await this.list.showPending();
    const remaining = this.list.remainsToBeDone();
    await this.notice.showCheckoutConfirmation(remaining, (leaves) => {
      this.isAsking = false;
      if (leaves) void this.page.close();
      else if (leaves === false && remaining === 0 && this.isReady()) {
        void this.sending.sendAtOnce({ manual: this.held(), storeId: this.manualStoreId() });
      }
    });
  }

  /** On a phone the marks lie below the first screen. */
  private showPending(): void {
    void this.list.showPending();
    this.statusTiles()?.nativeElement.scrollIntoView({ behavior: 'smooth' });
  }

  private async getManualData(): Promise<void> {
    const isAnswered = await this.reloaded.reload();
    if (!isAnswered || this.reloaded.value() || !this.isShown()) return;
    await this.navigation.setRoot('HomeStorePage');
    this.notice.feedbackByKey('common.oops', 'common.manual_not_started', 'warning');
  }
}
