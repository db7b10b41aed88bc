import { Dice } from '../../dice.ts';
import type { StoredUser } from '../account/users.ts';
import type { Network } from '../network.ts';
import type { Segment, Segments } from './segments.ts';

interface Plan {
  readonly [name: string]: Plan;
}

/** There is room for one more on the first level, and each level has a leaf. */
const PLAN: Plan = {
  Moda: {
    Feminino: { Vestidos: {}, Jeans: {}, 'Moda praia': {} },
    Masculino: { Social: {}, Esportivo: {} },
    Infantil: {},
  },
  Acessórios: { Calçados: { Tênis: {}, Sandálias: {} }, Bolsas: {} },
  Institucional: {},
};

/** Each segment has some of its parent's people. */
export function plantSamples(segments: Segments, { company, people }: Network): void {
  const dice = new Dice(company.id);
  const plant = (plan: Plan, parent: Segment | null, candidates: readonly StoredUser[]) => {
    for (const [name, below] of Object.entries(plan)) {
      const users = dice.some(candidates, parent ? Math.ceil(candidates.length / 2) : dice.whole(4, 9));
      const description = `Manuais de ${name.toLowerCase()}${parent ? `, em ${parent.name}` : ''}.`;
      plant(below, segments.create({ name, description }, parent, users), users);
    }
  };
  plant(
    PLAN,
    null,
    people.filter(({ roleParent, isSupplier }) => roleParent !== 'EXECUTOR' && !isSupplier),
  );
}

/** The tags of the sample manual at `index`: a leaf with its ancestors, and for every fourth manual none. */
export function sampleTags(roots: readonly Segment[], index: number): number[] {
  const paths = (segment: Segment): number[][] =>
    segment.children.length
      ? segment.children.flatMap(paths).map((ids) => [segment.id, ...ids])
      : [[segment.id]];
  const all = roots.flatMap(paths);
  return index % 4 === 3 ? [] : (all[(3 * index) % all.length] ?? []);
}
