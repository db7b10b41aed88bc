/*
 * Connects the users table with the dialogs that act on the marked users. Entering the page loads
 * the list. The marked users then go to the segment dialog or to a confirmation, and `UserTable`
 * sends a change only after a positive answer. The component provides the table itself, so filter
 * and marks live as long as this page.
 */
import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { AvatarComponent } from '@/components/avatar/avatar.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { TableSearchComponent } from '@/components/segments/table-search/table-search.component';
import { TableSegmentComponent } from '@/components/segments/table-segment/table-segment.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { EllipsisBtnIcon } from '@/icons/icons/ellipsis-btn.icon';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { chosenSegments } from '@/interfaces/segments/segment-selection';
import { AlertService } from '@/util/alert/alert.service';
import { Action } from '@/util/failure/action';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { OptionSheetService } from '@/util/notice/option-sheet.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { UserTable } from './user-table';
import { formatLevels, getHeaderUsers } from './user-table-row';

/** Where an administrator switches the company's users on and off and gives them their segments. */
@Component({
  selector: 'page-users',
  imports: [
    AvatarComponent,
    EllipsisBtnIcon,
    IonContent,
    ListStateComponent,
    PMIcon,
    TableSearchComponent,
    TableSegmentComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  providers: [UserTable],
  templateUrl: './users.page.html',
  styleUrl: './users.page.scss',
})
export class UsersPage {
  private readonly navigation = inject(NavigationService);
  private readonly translate = inject(TranslateService);
  private readonly alerts = inject(AlertService);
  private readonly notice = inject(NoticeService);
  private readonly sheets = inject(OptionSheetService);
  private readonly tracking = inject(UsageTrackingService);
  /**
   * A failed save is told here, so `editSegmentation` only has to look at the result of `run`.
   */
  private readonly saving = new Action({ coversScreen: true, onFailure: () => this.notice.showError() });

  protected readonly table = inject(UserTable);
  /**
   * The texts are looked up once and without waiting, so the translations must be loaded before
   * the page is built. A later change of language does not reach these headers.
   */
  protected readonly headers = getHeaderUsers((key) => this.translate.instant(key));
  protected readonly formatLevels = formatLevels;
  protected readonly isEditMode = signal(false);

  constructor() {
    onBackButton(() => this.goBack());
  }

  /**
   * Ionic calls this on each entry, also when a page kept in the stack is shown again. Without an
   * argument, `loadData` asks for the page of the list that was shown last.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a página de usuários');
    void this.table.loadData();
  }

  protected goBack(): void {
    // In edit mode the first step back only ends that mode; the next one makes the home page the
    // root.
    if (this.isEditMode()) this.isEditMode.set(false);
    else void this.navigation.setRoot('HomePage');
  }

  protected presentOptions(): void {
    // The handler only sets the signal; nothing is loaded or saved when edit mode begins.
    const edit = { text: 'store.edit', icon: 'create-outline', handler: () => this.isEditMode.set(true) };
    void this.sheets.choose([edit], { title: 'common.options' });
  }

  protected async editSegmentation(): Promise<void> {
    const users = this.table.marked();
    const total = this.table.list.total();
    // The dialog gets a count only when the choice covers the whole list. With 45 users and 20 on
    // the page, marking all pages gives 45 and marking the page alone gives undefined. With 12
    // users who are all on the page and marked, it gives 12.
    const usersSelectedCount = this.table.areAllRecordsMarked() || users.length === total ? total : undefined;
    const result = await this.navigation.openDialog('DefineSegmentationModal', { users, usersSelectedCount });
    // A dialog closed without segments ends here, before anything is sent.
    if (!result?.segmentations) return;
    const chosen = chosenSegments(result.segmentations);
    // The rows still hold the segments from before the save, so the page is read again either way.
    // After a failure the marks are put back too, so that the user can try again with the same
    // users.
    if (await this.saving.run(() => this.table.replaceSegments(chosen))) await this.table.loadData();
    // What was sent may have arrived all the same.
    else await this.table.reloadMarked();
  }

  protected async deactivateUser(): Promise<void> {
    // Taken before the question is asked, so the answer applies to the users who were marked at
    // that moment.
    const users = this.table.marked();
    // Two or more users get the plural texts, anything less the singular ones.
    const [title, message] =
      users.length > 1
        ? ['segmentation.deactivate_users', 'segmentation.deactivate_users_desc']
        : ['segmentation.deactivate_user', 'segmentation.deactivate_user_desc'];
    const answer = await this.alerts.showConfirmCancelModal({
      headerIcon: 'Iconly/Light/Danger',
      title: this.translate.instant(title),
      message: this.translate.instant(message),
      actionLabel: this.translate.instant('segmentation.disable'),
      actionIcon: 'Iconly/Light/Profile',
      actionClasses: 'red-button',
    });
    // `deactivate` tells of its own failure, so nothing has to be caught here. Any answer but a
    // confirmation changes nothing.
    if (answer?.confirm) await this.table.deactivate(users);
  }
}
