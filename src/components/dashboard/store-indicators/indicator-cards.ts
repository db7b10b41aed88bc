/*
 * Turns an answer of indicators into the data of the ring and fraction cards. Both exported
 * functions bind the answer, the animation flag and the translator once through `cardsOf`, then
 * name the fields that each card reads. Absent figures become 0, so even an empty answer gives
 * complete cards.
 */
import type { DashIndicators } from '@/interfaces/dashboard/dash-indicators';
import type { DonutCardData } from '../donut-graph-card/donut-graph-card.component';
import type { FractionGraphData } from '../fraction-graph-card/fraction-graph-card.component';

type Translate = (key: string) => string;

/**
 * `isDrawn` sets the animation flag alone; the figures are filled in either way. `reworkLabel` is
 * a translation key.
 */
export function manualCards(
  answer: DashIndicators,
  isDrawn: boolean,
  translate: Translate,
  reworkLabel: string,
) {
  const { fraction, donut } = cardsOf(answer, isDrawn, translate);
  return {
    manualDone: fraction('indicators.done', 'indicators.done', ['done', 'manualsTotal', 'donePercent']),
    manualDoneOntime: donut('dashboard.done_on_time', 'ontimeDone'),
    manualQuality: donut('common.quality', 'quality'),
    manualRework: {
      ...fraction('common.rework', reworkLabel, ['rework', 'totalSpace', 'reworkPercent']),
      color: reworkColor(answer.reworkPercent),
    },
  };
}

export function announcementCards(answer: DashIndicators, isDrawn: boolean, translate: Translate) {
  const { fraction, donut } = cardsOf(answer, isDrawn, translate);
  return {
    announcesEngagement: fraction('dashboard.engagement', 'common.read_part', [
      'reading',
      'announcementsTotal',
      'readingPercent',
    ]),
    announcesReadOnTime: donut('common.read_on_time', 'readingOnTimePercent'),
  };
}

/** Of rework, less is better. */
function reworkColor(percent: number | undefined): FractionGraphData['color'] {
  // Catches 0 as well as an absent percentage, so a store without rework gets no colour instead of
  // green.
  if (!percent) return undefined;
  return percent < 10 ? 'green' : 'red';
}

/**
 * Leaves out the fields whose names begin with `text`, so that no card can name one of them as its
 * number.
 */
type Figure = Exclude<keyof DashIndicators, `text${string}`>;

function cardsOf(answer: DashIndicators, activateAnimations: boolean, translate: Translate) {
  const count = (figure: Figure) => String(answer[figure] || 0);
  const donut = (title: string, percent: Figure): DonutCardData => ({
    title: translate(title),
    percentage: answer[percent] || 0,
    activateAnimations,
  });
  // The three names share one type, so the compiler does not notice if two are swapped: the order
  // is part, total, percentage. The percentage is read from the answer, not computed from the
  // other two.
  const fraction = (
    title: string,
    fractionTitle: string,
    [part, total, percent]: readonly [part: Figure, total: Figure, percent: Figure],
  ): FractionGraphData => ({
    ...donut(title, percent),
    fraction: count(part),
    total: count(total),
    fractionTitle: translate(fractionTitle),
    totalTitle: translate('common.total'),
  });
  return { donut, fraction };
}
