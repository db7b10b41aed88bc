/*
 * Lists a company's reasons for approval, for rejection and for "not applicable" in three tabs,
 * and lets the user add, edit and delete them. The first two catalogues come in one answer and are
 * split by type; the third has a source and a load of its own. The selected type decides which
 * list, count, texts and load the page works with. The dialogs only report what was done: after a
 * creation the catalogue is read again, after a wish to delete the page asks, removes the reason
 * on the server and then drops it from the list it holds.
 */
import { Component, computed, inject, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { RoundButtonComponent } from '@/components/round-button/round-button.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { InfoSquareIcon } from '@/icons/icons/info-square.icon';
import { CustomTab } from '@/interfaces/custom-tab';
import {
  type EvaluationAction,
  type EvaluationReason,
  type NotApplyReason,
  REJECTION_WEIGHT,
} from '@/interfaces/evaluation/reasons';
import { TypeNotificationEnum } from '@/interfaces/modal-notification';
import { CurrencyFormatPipe } from '@/pipes/currency-format.pipe';
import { EvaluationReasonService } from '@/providers/evaluation/evaluation-reason.service';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { SessionService } from '@/providers/session/session.service';
import { AlertService } from '@/util/alert/alert.service';
import { Action } from '@/util/failure/action';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NoticeService } from '@/util/notice/notice.service';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { type Catalogue, CATALOGUES } from './catalogues';
import { ReasonRow } from './reason-row/reason-row';
import { ReasonsTip } from './reasons-tip/reasons-tip';

