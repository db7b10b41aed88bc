/*
 * Fills a company's `Manuals` with samples dated from today, so that they show drafts, running
 * manuals and finished ones. `writeSamples` goes from the oldest to the newest: it names the
 * campaign, chooses recipients, creates the manual and has `furnish` fill its outline. Drafts stop
 * there; the others are distributed with a past from `SampleWork`, and `leaveUnread` adds the last
 * words for the first store. One `Dice` is handed through all steps, so adding or moving a draw
 * can change the samples that come after it.
 */
import { Dice } from '../../../dice.ts';
import { holders } from '../../account/users.ts';
import { onDay } from '../../dates.ts';
import { append } from '../../evaluation/comments.ts';
import type { Network } from '../../network.ts';
import { sampleTags } from '../../segments/sample-segments.ts';
import { segmentsOf } from '../../segments/segments.ts';
import { type Group, storesOf } from '../../stores/groups.ts';
import type { Supply } from '../../supply.ts';
import type { Execution, StoreStatus } from '../execution.ts';
import type { Manual, Settings } from '../manual.ts';
import type { Manuals } from '../manuals.ts';
import type { Task } from '../outline.ts';
import { catalogueOf, type Space } from '../spaces.ts';
import { type Campaign, campaignOf, MANUAL_TEXTS, TASK_TEXTS } from './campaigns.ts';
import { type Shots, shotsOf } from './sample-photos.ts';
import { SampleWork } from './sample-work.ts';

/**
 * What is left out falls back on values derived from the sample's index; the older samples give
 * nothing but `days`.
 */
interface Sample {
  /** Start and end, in days from today. */
  readonly days: readonly [start: number, end: number];
  readonly isDraft?: true;
  /** Where the company's first store stands. It is the sample user's, and the sample approver looks after it. */
  readonly shows?: StoreStatus;
  readonly hasDynamic?: true;
  readonly hasTextCard?: true;
  /**
   * Spread last over the derived settings, so it wins over them. A `name` also keeps the sample
   * out of the month's count of turns.
   */
  readonly settings?: Partial<Settings>;
}

/**
 * An id of `RECURRENCES`, which is the place in its list plus one; reordering that list changes
 * what this means.
 */
const WEEKLY = 3;

/** Newest first. Older ones follow, three weeks apart. */
const SAMPLES: readonly Sample[] = [
  { days: [41, 66], isDraft: true, hasTextCard: true },
  { days: [29, 54], isDraft: true, hasDynamic: true },
  { days: [17, 42], isDraft: true },
  { days: [5, 30], shows: 'NI' },
  {
    days: [-1, 5],
    shows: 'NI',
    hasTextCard: true,
    settings: { name: 'Novidades da semana', recurrenceId: WEEKLY },
  },
  { days: [-5, 24], shows: 'VS', hasDynamic: true },
  { days: [-10, 14], shows: 'EM' },
  { days: [-16, 9], shows: 'PE', settings: { cameraOnly: true } },
  { days: [-23, 12], shows: 'AA' },
  { days: [-30, 2], shows: 'RP', settings: { sendLimit: 2 } },
  { days: [-38, 0], shows: 'PA', hasDynamic: true },
  { days: [-46, 30], shows: 'AP' },
  { days: [-62, -30], shows: 'AA', settings: { blocksAfterEnd: true } },
];

const ATTACHMENTS = [
  { name: 'Passo a passo.pdf', path: 'documents/guia-de-montagem.pdf', bytes: 52_000 },
  { name: 'Tabela de preços.xlsx', path: 'documents/tabela-de-precos.xlsx', bytes: 7_000 },
  { name: 'Roteiro de abertura.docx', path: 'documents/roteiro-de-abertura.docx', bytes: 10_000 },
];

/** A large chain has three years of manuals, a small one a few months. */
export function writeSamples(manuals: Manuals, network: Network, supply: Supply): void {
  const { company, stores, groups, people } = network;
  const dice = new Dice(company.id);
  const authors = holders(people, 'create_manual');
  // Starts go on 20 days apart after the last fixed sample: -82, -102, -122. With 50 of them the
  // oldest starts 1062 days ago.
  const older = Array.from({ length: stores.length > 100 ? 50 : 3 }, (_, age): Sample => {
    const start = -20 * age - 82;
    return { days: [start, start + dice.whole(14, 40)] };
  });
  const turns = new Map<string, number>();

  // The index is given before the reversal, so 0 is the newest and the fixed samples keep their
  // indexes however many older ones follow. Creating the oldest first matters because `create`
  // puts each manual at the front of the list.
  for (const [index, sample] of [...[...SAMPLES, ...older].entries()].reverse()) {
    const [first, last] = sample.days;
    const start = onDay(first, '08:00');
    const month = start.slice(0, 7);
    const turn = turns.get(month) ?? 0;
    if (!sample.settings?.name) turns.set(month, turn + 1);
    const campaign = campaignOf(start, turn, sample.settings?.name);
    const chosen = recipients(index, sample, groups, dice);
    // `create` refuses an end before the stores' deadline. That deadline is 20:00 on the last day
    // for an even index and two days earlier for an odd one, so it stays before 23:59.
    const manual = manuals.create(dice.pick(authors), {
      name: campaign.name,
      start,
      end: onDay(last, '23:59'),
      storeEnd: onDay(last - 2 * (index % 2), '20:00'),
      cover: shotsOf(campaign.cover, campaign.lookOf(campaign.cover), supply).reference.url,
      orientation: dice.pick(MANUAL_TEXTS),
      sendLimit: !sample.shows && index % 5 === 0 ? 3 : null,
      blocksAfterEnd: index % 6 === 0,
      allowsNotApplicable: true,
      cameraOnly: false,
      recurrenceId: null,
      groups: chosen,
      stores: storesOf(chosen),
      ...sample.settings,
    });
    // Yesterday at the latest: a draft that starts in 41 days would otherwise be created in the
    // future. It has to be set before `furnish`, which gives the same time to the tasks.
    manual.createdAt = onDay(Math.min(first - dice.whole(3, 12), -1), '14:20');
    // None for index 0, all three for index 3, then none again for index 4.
    for (const { path, ...attachment } of ATTACHMENTS.slice(0, index % 4)) {
      manual.attach({ ...attachment, url: supply.file(path) });
    }
    const shots = furnish(manual, sample, campaign, dice, supply);
    if (sample.isDraft) continue;

    // Tags, attachments and outline must be complete before `distribute`: for the weekly sample it
    // copies them into the next edition at once.
    for (const id of sampleTags(segmentsOf(network).roots, index)) manual.segments.add(id);
    const work = new SampleWork(manual, shots);
    // Unlike `publish`, this notifies nobody, and it lets each execution begin with a past. Only
    // the first store's status is prescribed.
    manuals.distribute(manual, (store) => work.pastOf(store, store === stores[0] ? sample.shows : undefined));
    if (sample.shows) leaveUnread(manual.executions.get(stores[0].id)!);
  }
}

