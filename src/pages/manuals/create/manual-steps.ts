import { computed, inject, signal } from '@angular/core';
import type { WizardStep } from '@/components/wizard-steps/wizard-steps.component';
import { Lifetime } from '@/util/lifetime/lifetime';
import { NoticeService } from '@/util/notice/notice.service';
import type { ManualWizard } from './manual-wizard';

export const Step = { DESCRIPTION: 0, STORES: 1, CONTENTS: 2, PREVIEW: 3 } as const;

const ITEMS: readonly WizardStep[] = [
  { label: 'common.description' },
  { label: 'common.stores' },
  { label: 'common.contents' },
  { label: 'common.view_publish' },
];

/** How long a move takes, behind the loading notice (milliseconds). */
const MOVE = 2000;

/** Moves between the steps. A move saves the draft; a step that is reached too early sends the user back. */
export class ManualSteps {
  private readonly notice = inject(NoticeService);
  private readonly lifetime = new Lifetime();
  private readonly shown = signal<number>(Step.DESCRIPTION);
  /** A new manual has left the first step, whatever has come of its save. */
  private manualCreated = false;
  private isMoving = false;
  private saving?: Promise<void>;

  readonly items = computed(() =>
    this.wizard.manual.isActiveOrRecurrence() ? ITEMS.slice(0, Step.PREVIEW) : ITEMS,
  );
  /** A colleague's publication takes the last step away. */
  readonly current = computed(() => Math.min(this.shown(), this.items().length - 1));
  readonly isLast = computed(() => this.current() === this.items().length - 1);

  constructor(private readonly wizard: ManualWizard) {}

  goToNextSlide(): Promise<void> {
    return this.goToSlide(this.current() + 1);
  }

  /** A new manual goes to its stores first, whichever step was asked for. */
  async goToSlide(step: number): Promise<void> {
    if (this.isMoving) return;
    const { manual, hasRequiredData } = this.wizard;
    const isNew = manual.manualId() === null && !this.manualCreated;
    if (isNew && !hasRequiredData()) return this.wizard.askForRequiredData();
    this.manualCreated = true;
    this.isMoving = true;
    if (!manual.isActive()) this.saving = this.save();
    await manual.whileLoading(() => this.move(isNew ? Step.STORES : step));
    this.isMoving = false;
  }

  save({ saveButton = false } = {}): Promise<void> {
    const save = () => this.wizard.save({ saveButton });
    const isOverStores = saveButton && this.current() === Step.STORES;
    return isOverStores ? this.wizard.recipients.choice.insist(save) : save();
  }

  private async move(step: number): Promise<void> {
    const isReady = step < Step.CONTENTS || this.prepare(step);
    if (!(await this.lifetime.wait(MOVE))) return;
    if (!(await isReady)) step = Step.DESCRIPTION;
    if (this.lifetime.hasEnded) return;
    this.slideChanged(step);
    const warning = this.stepsValidations(step);
    if (!warning) return;
    this.notice.feedbackByKey('common.warning', warning);
    await this.move(step - 1);
  }

  /** False when there is no manual to which the contents could be written. */
  private async prepare(step: number): Promise<boolean> {
    const { manual, recipients, spaces } = this.wizard;
    // The groups of the contents follow the stored recipients.
    await this.saving;
    if (this.lifetime.hasEnded || manual.manualId() === null) return false;
    // What is still being read would count as missing.
    await recipients.choice.getGroups();
    if (step === Step.PREVIEW) await spaces.refresh();
    return true;
  }

  private slideChanged(step: number): void {
    this.shown.set(step);
    if (step === Step.STORES) void this.wizard.recipients.choice.refresh();
    if (step === Step.CONTENTS) void this.wizard.spaces.load();
  }

  /** What the step before lacks, as the key of a text. */
  private stepsValidations(step: number): string | null {
    const { spaces } = this.wizard;
    const { choice } = this.wizard.recipients;
    if (step === Step.CONTENTS && !choice.countCheckedStores()) {
      return choice.isLoaded() ? 'common.select_store_warning' : 'common.load_data_error';
    }
    if (step !== Step.PREVIEW) return null;
    if (!spaces.isRead()) return 'common.load_data_error';
    const groups = choice.chosenGroups();
    const isGroupMissing = spaces.checkGroupsWithoutSpace(groups);
    if (!isGroupMissing && (!choice.hasOtherStores() || spaces.hasSpaceForAll(groups))) return null;
    return isGroupMissing ? 'common.no_group_space_warning' : 'common.no_other_stores_space_warning';
  }
}