/** Where head office keeps the company's three catalogues of reasons. */
@Component({
  selector: 'page-evaluation-reasons',
  imports: [
    CommonEmptyListingComponent,
    CurrencyFormatPipe,
    CustomTabComponent,
    InfoSquareIcon,
    IonContent,
    IonIcon,
    ListStateComponent,
    ReasonRow,
    ReasonsTip,
    RoundButtonComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './evaluation-reasons.page.html',
})
export class EvaluationReasonsPage {
  private readonly evaluationReasons = inject(EvaluationReasonService);
  private readonly evidences = inject(EvidencesService);
  private readonly navigation = inject(NavigationService);
  private readonly notice = inject(NoticeService);
  private readonly alerts = inject(AlertService);
  private readonly tracking = inject(UsageTrackingService);
  /**
   * Read once, when the page is created. Without a company the "not applicable" list stays empty,
   * its dialog gives way to an error notice and its deletion does nothing.
   */
  private readonly companyId = inject(SessionService).company()?.id;

  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly maxReasons = 20;
  protected readonly rejectionWeight = REJECTION_WEIGHT;

  /** Here no failure ends the session, not even a 401. */
  private readonly onFailure = () => this.notice.showError();
  /**
   * The handler is passed as a value here and in the two fields below, so its own field has to
   * stay above them; further down it would still be undefined.
   */
  private readonly reasons = new LatestLoad(() => this.fetchReasons(), { onFailure: this.onFailure });
  private readonly notApply = new LatestLoad(() => this.fetchNotApply(), { onFailure: this.onFailure });
  private readonly deleting = new Action({ coversScreen: true, onFailure: this.onFailure });
  private readonly tip = viewChild(ReasonsTip);

  protected readonly type = signal<Catalogue>('AP');
  /**
   * A load without a value counts as an empty list, so the tabs show 0 until the first answer is
   * there. Reasons of a type other than AP or RP would appear in no tab.
   */
  protected readonly lists = computed(() => ({
    AP: this.reasons.value()?.filter(({ type }) => type === 'AP') ?? [],
    RP: this.reasons.value()?.filter(({ type }) => type === 'RP') ?? [],
    NA: this.notApply.value() ?? [],
  }));
  protected readonly tabs = computed(() =>
    (['AP', 'RP', 'NA'] as const).map(
      (type) => new CustomTab(type, CATALOGUES[type].title, `${this.lists()[type].length}`),
    ),
  );
  protected readonly catalogue = computed(() => CATALOGUES[this.type()]);
  /**
   * AP and RP give the same load, so switching between these two changes the list but not the
   * state of loading.
   */
  protected readonly load = computed(() => (this.type() === 'NA' ? this.notApply : this.reasons));
  protected readonly count = computed(() => this.lists()[this.type()].length);
  /**
   * The limit holds for each catalogue by itself: 20 approvals switch adding off in that tab,
   * while 3 rejections leave it on in the next.
   */
  protected readonly disableAdd = computed(() => this.count() >= this.maxReasons);
  protected readonly showClue = signal(true);

  constructor() {
    onBackButton(() => this.goBack());
  }

  /**
   * Ionic calls this on each entry, also on a return from a page above, so the catalogues are read
   * afresh then.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou os motivos de avaliação');
    void this.getReasons();
  }

  protected goBack(): void {
    void this.navigation.setRoot('HomePage');
  }

  protected onChangeType(type: Catalogue): void {
    this.type.set(type);
    // Opening this tab reads its catalogue again. The other two show what the last getReasons
    // brought.
    if (type === 'NA') void this.getNotApply();
  }

  protected add(): void {
    // Kept in a constant so that the check for NA narrows the type; a second call of the signal
    // would still allow NA where only an EvaluationAction fits.
    const type = this.type();
    void (type === 'NA' ? this.goToNotApplyCreateEditModal() : this.goToReasonCreateEditModal(type));
  }

  protected async goToReasonCreateEditModal(
    type: EvaluationAction,
    reason?: EvaluationReason,
  ): Promise<void> {
    // The dialog gets the reasons of this type only, the one being edited included.
    const reasons = this.lists()[type];
    const result = await this.navigation.openDialog('NewEvaluationReasonModal', { type, reason, reasons });
    if (result?.reasonsCreated) await this.getReasons();
    // A deletion counts only if the dialog was opened for an existing reason; when adding there is
    // nothing to delete.
    if (result?.delete && reason) await this.deleteReason(reason);
  }

  protected async goToNotApplyCreateEditModal(notApply?: NotApplyReason): Promise<void> {
    const { companyId } = this;
    // The dialog needs the company's id, so without one the user gets the error at once instead of
    // a form.
    if (!companyId) return this.notice.showError();
    const notApplyReasons = this.lists().NA;
    const result = await this.navigation.openDialog('NewNotApplyModal', {
      companyId,
      notApply,
      notApplyReasons,
    });
    if (result?.notApplyCreated) await this.getNotApply();
    if (result?.delete && notApply) await this.deleteNotApply(notApply);
  }

  protected deleteReason({ id, description }: EvaluationReason): Promise<void> {
    return this.deleteIfConfirmed(description, id, this.reasons, () =>
      this.evaluationReasons.deleteEvaluationReason(id),
    );
  }

  protected async deleteNotApply({ id, name }: NotApplyReason): Promise<void> {
    const { companyId } = this;
    if (!companyId) return;
    await this.deleteIfConfirmed(name, id, this.notApply, () =>
      this.evidences.deleteReasonsNotApply(companyId, id),
    );
  }

  /**
   * The shared path of both deletions. The caller gives the list that holds the reason and the
   * request that removes it; the reasons need no more in common than a numeric id.
   */
  private async deleteIfConfirmed<Reason extends { readonly id: number }>(
    text: string,
    id: number,
    list: LatestLoad<readonly Reason[]>,
    remove: () => Promise<unknown>,
  ): Promise<void> {
    const { confirm } = await this.alerts.notify({
      type: TypeNotificationEnum.DELETE,
      title: 'common.want_delete_reason',
      message: { plain: `"${text}".` },
      button: 'common.delete_reason',
    });
    // The request starts only after a yes. If it does not succeed, the row stays and no success is
    // told.
    if (!confirm || !(await this.deleting.run(remove))) return;
    // The held list is corrected without another request: ids 4, 7 and 9 become 4 and 9 when 7 is
    // deleted. Tabs and count follow, since they are computed from it.
    list.update((reasons) => reasons.filter((reason) => reason.id !== id));
    this.notice.showSuccess('common.reason_removed');
  }

  private getReasons(): Promise<void> {
    return this.notice.whileLoading(async () => {
      // Started before the other load is awaited, so both requests run side by side. It is awaited
      // last, which keeps the loading notice up until both are through.
      const notApply = this.notApply.reload();
      await this.reasons.reload();
      // Asked after the reasons have come, and only if the panel is in the view. It is not
      // awaited, so reading the stored choice does not prolong the loading notice.
      void this.tip()?.followStoredChoice();
      await notApply;
    });
  }

  private async getNotApply(): Promise<void> {
    await this.notice.whileLoading(() => this.notApply.reload());
  }

  private async fetchReasons(): Promise<readonly EvaluationReason[]> {
    return (await this.evaluationReasons.getEvaluationReasonsAdmin()).data;
  }

  private async fetchNotApply(): Promise<readonly NotApplyReason[]> {
    // Without a company there is nothing to ask the server for; an empty list keeps this from
    // counting as a failure.
    if (!this.companyId) return [];
    return (await this.evidences.getReasonsNotApplyByCompany(this.companyId, { ignoreOthers: true })).data;
  }
}
