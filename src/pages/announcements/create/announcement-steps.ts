import { computed, inject, signal } from '@angular/core';
import type { WizardStep } from '@/components/wizard-steps/wizard-steps.component';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NoticeService } from '@/util/notice/notice.service';
import type { AnnouncementWizard } from './announcement-wizard';

export const Step = { CONTENTS: 0, STORES: 1, PREVIEW: 2 } as const;

const ITEMS: readonly WizardStep[] = [
  { label: 'common.contents' },
  { label: 'common.stores' },
  { label: 'common.view_publish' },
];

/** Moves between the steps. A move saves or creates the draft; a step that is reached too early sends the user back. */
export class AnnouncementSteps {
  private readonly notice = inject(NoticeService);
  private readonly lifetime = new Lifetime();
  private readonly shown = signal<number>(Step.CONTENTS);

  readonly items = computed(() => (this.wizard.edited.isActive() ? ITEMS.slice(0, Step.PREVIEW) : ITEMS));
  /** A colleague's publication takes the last step away. */
  readonly slideSelected = computed(() => Math.min(this.shown(), this.items().length - 1));

  constructor(private readonly wizard: AnnouncementWizard) {}

  /** Unlike a step's own button, it waits for the creation of a new announcement. */
  async goToNextSlide(): Promise<void> {
    if (this.wizard.edited.announcementId() !== null) await this.goToSlide(this.slideSelected() + 1);
    else if (await this.wizard.create()) this.slideChanged(Step.STORES);
  }

  /** The step shows at once. An announcement that exists moves on whatever comes of its save. */
  async goToSlide(step: number): Promise<void> {
    const { announcementId, writing } = this.wizard.edited;
    // A doubled press comes before the loading notice does.
    if (writing.running()) return;
    const id = announcementId();
    if (id === null && !this.wizard.checkRequiredData()) return;
    this.slideChanged(step);
    if (id !== null) await this.wizard.save(id);
    else if (!(await this.wizard.create())) this.slideChanged(Step.CONTENTS);
  }

  private slideChanged(step: number): void {
    this.shown.set(step);
    if (step === Step.STORES) void this.wizard.recipients.choice.refresh();
    this.lifetime.after(0, () => void this.stepsValidations());
  }

  private async stepsValidations(): Promise<void> {
    const { edited, recipients } = this.wizard;
    const isTooEarly = () => this.slideSelected() === Step.PREVIEW && !recipients.choice.countCheckedStores();
    if (!isTooEarly()) return;
    if (edited.announcementId() === null) return this.slideChanged(Step.CONTENTS);
    // Those of a draft may still be on their way.
    await recipients.choice.getGroups();
    if (this.lifetime.hasEnded || !isTooEarly()) return;
    this.slideChanged(Step.STORES);
    this.notice.feedbackByKey('common.warning', 'common.select_store_announcement_warning');
  }
}
