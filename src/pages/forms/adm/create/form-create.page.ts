/*
 * Hosts the three steps of the form and provides the `FormWizard` that they share. The wizard is
 * told on init whether to load a stored form or begin an empty one; from then on its `step` signal
 * decides what can be saved here.
 */
import { Component, computed, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ClueBoxModalComponent } from '@/components/clue-box-modal/clue-box-modal.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { type WizardStep, WizardStepsComponent } from '@/components/wizard-steps/wizard-steps.component';
import { FormsEnum } from '@/Enums/forms.enum';
import type { ChecklistForm } from '@/interfaces/forms/checklist-form';
import { onBackButton } from '@/util/navigation/back-button';
import { holdsWriting, PageRef } from '@/util/navigation/page-ref';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { BasicDataStep } from './basic-data/basic-data-step';
import { ContentStep } from './content/content-step';
import { FormWizard, Step } from './form-wizard';
import { StoresStep } from './stores/stores-step';

/**
 * The order has to match the numbers in `Step`: 0 for basic data, 1 for stores, 2 for content.
 */
const STEPS: readonly WizardStep[] = [
  { label: 'Dados Básicos' },
  { label: 'common.stores' },
  { label: 'Conteúdo' },
];

/** Where head office writes a form, activates it and switches it off. */
@Component({
  selector: 'page-form-create',
  imports: [
    BasicDataStep,
    ClueBoxModalComponent,
    ContentStep,
    IonContent,
    StoresStep,
    TitleBarComponent,
    TranslatePipe,
    WizardStepsComponent,
  ],
  providers: [FormWizard],
  templateUrl: './form-create.page.html',
})
export class FormCreatePage implements OnInit {
  /** The form to edit; a new one without it. */
  readonly form = input<ChecklistForm>();

  private readonly page = inject(PageRef);
  private readonly tracking = inject(UsageTrackingService);
  /**
   * Comes from this component's own providers, so every opened page starts with a fresh wizard.
   */
  protected readonly wizard = inject(FormWizard);

  protected readonly Step = Step;
  protected readonly FormsEnum = FormsEnum;
  protected readonly steps = STEPS;
  /**
   * Basic data can be saved even while the form is active, the stores only while it is not. The
   * content step has no save, as its parts send each change themselves.
   */
  protected readonly canSave = computed(() => {
    const step = this.wizard.step();
    return step === Step.BASIC_DATA || (step === Step.STORES && !this.wizard.form.isActive());
  });

  constructor() {
    onBackButton(() => this.goBack());
    holdsWriting();
  }

  /**
   * The input has no value yet in the constructor, so the wizard can only begin here.
   */
  ngOnInit(): void {
    this.wizard.begin(this.form());
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a criação de checklist');
  }

  protected goBack(): void {
    void this.page.close();
  }
}
