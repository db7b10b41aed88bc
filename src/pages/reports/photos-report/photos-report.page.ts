/*
 * Fills a PhotoReportForm through one dialog for each choice. The methods that open them pass on
 * the present choice from filters and write the answer back through the form. A dialog without an
 * answer changes nothing; an answer with nothing selected clears the profile, the spaces or the
 * options, but keeps the manual and the type. Profile and options depend on the type, so a new
 * type drops both.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { FilterFieldComponent } from '@/components/filter-field/filter-field.component';
import { FiltersHeaderComponent } from '@/components/filters/filters-header/filters-header.component';
import { SelectedFilterComponent } from '@/components/filters/selected-filter/selected-filter.component';
import { GenerateBarComponent } from '@/components/reports/generate-bar/generate-bar.component';
import { ReportIntroComponent } from '@/components/reports/report-intro/report-intro.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { PMIcon } from '@/icons/pm-icon/pm-icon';
import { sameId } from '@/interfaces/filter-id';
import type { ReportType } from '@/interfaces/reports/report-filters';
import { FilterItem } from '@/util/filters/filter-item';
import { usePhoneFrame } from '@/util/lifetime/phone-frame.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { NO_FILTERS, type PhotoReportFilters } from '@/util/reports/photo-report-filters';
import { PhotoReportForm } from '@/util/reports/photo-report-form';

/** So many of the chosen spaces and options are named. */
const SHOWN = 2;

/** Asks for the photo report of a manual: on a phone each choice has a dialog of its own. */
@Component({
  selector: 'page-photos-report',
  imports: [
    FilterFieldComponent,
    FiltersHeaderComponent,
    GenerateBarComponent,
    IonContent,
    PMIcon,
    ReportIntroComponent,
    SelectedFilterComponent,
    TitleBarComponent,
    TranslatePipe,
  ],
  templateUrl: './photos-report.page.html',
  styles: 'h2 { margin: 0 }',
})
export class PhotosReportPage {
  /** Of an e-mailed link: the form begins as its report was asked for. */
  readonly hash = input<string>();

  private readonly navigation = inject(NavigationService);
  /**
   * The form takes the signal itself, as the input has no value yet at this point.
   */
  protected readonly form = new PhotoReportForm(this.hash);

  protected readonly filters = this.form.filters;
  /**
   * The dialogs take a list of ids, so the single manual becomes a list of one, and no manual an
   * empty list.
   */
  protected readonly manuals = computed(() => {
    const { manual } = this.filters();
    return manual ? [manual.id] : [];
  });
  /**
   * Counts the kinds of filter in use, not the single choices: a manual, a type and three spaces
   * give 3, because the three spaces count once and a missing profile or an empty list of options
   * not at all.
   */
  protected readonly countSelectedFilters = computed(() => {
    const { manual, type, profile, spaces, configs } = this.filters();
    return [manual, type, profile, spaces.length, configs.length].filter(Boolean).length;
  });
  protected readonly shown = SHOWN;

  constructor() {
    usePhoneFrame({ statusBar: 'blue' });
    onBackButton(() => this.form.goBack());
  }

  ionViewWillEnter(): void {
    void this.form.begin();
  }

  /**
   * Replaces the whole value at once, whereas the other methods hand the form only the parts that
   * change.
   */
  protected deleteAllFilters(): void {
    this.filters.set(NO_FILTERS);
  }

  protected async goToManualFilters(): Promise<void> {
    const answer = await this.navigation.openDialog('ManualFilterModal', { selected: this.filters().manual });
    // Without a selection the present manual stays, so this dialog cannot clear it.
    if (answer?.selected?.length) this.form.changeManual(answer.selected[0] as PhotoReportFilters['manual']);
  }

  protected async goToTypeFilters(): Promise<void> {
    const { type: selected } = this.filters();
    const answer = await this.navigation.openDialog('PhotosReportTypeFilterModal', { selected });
    // A missing answer and an empty selection both leave type undefined, and nothing changes.
    const [type] = answer?.selected ?? [];
    // The same type again keeps the profile and the options. Another one begins with no options,
    // and they stay empty until goToConfigs brings some.
    if (type && !sameId(type.id, selected?.id))
      this.form.change({ type: titled(type), profile: null, configs: [] });
  }

  protected async goToProfileFilters(): Promise<void> {
    const { profile: selected, type } = this.filters();
    const answer = await this.navigation.openDialog('PhotosReportProfileFilterModal', {
      selected,
      manuals: this.manuals(),
      typeId: type?.id,
    });
    // Leaving the dialog has to be told apart from an answer without a profile: the first keeps
    // the profile, the second removes it.
    if (!answer) return;
    const [profile] = answer.selected ?? [];
    // A profile in which nothing is chosen counts as none, so the filters never receive an empty
    // one from here.
    this.form.change({ profile: profile?.hasChoice() ? profile : null });
  }

  protected async goToSpaceFilters(): Promise<void> {
    const answer = await this.navigation.openDialog('PhotosReportSpaceFilterModal', {
      selected: this.filters().spaces,
      manuals: this.manuals(),
    });
    // Null entries are dropped, and an answer without a selection empties the list.
    if (answer) this.form.change({ spaces: answer.selected?.filter((space) => space !== null) ?? [] });
  }

  protected async goToConfigs(): Promise<void> {
    const { type, configs: selected } = this.filters();
    // The options belong to a type, which the dialog needs, so without one it does not open.
    if (!type) return;
    const answer = await this.navigation.openDialog('PhotosReportConfigsModal', { selected, type });
    if (answer) this.form.change({ configs: answer.selected?.filter((option) => option !== null) ?? [] });
  }
}

/** The chosen type says of what the report is. */
function titled({ id, icon, otherData }: FilterItem<ReportType>): FilterItem<ReportType> {
  // Makes a new item, so the one from the dialog keeps its title. The text is built from
  // otherData.title and not from the item's own title: "Lojas" there gives "Relatório de Lojas".
  // Only the fields named here are carried over.
  return new FilterItem({ id, icon, otherData, title: `Relatório de ${otherData.title}` });
}
