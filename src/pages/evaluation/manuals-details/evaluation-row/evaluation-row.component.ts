/*
 * Prepares what the row's template needs to evaluate one task: the fixed choices of verdict and
 * the evidence, built from the task and the current execution. The objects that act on a press,
 * evaluation and stars, are handed in from outside, so the row itself keeps no state of an
 * evaluation.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { StarChoiceComponent } from '@/components/star-choice/star-choice.component';
import { ApproveIcon } from '@/icons/icons/approve.icon';
import { OptionsIcon } from '@/icons/icons/options.icon';
import { RepproveIcon } from '@/icons/icons/repprove.icon';
import { StarsIcon } from '@/icons/icons/stars.icon';
import { SharedEvidence } from '@/util/evaluation/shared-evidence';
import { VERDICTS } from '@/util/evaluation/verdict';
import { StoreExecution } from '@/util/manuals/execution/store-execution';
import type { StoreTask } from '@/util/manuals/execution/store-task';
import type { EvidenceEvaluation } from '../evidence-evaluation';
import type { EvidenceStars } from '../evidence-stars';

/**
 * The verdicts are the objects of VERDICTS themselves and must stay so: EvidenceEvaluation
 * compares them by identity, and a copy would never count as the verdict already given.
 */
const CHOICES = [
  { verdict: VERDICTS.rejected, text: 'common.reject', tone: 'danger' },
  { verdict: VERDICTS.approved, text: 'common.approve', tone: 'success' },
  { verdict: VERDICTS.withReservation, text: 'common.approve_with_reservation', tone: 'success' },
] as const;

/** Below a task's newest answer: its stars and the three verdicts, as far as the user may give them. */
@Component({
  selector: 'pm-evaluation-row',
  imports: [ApproveIcon, IonIcon, OptionsIcon, RepproveIcon, StarChoiceComponent, StarsIcon, TranslatePipe],
  templateUrl: './evaluation-row.component.html',
  styleUrls: ['../star-bar.scss', './evaluation-row.component.scss'],
})
export class EvaluationRowComponent {
  readonly task = input.required<StoreTask>();
  readonly evaluation = input.required<EvidenceEvaluation>();
  readonly stars = input.required<EvidenceStars>();

  private readonly execution = inject(StoreExecution);
  protected readonly choices = CHOICES;
  /**
   * Cached, so repeated reads get the same object; another task brings a new one.
   */
  protected readonly evidence = computed(() => new SharedEvidence(this.task(), this.execution));
}
