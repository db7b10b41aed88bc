/*
 * Hosts the steps of writing a manual and ties them to navigation. The page hands its inputs to
 * the wizard once, on initialisation; from then on the wizard holds the state, and the steps
 * object decides how a save is started. The page itself adds only the way back, the screen
 * tracking and the jump to editing a series.
 */
import { Component, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ClueBoxModalComponent } from '@/components/clue-box-modal/clue-box-modal.component';
import { RecipientsComponent } from '@/components/stores/recipients/recipients.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { WizardStepsComponent } from '@/components/wizard-steps/wizard-steps.component';
import { ActionDirective } from '@/directives/action.directive';
import { SessionService } from '@/providers/session/session.service';
import { onBackButton } from '@/util/navigation/back-button';
import { NavigationService } from '@/util/navigation/navigation.service';
import { holdsWriting, PageRef } from '@/util/navigation/page-ref';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { ContentsStep } from './contents/contents-step';
import { DescriptionStep } from './description/description-step';
import { ManualSteps, Step } from './manual-steps';
import { ManualWizard } from './manual-wizard';
import { PreviewStep } from './preview/preview-step';

/** Where head office writes, changes and publishes a manual. */
@Component({
  selector: 'page-manuals-create',
  imports: [
    ActionDirective,
    ClueBoxModalComponent,
    ContentsStep,
    DescriptionStep,
    IonContent,
    PreviewStep,
    RecipientsComponent,
    TitleBarComponent,
    TranslatePipe,
    WizardStepsComponent,
  ],
  providers: [ManualWizard],
  templateUrl: './manuals-create.page.html',
})
export class ManualsCreatePage implements OnInit {
  /** Without one a new manual is written. */
  readonly manualId = input<number>();
  /** Edits the series of a recurring manual. */
  readonly recurrence = input(false);
  /** The page is the root, and is left for the home. */
  readonly isNotification = input(false);

  private readonly navigation = inject(NavigationService);
  private readonly page = inject(PageRef);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly session = inject(SessionService);
  /**
   * Provided by this component, so each opened page has a wizard of its own. A second copy of the
   * page, pushed on top for a series, does not share state with the one below.
   */
  protected readonly wizard = inject(ManualWizard);

  protected readonly Step = Step;
  protected readonly manual = this.wizard.manual;
  protected readonly steps = new ManualSteps(this.wizard);
  /**
   * The status is looked at on each press. For an active manual the press counts as a save without
   * button, which leads to the message for an edit.
   */
  protected readonly save = () => this.steps.save({ saveButton: !this.manual.isActive() });
  protected readonly publish = () => this.wizard.publish();

  constructor() {
    onBackButton(() => this.goBack());
    holdsWriting();
  }

  ngOnInit(): void {
    // Inputs have no values yet in the constructor, so the wizard is started here.
    this.wizard.begin(this.manualId(), this.recurrence());
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a criação de manual');
  }

  protected goBack(): void {
    // Opened from a notification, the page is the root and has nothing below it to return to, so
    // the home replaces it.
    void (this.isNotification() ? this.navigation.setRoot('HomePage') : this.page.close());
  }

  /**
   * Opens the page anew for the series and leaves this one in the stack.
   */
  protected goToManualsCreatePage(manualId: number): void {
    void this.navigation.push('ManualsCreatePage', { manualId, recurrence: true });
  }
}
