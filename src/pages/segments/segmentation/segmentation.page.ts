/*
 * Connects the segment tree with the table and the dialogs through which segments are created,
 * edited, deleted and given users. The dialogs only return what was chosen, and the tree then
 * saves it and updates its rows. The tree is provided by the component, so each instance of the
 * page has its own rows, path and search. The first entry loads the tree, and later returns renew
 * it.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { RoundButtonComponent } from '@/components/round-button/round-button.component';
import { TableSearchComponent } from '@/components/segments/table-search/table-search.component';
import { TableSegmentComponent } from '@/components/segments/table-segment/table-segment.component';
import { UserRoundPhotoListComponent } from '@/components/segments/user-round-photo-list/user-round-photo-list.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { InfoSquareIcon } from '@/icons/icons/info-square.icon';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { type Segment, SegmentTexts } from '@/util/segments/segment';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { onReturn } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { getHeadeLevel } from './level-headers';
import { SegmentTree } from './segment-tree';

/** Where an administrator keeps the company's segments, one level at a time. */
@Component({
  selector: 'page-segmentation',
  imports: [
    CommonEmptyListingComponent,
    InfoSquareIcon,
    IonContent,
    ListStateComponent,
    PMIcon,
    RoundButtonComponent,
    TableSearchComponent,
    TableSegmentComponent,
    TitleBarComponent,
    TranslatePipe,
    UserRoundPhotoListComponent,
  ],
  providers: [SegmentTree],
  templateUrl: './segmentation.page.html',
  styleUrl: './segmentation.page.scss',
})
export class SegmentationPage {
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  private readonly tracking = inject(UsageTrackingService);

  protected readonly tree = inject(SegmentTree);
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly showClue = signal(false);
  /**
   * Follows the open level: stepping from level 1 to 2 drops the column that counts level 2.
   */
  protected readonly headers = computed(() =>
    getHeadeLevel(this.tree.level(), (key) => this.translate.instant(key)),
  );
  /**
   * Opened segments Moda and Verão give " / Moda / Verão", and the top level adds nothing. The
   * names are signals, so a renamed segment changes the title too.
   */
  protected readonly complementTitle = computed(() =>
    this.tree
      .breadcrumble()
      .map(({ name }) => ` / ${name()}`)
      .join(''),
  );

  /** What was typed for a segment that could not be created. */
  private refused?: SegmentTexts;

  constructor() {
    onBackButton(() => this.goBack());
    onReturn(() => this.tree.renew());
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a página de segmentação');
    // A first load that failed is tried again on the next entry. Once loaded, a full load here
    // would reset the rows, so only the renewal runs.
    if (!this.tree.isLoaded()) void this.tree.load();
  }

  protected goBack(): void {
    // Below the top level, back closes one segment; only from level 1 does it leave the page.
    if (this.tree.level() > 1) this.tree.stepBack();
    else void this.navigation.setRoot('HomePage');
  }

  protected async create(): Promise<void> {
    const { refused } = this;
    // Emptied before the dialog opens, so texts that the user then abandons do not come up again.
    this.refused = undefined;
    const result = await this.navigation.openDialog('SegmentationFormModal', { refused });
    // Only a failed creation keeps the texts, and the next call hands them to the form.
    if (result instanceof SegmentTexts && !(await this.tree.create(result))) this.refused = result;
  }

  protected async edit(segmentation: Segment): Promise<void> {
    // The path from the top level down, with the edited segment last.
    const hierarchy = [...this.tree.breadcrumble(), segmentation];
    const result = await this.navigation.openDialog('SegmentationFormModal', { segmentation, hierarchy });
    // The result only signals that there is something to save: the tree sends what the segment
    // itself holds.
    if (result instanceof SegmentTexts) await this.tree.update(segmentation);
    else if (result?.type === 'delete') await this.tree.delete(result.segment);
  }

  protected async chooseUsers(segmentation: Segment): Promise<void> {
    // Read before the dialog opens, because the tree compares the choice with it to find who joins
    // and who leaves. Read afterwards, it could hold changes from a renewal that the user never
    // saw.
    const before = segmentation.users();
    const result = await this.navigation.openDialog('SegmentationUsersModal', { segmentation });
    // A dialog closed without a result changes nothing, whereas an empty list of users removes all
    // that were there before.
    if (result) await this.tree.changeUsers(segmentation, result.users, before);
  }

  protected async openClue(): Promise<void> {
    // Stays true for as long as the dialog is open, since the call below waits for it to close.
    this.showClue.set(true);
    await this.navigation.openDialog('ClueSegmentationModal');
    this.showClue.set(false);
  }
}
