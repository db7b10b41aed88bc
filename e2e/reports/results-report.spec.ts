/*
 * Checks the figures in the PDF of a results report against answers given directly to the server's
 * objects. `published` makes two manuals for two different stores and hands out the first one's
 * execution, `sendAll` answers and sends that execution, and the tests read the written PDF back
 * as text.
 */
import { SAMPLE_NOT_APPLICABLE } from '../../server/company/evaluation/reasons.ts';
import { evaluate } from '../../server/company/evaluation/evaluating.ts';
import {
  answerNotApplicable,
  answerWithPhoto,
  choose,
  send,
} from '../../server/company/manuals/answering.ts';
import type { Execution } from '../../server/company/manuals/execution.ts';
import type { Task } from '../../server/company/manuals/outline.ts';
import { resultsReport } from '../../server/company/reports/results-report.ts';
import { createWorld } from '../../server/world.ts';
import { draft } from '../support/manuals.ts';
import { pdfText } from '../support/pdf.ts';
import { expect, test } from '../support/test.ts';

/** A manual for one store, and another for its neighbour. */
function published() {
  const [network] = createWorld('', () => undefined).networks;
  const [store, neighbour] = network.stores;
  // Each store gets a manual of its own, so the second is foreign to a report restricted to the
  // first store.
  const [manual, foreign] = [store, neighbour].map((one) => {
    const { manuals, manual } = draft(network, { stores: [one] });
    manuals.publish(manual);
    return manual;
  });
  return { network, store, manual, foreign, execution: manual.executions.get(store.id)! };
}

function sendAll(execution: Execution, answer: (task: Task) => void): void {
  // The choice comes before the loop, which takes its tasks from the execution's work and not from
  // the outline.
  choose(execution, execution.manual.outline.spaces[1]);
  for (const { tasks } of execution.work.spaces) tasks.forEach(answer);
  send(execution);
}

test('a results report covers the manuals that it holds, and counts anew when it is written again', async () => {
  const { network, store, manual, foreign, execution } = published();
  const report = resultsReport(network, [manual, foreign], [store], { indicators: ['quality'] });
  // Two manuals go in and one is counted, because the foreign one has no store in this report.
  expect(report.covers).toEqual({ manuals: 1, stores: 1 });
  // The store's, and the total.
  const qualities = async () => pdfText(await report.write()).match(/^[\d,]+%$/gm);
  expect(await qualities()).toEqual(['0%', '0%']);

  sendAll(execution, (task) => answerWithPhoto(execution, task, task.picture));
  for (const evidence of execution.work.evidences) {
    evaluate(evidence, store.supervisor, { action: 'AP', text: null, reasons: [] });
  }
  // The same report object goes from 0% to 100%, so the counting has to happen in `write` and not
  // when the report is made.
  expect(await qualities()).toEqual(['100%', '100%']);
});

test('a results report does not count as done a store to which nothing applied', async () => {
  const { network, store, manual, execution } = published();
  sendAll(execution, (task) => answerNotApplicable(execution, task, SAMPLE_NOT_APPLICABLE[0], ''));
  const report = resultsReport(network, [manual], [store], { indicators: ['done', 'notApply'] });
  // Done reads 0/1 and the next column 1, once in the store's row and once in the total.
  expect(pdfText(await report.write()).match(/^0\/1\n1$/gm)).toHaveLength(2);
});
