/*
 * Ties the shipment wizard to the life of a page and to its buttons. The id from the input is
 * handed over first, then the wizard is started on entry, and later presses are passed on to it.
 * `ShipmentWizard` is provided by this component, so the steps drawn inside it inject the same
 * instance and share its state.
 */
import { Component, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { CommonEmptyListingComponent } from '@/components/common-empty-listing/common-empty-listing.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { type WizardStep, WizardStepsComponent } from '@/components/wizard-steps/wizard-steps.component';
import { onBackButton } from '@/util/navigation/back-button';
import { holdsWriting, PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { DescriptionStep } from './description/description-step';
import { QuantitiesStep } from './quantities/quantities-step';
import { ShipmentWizard, Step } from './shipment-wizard';
import { StoresStep } from './stores/stores-step';

const STEPS: readonly WizardStep[] = [
  { label: 'common.description' },
  { label: 'common.stores' },
  { label: 'common.items' },
  { label: 'common.published', disabled: true },
];

/** The wizard in which head office plans which store gets how many of which item, and publishes that. */
@Component({
  selector: 'page-checklist-create',
  imports: [
    CommonEmptyListingComponent,
    DescriptionStep,
    IonContent,
    QuantitiesStep,
    StoresStep,
    TitleBarComponent,
    TranslatePipe,
    WizardStepsComponent,
  ],
  providers: [ShipmentWizard],
  templateUrl: './checklist-create.page.html',
})
export class ChecklistCreatePage implements OnInit {
  /** Without it a new one is planned. */
  readonly checklistId = input<number | null>();

  private readonly page = inject(PageRef);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly wizard = inject(ShipmentWizard);

  /**
   * A template reaches only members of its class, so the enum is repeated here as a field.
   */
  protected readonly Step = Step;
  protected readonly steps = STEPS;

  constructor() {
    onBackButton(() => this.goBack());
    holdsWriting();
  }

  ngOnInit(): void {
    // Inputs have no value yet in the constructor, and `ionViewWillEnter` comes later, so this is
    // the place to set the id before the wizard starts. A missing input becomes null, which stands
    // for a shipment not stored yet.
    this.wizard.edited.checklistId.set(this.checklistId() ?? null);
  }

  /**
   * Runs again whenever the page is entered anew, so `enter` can be called more than once on the
   * same wizard.
   */
  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a criação de envio');
    void this.wizard.enter();
  }

  protected save(): void {
    // The work is handed over as a function and not yet started, so that `press` has control over
    // it. The other buttons do the same.
    this.wizard.press(() => this.wizard.save({ saveButton: true }));
  }

  protected chooseStep(step: number): void {
    this.wizard.press(() => this.wizard.goToSlide(step));
  }

  protected goToNextSlide(): void {
    this.wizard.press(() => this.wizard.goToNextSlide());
  }

  protected confirmPublication(): void {
    this.wizard.press(() => this.wizard.confirmPublication());
  }

  protected goBack(): void {
    void this.page.close();
  }
}
