/*
 * Fills a library with the 10 kinds in each of the 5 themes, 50 items in all, theme by theme,
 * because a sample shipment takes a run of items from the first whose name ends with its theme.
 */
import type { Supply } from '../../supply.ts';
import type { ItemLibrary } from '../item-library.ts';

const KINDS: readonly [name: string, value: number, motif: string][] = [
  ['Cartaz A3', 4.9, 'poster'],
  ['Adesivo de vitrine', 58, 'window'],
  ['Display de balcão', 32.5, 'counter'],
  ['Etiqueta de preço', 0.12, 'rack'],
  ['Banner de entrada', 96.9, 'entrance'],
  ['Cubo de teto', 44, 'poster'],
  ['Sacola', 0.85, 'counter'],
  ['Toalha de mesa', 18.4, 'table'],
  ['Totem de papelão', 129, 'mannequin'],
  ['Wobbler de prateleira', 2.75, 'shelf'],
];

export const THEMES = ['Natal', 'Verão', 'Liquidação', 'Volta às aulas', 'Institucional'] as const;

/** Each kind of material in each theme. They have from none to two detail photos. */
export function stockLibrary(library: ItemLibrary, { file }: Supply): void {
  for (const [round, theme] of THEMES.entries()) {
    for (const [place, [name, value, motif]] of KINDS.entries()) {
      // Steps through a motif's three photos and wraps: in round 2 the offsets 0, 1 and 2 give
      // photos 3, 1 and 2.
      const photo = (offset: number) => file(`photos/${motif}-${1 + ((round + offset) % 3)}.jpg`);
      const item = library.add({
        name: `${name} ${theme}`,
        code: String(100 * (round + 1) + place + 1),
        value,
        observation: 'Guardar em local seco até a montagem.',
        photo: photo(0),
        caption: 'Assim fica depois de montado.',
      });
      // Place 0 gets both details, place 1 the second alone, place 2 none, and so on in threes.
      for (const [index, caption] of ['Visto de lado.', 'Detalhe da fixação.'].slice(place % 3).entries()) {
        library.addDetail(item, photo(index + 1), caption);
      }
    }
  }
}