/** Most go to all stores, most of the others to the concept stores among others; the first store is one of those. */
function recipients(index: number, { shows }: Sample, groups: readonly Group[], dice: Dice): Group[] {
  if (index % 3 !== 1) return [groups[0]];
  const others = groups.slice(2);
  // Without the test of `shows`, index 10 would go to three other groups, perhaps without the
  // first store, whose execution `writeSamples` then takes for granted.
  return index % 9 === 1 && !shows ? dice.some(others, 3) : [groups[1], ...dice.some(others, 2)];
}

/** Gives the manual its spaces and tasks, and tells which pictures go with each task. */
function furnish(
  manual: Manual,
  { hasDynamic, hasTextCard }: Sample,
  campaign: Campaign,
  dice: Dice,
  supply: Supply,
): Map<Task, Shots> {
  const { outline, createdAt, network } = manual;
  // Keyed by the task objects themselves. Its size also serves as the count of tasks so far.
  const shots = new Map<Task, Shots>();
  const add = (space: Space) => {
    const { scene } = space.category!;
    const added = outline.addSpace(space);
    const taken = shotsOf(scene, campaign.lookOf(scene), supply);
    // The first space finds the map empty and asks for three texts, later ones for one or two. The
    // count is fixed before the loop adds to the map.
    for (const orientation of dice.some(TASK_TEXTS[scene], shots.size ? dice.whole(1, 2) : 3)) {
      const task = outline.addTask(added, { picture: taken.reference, orientation, createdAt });
      // The first, fifth and ninth task and so on get details. This works because the task itself
      // is entered only afterwards; a text card counts too.
      if (shots.size % 4 === 0) {
        outline.addDetail(task, taken.upright, 'O centro, visto de perto.');
        outline.addDetail(task, taken.landscape, 'Como ficou na loja piloto.');
      }
      shots.set(task, taken);
    }
    return added;
  };

  const [windows, ...others] = catalogueOf(network).categories;
  // Windows are added before all else and so lead the outline. A dynamic execution needs at least
  // two of them, or `addDynamic` refuses.
  const alternatives = windows.spaces.slice(0, hasDynamic ? 3 : 1).map(add);
  if (hasDynamic) outline.addDynamic('Vitrine da campanha', alternatives);
  if (hasTextCard) {
    const card = outline.addTask(alternatives[0], { ...textCard(supply), createdAt });
    // The card's own picture is a drawing, so the photos that go with it are those of the window
    // scene.
    shots.set(card, shotsOf(windows.scene, campaign.lookOf(windows.scene), supply));
  }
  for (const { spaces } of dice.some(others, dice.whole(2, 4)))
    dice.some(spaces, dice.whole(1, 2)).forEach(add);
  return shots;
}

/** The picture shows this text in this layout. */
function textCard({ file }: Supply): Pick<Task, 'picture' | 'orientation' | 'summaryText' | 'metadata'> {
  return {
    picture: { url: file('photos/text-card.jpg'), width: 960, height: 720 },
    orientation: 'Faça isto por último.<br>Fotografe da calçada, com a vitrine inteira no quadro.',
    summaryText: 'Limpe o vidro por dentro e por fora e acenda todas as luzes.',
    metadata: JSON.stringify({ left: 50, top: 85, width: 220, originX: 'left', originY: 'top' }),
  };
}

/** The latest words between the first store and its supervisor, which the other side has still to read. */
function leaveUnread(execution: Execution): void {
  const { status, store, work, changedAt: at } = execution;
  const [first] = work.evidences;
  // The question is dated just before the answer to keep their order. Only the answer, being the
  // latest word, has an empty set of readers.
  if (status === 'EM') {
    const topic = { execution, task: first.task };
    append(topic, {
      author: store.responsible,
      at: at - 1,
      text: 'Nossa vitrine é mais estreita. Podemos usar dois manequins?',
      readBy: null,
    });
    append(topic, {
      author: store.supervisor,
      at,
      text: 'Podem, sim. Deixem o mais alto ao fundo.',
      readBy: new Set(),
    });
  }
  // Here the comment hangs on the first answer itself, not on the pair of execution and task as
  // above.
  if (status === 'AA') {
    append(first, {
      author: store.responsible,
      at,
      text: 'O adesivo chegou só hoje de manhã, mas já está no lugar.',
      readBy: new Set(),
    });
  }
  if (status === 'RP') {
    for (const { evaluation } of work.evidences)
      if (evaluation?.action === 'RP') evaluation.readBy = new Set();
  }
}
