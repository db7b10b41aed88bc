/*
 * Lists the forms of one status at a time and leads to creating, editing, exporting and inspecting
 * them. The chosen segment drives everything: SEGMENTS maps it to the status to ask for and to the
 * text for an empty list. FormListing does the reading through the two functions it is given, and
 * it is started at each entry and at each change of tab. The sheet of options depends on the
 * status of the form it is opened for.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { CustomTabComponent } from '@/components/custom-tab/custom-tab.component';
import { FabComponent } from '@/components/fab/fab.component';
import { FormCardComponent } from '@/components/forms/form-card/form-card.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { FormsEnum, type FormStatus } from '@/Enums/forms.enum';
import { CustomTab } from '@/interfaces/custom-tab';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { FormsService } from '@/providers/forms/forms.service';
import { SessionService } from '@/providers/session/session.service';
import { FormActionsService } from '@/util/forms/form-actions.service';
import { FormListing } from '@/util/forms/form-listing';
import { NavigationService } from '@/util/navigation/navigation.service';
import { PageRef } from '@/util/navigation/page-ref';
import { OptionSheetService } from '@/util/notice/option-sheet.service';

/**
 * The keys serve three ends: they are the tab labels, the tab values and the Segment type. A new
 * entry here therefore brings its own tab, in the order written.
 */
const SEGMENTS = {
  Ativos: { status: FormsEnum.ACTIVE, empty: 'Nenhum checklist ativo.' },
  Inativos: { status: FormsEnum.INACTIVE, empty: 'Nenhum checklist inativo.' },
  Rascunhos: { status: FormsEnum.DRAFT, empty: 'Nenhum checklist em rascunho.' },
} as const;

type Segment = keyof typeof SEGMENTS;

/** Head office's forms by status. */
@Component({
  selector: 'page-form-adm-listing',
  imports: [
    CommonEmptyListingComponent,
    CustomTabComponent,
    FabComponent,
    FormCardComponent,
    IonContent,
    TitleBarComponent,
  ],
  templateUrl: './form-adm-listing.page.html',
})
export class FormAdmListingPage {
  /** Given by an opener to which the page goes back; without it, back leads home. */
  readonly page = input<string>();
  /** Not read: the page opens on the active forms. */
  readonly status = input<FormStatus>();

  private readonly actions = inject(FormActionsService);
  private readonly forms = inject(FormsService);
  private readonly navigation = inject(NavigationService);
  private readonly pageRef = inject(PageRef);
  private readonly session = inject(SessionService);
  private readonly sheet = inject(OptionSheetService);

  /**
   * Object.keys is typed as plain strings, hence the cast; it holds because SEGMENTS is a constant
   * with no other keys.
   */
  protected readonly tabs = (Object.keys(SEGMENTS) as Segment[]).map((name) => new CustomTab(name, name));
  protected readonly segment = signal<Segment>('Ativos');
  protected readonly emptyText = computed(() => SEGMENTS[this.segment()].empty);
  protected readonly mayCreate = computed(() => this.session.hasPermission('form_create'));
  /**
   * The segment is looked up when read is called, so one FormListing serves all tabs and need not
   * be rebuilt when the tab changes.
   */
  protected readonly listing = new FormListing({
    read: () => this.forms.list(SEGMENTS[this.segment()].status),
    goBack: () => this.goBack(),
  });

  ionViewWillEnter(): void {
    this.listing.enter();
  }

  protected statusChanged(segment: Segment): void {
    // Must come before getForms, because the read function takes the status from this signal. The
    // other way round, the list of the tab just left could be asked for.
    this.segment.set(segment);
    this.listing.getForms();
  }

  protected isActive({ status }: ChecklistForm): boolean {
    return status === FormsEnum.ACTIVE;
  }

  protected presentOptions(form: ChecklistForm): void {
    const results = {
      text: 'Ver Lojas e Resultados',
      icon: 'stats-chart-outline',
      handler: () => this.goToStoreAndResults(form),
    };
    // Results and export are offered for active forms alone. A draft or an inactive form gets the
    // edit option and nothing more.
    const followUp = this.isActive(form) ? [results, this.actions.exportOption(form)] : [];
    void this.sheet.choose([this.actions.editOption(form), ...followUp], {
      title: { plain: form.name },
      cancel: 'Cancelar',
    });
  }

  protected goToStoreAndResults(form: ChecklistForm): void {
    // Passes the record from the listing; the details page reads the form again by its id.
    void this.navigation.push('FormAdmDetailsPage', { form });
  }

  protected goToFormCreatePage(): void {
    void this.navigation.push('FormCreatePage');
  }

  /**
   * Also handed to FormListing above, so leaving from there takes the same way.
   */
  protected goBack(): void {
    void (this.page() ? this.pageRef.close() : this.navigation.setRoot('HomePage'));
  }
}
