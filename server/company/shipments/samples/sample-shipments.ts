import dayjs from 'dayjs';
import { Dice } from '../../../dice.ts';
import { holders } from '../../account/users.ts';
import { onDay, startOfToday } from '../../dates.ts';
import type { Network } from '../../network.ts';
import type { Supply } from '../../supply.ts';
import type { Logistics } from '../logistics.ts';
import type { Shipment } from '../shipment.ts';
import type { THEMES } from './sample-items.ts';
import { playStory, STORIES, type Story, STORY_LENGTH } from './sample-stories.ts';

interface Plan {
  readonly name: string;
  /** Its items are the library's from the first of this theme on. */
  readonly theme: (typeof THEMES)[number];
  readonly items: number;
  /** The first and the last, counted from today. */
  readonly days: readonly [number, number];
  /** Which of the company's groups it goes to; without it a dozen stores. */
  readonly group?: number;
  /** What has happened at the sample store. A draft has no story. */
  readonly story?: Story;
  /** From which the other stores' stories are taken in turn; without it from all. */
  readonly others?: readonly Story[];
  /** It is not the sample carrier's. */
  readonly isForeign?: true;
}

/** Places among the company's groups. */
const ALL_STORES = 0;
const MANY_STORES = 1;
const FEW_STORES = 2;

const SETTLED: readonly Story[] = [
  'received',
  'received',
  'solved',
  'received at the second attempt',
  'cancelled',
];
const ANY = [...SETTLED, ...(Object.keys(STORIES) as Story[])];

// prettier-ignore
const PLANS: readonly Plan[] = [
  { name: 'Materiais de Natal', theme: 'Natal', items: 4, days: [-12, 9], group: MANY_STORES, story: 'to check' },
  { name: 'Vitrine de verão', theme: 'Verão', items: 5, days: [-14, 6], group: MANY_STORES, story: 'problem' },
  { name: 'Sinalização nova', theme: 'Institucional', items: 5, days: [-25, -7], group: MANY_STORES, story: 'resent' },
  { name: 'Kit completo de liquidação', theme: 'Liquidação', items: 12, days: [-9, 15], story: 'to check' },
  { name: 'Sacolas de presente', theme: 'Natal', items: 7, days: [-10, 1], story: 'resent, to check' },
  { name: 'Displays de balcão', theme: 'Institucional', items: 4, days: [-11, 12], story: 'analysed' },
  { name: 'Banners de entrada', theme: 'Verão', items: 5, days: [-8, 18], story: 'failed attempt' },
  { name: 'Etiquetas de remarcação', theme: 'Liquidação', items: 4, days: [-7, 20], story: 'in transport' },
  { name: 'Cartazes de aniversário', theme: 'Institucional', items: 4, days: [-13, 8], story: 'cancelled' },
  { name: 'Adesivos de vitrine', theme: 'Verão', items: 4, days: [-10, 14], story: 'received', isForeign: true },
  { name: 'Kit volta às aulas', theme: 'Volta às aulas', items: 6, days: [5, 30], story: 'in transport', others: ['in transport'] },
  { name: 'Materiais de Black Friday', theme: 'Liquidação', items: 6, days: [-50, -32], group: MANY_STORES, story: 'solved', others: SETTLED },
  { name: 'Decoração de primavera', theme: 'Verão', items: 4, days: [-95, -75], story: 'received', others: SETTLED },
  { name: 'Kit liquidação de janeiro', theme: 'Liquidação', items: 4, days: [12, 37] },
  { name: 'Nova identidade visual', theme: 'Natal', items: 50, days: [30, 75], group: ALL_STORES },
];

const DESCRIPTION = '<p>Confira as caixas na chegada e registre o que faltar <b>no mesmo dia</b>.</p>';
const LONG_DESCRIPTION = `${DESCRIPTION}<p>Abra um volume de cada vez e conte as peças antes de guardar. Fotografe o que chegar amassado, rasgado ou molhado ainda dentro da embalagem.</p><ul><li>Adesivos ficam deitados, longe do sol.</li><li>A montagem segue o manual da campanha.</li></ul>`;

/** The sample store is the first of each. The draft for all stores has no quantities yet. */
export function addSampleShipments(logistics: Logistics, network: Network, supply: Supply): void {
  const [author] = holders(network.people, 'checklist_create');
  const library = logistics.library.all;
  for (const [index, plan] of PLANS.entries()) {
    const { name, days, story, group = FEW_STORES } = plan;
    const shipment = logistics.create(
      {
        name,
        description: index % 2 ? DESCRIPTION : LONG_DESCRIPTION,
        start: onDay(days[0], '08:00'),
        end: onDay(days[1], '18:00'),
        carrier: logistics.carriers.at(plan.isForeign ? -1 : 0)!,
      },
      author,
    );
    const first = library.findIndex((item) => item.name.endsWith(plan.theme));
    const dice = new Dice(index);
    shipment.isSample = true;
    shipment.chooseStores([network.groups[group]], network.groups[group].stores);
    shipment.chooseItems(library.slice(first, first + plan.items));
    if (group !== ALL_STORES) fill(shipment, dice);
    if (!story) continue;

    shipment.publish(onDay(Math.min(days[0], 0) - 1, '16:30'));
    const props = { dice, file: supply.file, reasons: logistics.reasons };
    const stories = plan.others ?? ANY;
    for (const [place, part] of shipment.parts.entries()) {
      if (place === 0) playStory(story, part, deliveryTime(shipment, 0.3), props);
      else
        playStory(
          stories[(place + index) % stories.length],
          part,
          deliveryTime(shipment, dice.next()),
          props,
        );
    }
  }
}

/** The last item goes once to each store: a single unit cannot come short. */
function fill(shipment: Shipment, dice: Dice): void {
  const { stores, items } = shipment;
  const row = () => new Map(items.map((item) => [item, item === items.at(-1) ? 1 : dice.whole(2, 12)]));
  shipment.setQuantities(new Map(stores.map((store) => [store, row()])));
}

/** By day, at a `share` of the time in which the carrier has delivered, which runs a little past the deadline. */
function deliveryTime({ settings: { start, end } }: Shipment, share: number): number {
  const latest = Math.min(dayjs(end).add(3, 'day').valueOf(), startOfToday() - STORY_LENGTH);
  const days = Math.max(0, dayjs(latest).diff(start, 'day'));
  return dayjs(start)
    .add(Math.floor(share * days), 'day')
    .add(Math.floor(share * 10_000) % 540, 'minute')
    .valueOf();
}
