/*
 * Turns the name of a card into the configuration of the dialog that explains it. A constant table
 * holds translation keys only, and `indicatorInfo` looks up the entry and translates it at the
 * moment of the call. Cards with blocks also get a template and its data, the others just a title
 * and a message.
 */
import type { TranslateService } from '@ngx-translate/core';
import type { AlertModalConfig } from '@/interfaces/alert-modal-config';

/** The texts of each card's explanation: a title, a message, and at times blocks of a title and a description. */
const INFOS = {
  resume: {
    title: 'indicators.summary',
    message: 'indicators.quantity_of_stores_that_performed_or_not_all_manual_tasks',
    blocks: [
      ['indicators.done', 'indicators.stores_that_executed_the_guidelines'],
      ['indicators.not_done', 'indicators.stores_that_did_not_execute_the_guidelines'],
      ['indicators.not_applicable', 'indicators.stores_that_marked_all_tasks_as_not_applicable'],
    ],
  },
  progress: {
    title: 'indicators.stores_progress',
    message: 'indicators.progress_status_of_stores_regarding_the_manual',
    blocks: [
      ['indicators.approved', 'indicators.executed_tasks_and_were_approved'],
      ['indicators.rejected', 'indicators.executed_tasks_and_were_rejected'],
      ['indicators.not_evaluated', 'indicators.executed_tasks_and_were_not_evaluated'],
      ['indicators.not_started', 'indicators.manual_not_started_and_viewed'],
      ['indicators.in_progress', 'indicators.started_manual_tasks_but_did_not_complete'],
    ],
  },
  evaluation: {
    title: 'indicators.stores_not_evaluated',
    message: 'indicators.stores_that_submitted_for_evaluation_and_were_not_evaluated',
    blocks: [],
  },
  return: {
    title: 'indicators.return_time',
    message: 'indicators.average_time_for_execution_of_guidelines_segmented_by',
    blocks: [
      ['indicators.stores', 'indicators.time_from_manual_start'],
      ['indicators.evaluator', 'indicators.time_between_first_submission_of_guidelines_and_evaluation'],
    ],
  },
  rework: {
    title: 'indicators.rework_rejection',
    message:
      'indicators.rework_is_the_average_percentage_of_times_a_task_was_redone_after_the_store_received_a_correction',
    blocks: [
      [
        'indicators.tip',
        'indicators.to_improve_this_index_read_the_vm_guidelines_carefully_and_ask_questions_before_executing_the_tasks_so_you_get_them_right_the_first_time',
      ],
    ],
  },
  quality: {
    title: 'indicators.quality',
    message:
      'indicators.quality_is_the_number_of_tasks_done_and_approved_divided_by_the_total_number_of_tasks_in_the_manual',
    blocks: [['indicators.tip', 'indicators.improve_index_make_corrections']],
  },
  stars: {
    title: 'indicators.stars_rating',
    message: 'indicators.average_stars_received_by_the_store_in_all_manual_tasks',
    blocks: [],
  },
  execution: {
    title: 'indicators.on_time_execution',
    message:
      'indicators.stores_that_executed_tasks_within_the_manuals_timeframe_compared_to_all_stores_involved_in_the_manual',
    blocks: [],
  },
} as const;

/**
 * Derived from the table, so a new entry there becomes a valid card by itself, and a card without
 * an entry does not compile.
 */
export type Indicator = keyof typeof INFOS;

/** What the information button of a card of the summary opens. The cards are named after their part of the answer. */
export function indicatorInfo(card: Indicator, translate: TranslateService): AlertModalConfig {
  // The texts are plain strings from here on: a later change of language does not reach a
  // configuration that was already built, and a key without a translation shows up as the key
  // itself.
  const { title, message, blocks } = INFOS[card];
  // Each pair is the key of a name and the key of its description, in that order. The blocks keep
  // the order of the table: "resume" gives three, done, not done and not applicable.
  const texts = blocks.map(([name, text]) => ({
    title: translate.instant(name),
    description: translate.instant(text),
  }));
  // Spreading the 0 of an empty list adds nothing, so "stars", "evaluation" and "execution" carry
  // neither `template` nor `data`. "quality" has one block and gets both, with its own name as
  // `class`.
  return {
    headerIcon: 'Iconly/Light/Info Circle',
    title: translate.instant(title),
    message: translate.instant(message),
    ...(texts.length && { template: 'infos-in-blocks', data: { class: card, blocks: texts } }),
  };
}
