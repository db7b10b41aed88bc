/*
 * Runs the real service on a real `SharedEvidence` and `StoreTask`, with the server calls stubbed
 * by each test. The cases follow the stars: through queued votes that are refused, through an
 * undo, and through an evaluation whose answer brings other stars. The alert stub is empty, so a
 * path that asks the user a question would fail here.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Evidence } from '@/interfaces/manuals/evidence';
import type { ManualResource } from '@/interfaces/manuals/manual-resource';
import { EvidencesService } from '@/providers/evaluation/evidences.service';
import { SessionService } from '@/providers/session/session.service';
import { TranslateService } from '@ngx-translate/core';
import { AlertService } from '@/util/alert/alert.service';
import { FailureService } from '@/util/failure/failure.service';
import { StoreTask } from '@/util/manuals/execution/store-task';
import { NoticeService } from '@/util/notice/notice.service';
import { EvaluationStepsService } from './evaluation-steps.service';
import { SharedEvidence } from './shared-evidence';

describe('EvaluationStepsService', () => {
  // `answer` is spread last, so a test can set the stars and status of evidence 3. Permission is
  // granted, as `sendVote` otherwise returns before it shows or sends anything.
  function evaluating(evidences: Partial<EvidencesService>, answer: Partial<Evidence>) {
    TestBed.configureTestingModule({
      providers: [
        { provide: AlertService, useValue: {} },
        { provide: EvidencesService, useValue: evidences },
        { provide: FailureService, useValue: { report: vi.fn() } },
        { provide: NoticeService, useValue: { whileLoading: (work: () => unknown) => work() } },
        { provide: SessionService, useValue: { hasPermission: () => true } },
        { provide: TranslateService, useValue: {} },
      ],
    });
    const task = { evidences: [{ id: 3, unreadComments: 0, ...answer }], unreadComments: 0 };
    const evidence = new SharedEvidence(new StoreTask(task as Partial<ManualResource> as ManualResource, 1), {
      isUnderReview: signal(true),
      // Reading brings nothing new, so after a refusal the stars shown are those that `sendVote`
      // itself puts back.
      readTask: async () => undefined,
    });
    return { steps: TestBed.inject(EvaluationStepsService), evidence };
  }

  // With "4 5" and "no yes", 4 is refused while 5 is already shown, so nothing is put back; 5 then
  // goes out and stays. With "no no", the second refusal falls back to 1, the value handed on by
  // the first.
  it.each([
    ['4 5', 'no no', 1],
    ['4 5', 'yes no', 4],
    ['4 5', 'no yes', 5],
    ['4 5 4', 'no yes yes', 4],
    ['4 5 4', 'yes no no', 4],
  ])('of the stars %s, taken up: %s, those of the server remain', async (stars, answers, expected) => {
    const taken = answers.split(' ').map((answer) => answer === 'yes');
    let held = 1;
    const vote = async (_id: number, wished: number) => {
      if (!taken.shift()) throw new Error('Refused');
      held = wished;
    };
    const { steps, evidence } = evaluating({ vote }, { vote: held });

    for (const wished of stars.split(' ').map(Number)) {
      steps.sendVote(evidence, wished);
      expect(evidence.vote()).toBe(wished);
    }
    // `sendVote` returns no promise; a timer fires only after the chained votes have settled.
    await new Promise((resolve) => setTimeout(resolve));
    expect([evidence.vote(), held]).toEqual([expected, expected]);
  });

  // The undone record still has 2 stars, so a comparison would find nothing to send.
  it('sends the stars again after an undo, whichever its answer names', async () => {
    const rejected = { id: 3, vote: 2, status: { code: 'RP' } } as Evidence;
    const vote = vi.fn(async () => undefined);
    const waiting = { ...rejected, status: { code: 'AA' } } as Evidence;
    const undoToggleApproveEvidence = async () => ({ data: waiting });
    const toggleApproveEvidence = async () => ({ data: rejected });
    const { steps, evidence } = evaluating(
      { vote, undoToggleApproveEvidence, toggleApproveEvidence },
      rejected,
    );
    await steps.evaluate(evidence, { action: 'RP', comment: null, reasons: [] });
    expect(vote).toHaveBeenCalledExactlyOnceWith(3, 2);
  });

  it("shows a colleague's stars with the evaluation", async () => {
    const waiting = { id: 3, vote: 0, status: { code: 'AA' } } as Evidence;
    const approved = { ...waiting, vote: 5, status: { code: 'AP' } } as Evidence;
    const toggleApproveEvidence = async () => ({ data: approved });
    const { steps, evidence } = evaluating({ toggleApproveEvidence }, waiting);
    const evaluated = await steps.evaluate(evidence, { action: 'AP', comment: null, reasons: [] });
    // `takeEvaluation` keeps the stars shown here, so 5 survives only because `evaluate` has
    // already copied it from the answer; otherwise 0 would replace it.
    evidence.takeEvaluation(evaluated!);
    expect(evidence.vote()).toBe(5);
  });
});
