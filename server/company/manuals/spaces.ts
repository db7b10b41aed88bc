/*
 * Gives each company its own catalogue of spaces, seeded from a fixed plan, and lets spaces be
 * added and filed later. The catalogue holds the categories and one flat list of spaces, and both
 * lead to the same space objects. Creating a space puts it in the flat list alone; filing it then
 * links space and category in both directions.
 */
import type { Dice } from '../../dice.ts';
import { Refusal } from '../../refusal.ts';
import type { Network } from '../network.ts';
import { companyState } from '../state.ts';
import type { Supply } from '../supply.ts';

/** A part of the store that is dressed: a kind of space, not one store's own. */
export interface Space {
  readonly id: number;
  name: string;
  /** Null for a new one, until it is filed. */
  category: Category | null;
}

export interface Category {
  readonly id: number;
  name: string;
  /**
   * Mirrors `category` of each space in it. Change both through `fileSpace`, or one side goes
   * stale.
   */
  readonly spaces: Space[];
  /** Which stored photos show it: "photos/window-1.jpg" to "-3". */
  readonly scene: Scene;
}

export type Scene = 'window' | 'entrance' | 'mannequin' | 'rack' | 'shelf' | 'table' | 'counter' | 'poster';

/** Pictures of each scene. */
const PHOTOS_OF_A_SCENE = 3;

/**
 * The third part is split at comma and blank, so no space's name may contain that pair. Categories
 * may share a scene, as "Araras" and "Provadores" share "rack".
 */
const PLAN: readonly [name: string, scene: Scene, spaces: string][] = [
  [
    'Vitrine',
    'window',
    'Vitrine principal, Vitrine lateral, Vitrine interna, Vitrine de acessórios, Vitrine de esquina',
  ],
  ['Entrada', 'entrance', 'Fachada, Porta de entrada, Expositor de entrada, Corredor principal'],
  [
    'Manequins',
    'mannequin',
    'Manequins femininos, Manequins masculinos, Manequins infantis, Grupo central, Bustos de acessórios',
  ],
  [
    'Araras',
    'rack',
    'Arara feminina, Arara masculina, Arara infantil, Arara de jeans, Arara de lançamentos, Arara de promoção',
  ],
  [
    'Prateleiras',
    'shelf',
    'Parede de calçados, Parede de bolsas, Parede de jeans, Nichos de acessórios, Ponta de gôndola, Prateleira de perfumaria',
  ],
  ['Mesas', 'table', 'Mesa central, Mesa de camisetas, Mesa de presentes, Mesa de liquidação'],
  ['Caixa', 'counter', 'Balcão do caixa, Ilha de impulso, Parede do caixa, Retirada de pedidos'],
  [
    'Cartazes',
    'poster',
    'Cartaz de promoção, Banner da coleção, Cubo de teto, Adesivo de espelho, Totem da entrada, Etiquetas de preço',
  ],
  ['Provadores', 'rack', 'Provador feminino, Provador masculino, Espelho do provador'],
];

/** A company's spaces, and the categories under which they are filed. */
export const catalogueOf = companyState((_, { nextId }) => {
  const categories = PLAN.map(([name, scene, spaces]) => {
    // Made with an empty list first, because each space needs the finished category to point back
    // to.
    const category: Category = { id: nextId(), name, scene, spaces: [] };
    for (const space of spaces.split(', ')) category.spaces.push({ id: nextId(), name: space, category });
    return category;
  });
  return { categories, spaces: categories.flatMap(({ spaces }) => spaces) };
});

export function createSpace(network: Network, name: string): Space {
  const { spaces } = catalogueOf(network);
  if (!name) throw new Refusal(400, 'Dê um nome ao espaço');
  if (spaces.some((space) => space.name.toLowerCase() === name.toLowerCase())) {
    throw new Refusal(406, 'Já existe um espaço com este nome');
  }
  const space = { id: network.world.nextId(), name, category: null };
  spaces.push(space);
  return space;
}

export function fileSpace(space: Space, category: Category): void {
  // A space without a category skips this whole step. Otherwise it must be in its category's list:
  // `indexOf` would give -1 for a stranger, and `splice` would then drop the last space instead.
  space.category?.spaces.splice(space.category.spaces.indexOf(space), 1);
  space.category = category;
  category.spaces.push(space);
}

/** The address of one of the scene's pictures. */
export function photo(scene: Scene, dice: Dice, { file }: Supply): string {
  return file(`photos/${scene}-${dice.whole(1, PHOTOS_OF_A_SCENE)}.jpg`);
}
