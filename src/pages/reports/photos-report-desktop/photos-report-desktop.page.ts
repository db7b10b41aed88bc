/*
 * Fills one PhotoReportForm from a page with a side panel. The filters signal belongs to the form:
 * methods here read the present choice from it, open the panel or ask a question, and write the
 * result back through the form. The configs load depends on the chosen type, so it is reloaded
 * after the type has been set. The page can still be used beside an open panel, so the filters may
 * change while a method waits, and what was read before an await may be out of date after it.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { FilterFieldComponent } from '@/components/filter-field/filter-field.component';
import { SelectedFilterComponent } from '@/components/filters/selected-filter/selected-filter.component';
import { ItemComponent } from '@/components/list/item/item.component';
import { RadioComponent } from '@/components/list/radio/radio.component';
import { ListStateComponent } from '@/components/list-state/list-state.component';
import { GenerateBarComponent } from '@/components/reports/generate-bar/generate-bar.component';
import { OptionSectionComponent } from '@/components/reports/option-section/option-section.component';
import { ReportIntroComponent } from '@/components/reports/report-intro/report-intro.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { DragSscroll } from '@/directives/drag-scroll.directive';
import { sameId } from '@/interfaces/filter-id';
import type { ReportOption, ReportOptions, ReportType } from '@/interfaces/reports/report-filters';
import { ReportFiltersService } from '@/providers/reports/report-filters.service';
import { SidePanel } from '@/util/dialog/side-panel';
import { ChangeQuestionService } from '@/util/filters/change-question.service';
import type { FilterItem } from '@/util/filters/filter-item';
import { ProfileItem } from '@/util/filters/profile-item';
import { LatestLoad } from '@/util/latest-load/latest-load';
import { onBackButton } from '@/util/navigation/back-button';
import {
  allOptions,
  type PhotoReportFilters,
  suitsType,
  toggleOption,
  typeItem,
} from '@/util/reports/photo-report-filters';
import { PhotoReportForm } from '@/util/reports/photo-report-form';

/** So many of the chosen spaces are named. */
const SHOWN = 2;

