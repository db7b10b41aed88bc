/*
 * Hosts the wizard: it creates the steps around one announcement, starts the loading of a stored
 * one and turns the save button into a create or a save. The page provides the wizard itself, so
 * each page has its own, shared with the components inside it. Drafts, requests and messages are
 * left to the wizard, and the moves between steps to the steps object.
 */
import { Component, inject, input, type OnInit } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { AnnouncementPreviewComponent } from '@/components/announcements/announcement-preview/announcement-preview.component';
import { ClueBoxModalComponent } from '@/components/clue-box-modal/clue-box-modal.component';
import { RecipientsComponent } from '@/components/stores/recipients/recipients.component';
import { TitleBarComponent } from '@/components/title-bar/title-bar.component';
import { WizardStepsComponent } from '@/components/wizard-steps/wizard-steps.component';
import type { Announcement } from '@/interfaces/announcements/announcement';
import { SessionService } from '@/providers/session/session.service';
import { onBackButton } from '@/util/navigation/back-button';
import { holdsWriting, PageRef } from '@/util/navigation/page-ref';
import { PlatformService } from '@/util/platform/platform.service';
import { UsageTrackingService } from '@/util/tracking/usage-tracking.service';
import { AnnouncementSteps, Step } from './announcement-steps';
import { AnnouncementWizard } from './announcement-wizard';
import { ContentsStep } from './contents/contents-step';

/** The wizard in which head office writes, edits and publishes an announcement. */
@Component({
  selector: 'page-announcements-create',
  imports: [
    AnnouncementPreviewComponent,
    ClueBoxModalComponent,
    ContentsStep,
    IonContent,
    RecipientsComponent,
    TitleBarComponent,
    TranslatePipe,
    WizardStepsComponent,
  ],
  providers: [AnnouncementWizard],
  templateUrl: './announcements-create.page.html',
})
export class AnnouncementsCreatePage implements OnInit {
  /** Without it a new one is written. */
  readonly announcementEdit = input<Announcement>();

  private readonly page = inject(PageRef);
  private readonly tracking = inject(UsageTrackingService);
  protected readonly isWeb = inject(PlatformService).isWeb;
  protected readonly session = inject(SessionService);
  protected readonly wizard = inject(AnnouncementWizard);

  /**
   * A template sees the members of its class and not the module's constants, hence this field.
   */
  protected readonly Step = Step;
  protected readonly edited = this.wizard.edited;
  /**
   * Has to come after the wizard field and stay an initialiser or move to the constructor: the
   * steps object calls inject while it is being built, which Angular allows only in an injection
   * context.
   */
  protected readonly steps = new AnnouncementSteps(this.wizard);

  constructor() {
    onBackButton(() => this.goBack());
    holdsWriting();
  }

  ngOnInit(): void {
    // Read here because Angular has not yet set the inputs when the constructor runs.
    const stored = this.announcementEdit();
    // Not awaited, so the page appears while the announcement loads. The wizard handles a failed
    // load itself, and of the object passed in it uses just the id.
    if (stored) void this.wizard.editMode(stored);
  }

  ionViewWillEnter(): void {
    this.tracking.screen('Acessou a criação de comunicado');
  }

  /** The save button. */
  protected new(): void {
    const id = this.edited.announcementId();
    // The id is null until a draft exists. The first press therefore creates and later ones save,
    // with the flag that brings the success message; create shows its own.
    const save = () => (id === null ? this.wizard.create() : this.wizard.save(id, { saveButton: true }));
    const isOverStores = this.steps.slideSelected() === Step.STORES;
    // On the step of the stores the save is handed over as a function, as publishing does too, and
    // it is insist that decides when to call it. On the other steps it starts at once.
    void (isOverStores ? this.wizard.recipients.choice.insist(save) : save());
  }

  protected goBack(): void {
    void this.page.close();
  }
}