/** Asks for the photo report of a manual on one page, beside which a panel lists manuals, stores or spaces. */
@Component({
  selector: 'page-photos-report-desktop',
  imports: [
    DragSscroll,
    FilterFieldComponent,
    GenerateBarComponent,
    IonContent,
    ItemComponent,
    ListStateComponent,
    OptionSectionComponent,
    RadioComponent,
    ReportIntroComponent,
    SelectedFilterComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './photos-report-desktop.page.html',
  styleUrl: './photos-report-desktop.page.scss',
  host: { '[class.pm-beside-panel]': 'panel.isOpen()' },
})
export class PhotosReportDesktopPage {
  /** Of an e-mailed link: the form begins as its report was asked for. */
  readonly hash = input<string>();

  private readonly reports = inject(ReportFiltersService);
  private readonly changeQuestion = inject(ChangeQuestionService);
  protected readonly panel = new SidePanel();
  /**
   * Gets the signal and not its value, because an input is not set yet while the fields are being
   * made.
   */
  protected readonly form = new PhotoReportForm(this.hash);

  protected readonly filters = this.form.filters;
  protected readonly types = new LatestLoad(async () => (await this.reports.getTypes()).map(typeItem));
  protected readonly profiles = new LatestLoad(async () =>
    (await this.reports.getProfile()).map((profile) => new ProfileItem(profile)),
  );
  /** What a report of the chosen type can show. */
  protected readonly configs = new LatestLoad(() => this.getListConfigs(), { renews: false });
  /**
   * Empty until the profiles are there; then only those that suit the chosen type. A change of
   * type filters the loaded list anew, without another request.
   */
  protected readonly shownProfiles = computed(
    () => this.profiles.value()?.filter((profile) => suitsType(profile, this.filters().type?.id)) ?? [],
  );
  /**
   * One section for each entry of the loaded options, and none before they arrive.
   */
  protected readonly sections = computed(() => Object.values(this.configs.value() ?? {}));
  protected readonly shown = SHOWN;
  protected readonly sameId = sameId;
  /** Whose panel was opened last. */
  private lookedAt?: ProfileItem;

  constructor() {
    onBackButton(() => this.form.goBack());
  }

  /**
   * The options of an earlier visit may belong to another type, so they are cleared first. Types
   * and profiles depend on no choice and load at once, whereas the options have to wait for begin,
   * after which the type of the form is settled. Without a type they are not asked for, since
   * getListConfigs reads its id.
   */
  async ionViewWillEnter(): Promise<void> {
    this.configs.clear();
    void this.types.reload();
    void this.profiles.reload();
    await this.form.begin();
    if (this.filters().type) await this.configs.reload();
  }

  protected async goToManualFilters(): Promise<void> {
    const { manual: selected } = this.filters();
    const answer = await this.panel.open('ManualFilterDesktopModal', { selected, saveAndCloseButtons: true });
    // Closing the panel without a manual keeps the present one. Only the first of the selection is
    // taken, as a report is about one manual.
    if (answer?.selected?.length) this.form.changeManual(answer.selected[0] as PhotoReportFilters['manual']);
  }

  /** Options that were chosen for another type stay chosen. */
  protected async selectType(type: FilterItem<ReportType>): Promise<void> {
    const { type: former, profile } = this.filters();
    // Choosing the same type again must not cost the user the chosen profile.
    if (sameId(type.id, former?.id)) return;
    // The question comes only if there is a profile to lose, and a refusal leaves everything as it
    // was.
    if (profile && !(await this.changeQuestion.ask('photos_report.change_type'))) return;
    // The type has to be in the filters before the reload, because getListConfigs takes it from
    // there.
    this.form.change({ type, profile: null });
    void this.configs.reload();
  }

  /** Another profile takes the place of the chosen one with its first store. */
  protected async selectProfile(row: ProfileItem): Promise<void> {
    const { manual, profile: former } = this.filters();
    if (!manual) return;
    // The panel works on a copy, so leaving it does not touch the choice in the form. If the row
    // is the chosen profile, the copy is made from the form's own item, which carries the stores
    // chosen so far.
    const profile = (sameId(row.id, former?.id) ? former! : row).copy();
    // Set before the wait, so that an earlier call that resumes later can tell by identity that
    // its copy is no longer the one looked at.
    this.lookedAt = profile;
    const answer = await this.panel.open('PhotosReportProfileStoreFilterDesktopModal', {
      selected: profile,
      group: profile.otherData.group,
      manuals: [manual.id],
      saveAndCloseButtons: true,
    });
    // Beside the panel the type and the profile may have changed meanwhile.
    const { type, profile: present } = this.filters();
    // Say A is chosen and the user looks at B, then at C. The call for B resumes without an answer
    // while lookedAt is the copy of C, so it counts as left and changes nothing. If the page then
    // closes the panel, the call for C still finds its own copy in lookedAt, and its stores count.
    const isAnother = !!present && !sameId(present.id, profile.id);
    // A panel that the page closes has no answer, and its choice counts. A look from profile to profile replaces none.
    const isLeft = answer ? !answer.selected : isAnother && this.lookedAt !== profile;
    if (isLeft || !suitsType(profile, type?.id)) return;
    // A profile replaces the chosen one only with a store. Without any, it clears the choice if it
    // was the chosen profile itself; if another is chosen, that one stays.
    if (profile.hasChoice()) this.form.change({ profile });
    else if (!isAnother) this.form.change({ profile: null });
  }

  protected async goToSpaceFilters(): Promise<void> {
    const { manual, spaces: selected } = this.filters();
    if (!manual) return;
    const answer = await this.panel.open('PhotosReportSpaceFilterDesktopModal', {
      selected,
      manuals: [manual.id],
      saveAndCloseButtons: true,
    });
    // An answer without a selection leaves the spaces alone, but an empty selection clears them.
    // Null entries are dropped, so the filters hold real spaces only.
    if (answer?.selected) this.form.change({ spaces: answer.selected.filter((space) => space !== null) });
  }

  protected selectConfig(option: ReportOption): void {
    // The options on offer come from configs, so its value is present once there is one to select.
    this.form.change({ configs: toggleOption(option, this.filters().configs, this.configs.value()!) });
  }

  protected generateReport(): Promise<void> {
    // The form gets the closing as a step to run by itself. A profile still open in the panel then
    // ends without an answer, and selectProfile lets its stores count.
    return this.form.generateReport(() => this.panel.close());
  }

  /** Without an earlier choice the report shows everything. */
  private async getListConfigs(): Promise<ReportOptions> {
    // Needs a chosen type, which both callers see to. The type is kept to be compared after the
    // wait: if the user has picked another meanwhile, the options of the old one must not become
    // the choice. Options that are already chosen, as from a link, are not overwritten.
    const { type } = this.filters();
    const configs = await this.reports.getCustom({ type: type!.id });
    const isCurrent = type === this.filters().type;
    if (isCurrent && !this.filters().configs.length) this.form.change({ configs: allOptions(configs) });
    return configs;
  }
}
