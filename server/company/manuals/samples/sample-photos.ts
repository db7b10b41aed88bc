import type { Picture } from '../../../uploads.ts';
import type { Supply } from '../../supply.ts';
import type { Scene } from '../spaces.ts';

/** Each scene is stored in three looks: 1 in summer colours, 2 as a sale in blue, 3 for Christmas in green. */
export type Look = 1 | 2 | 3;

/** The pictures of one scene in one look. */
export interface Shots {
  readonly reference: Picture;
  /** As stores take it. */
  readonly landscape: Picture;
  readonly upright: Picture;
  /** As a store takes it badly, and what is wrong with that. */
  readonly flawed: Picture;
  readonly flaw: (typeof FLAWS)[number];
}

const FLAWS = ['dark', 'crooked', 'blurred', 'cluttered'] as const;
/** Their pictures take the flaws by turns. */
const SCENES: readonly Scene[] = [
  'window',
  'entrance',
  'mannequin',
  'rack',
  'shelf',
  'table',
  'counter',
  'poster',
];

export function shotsOf(scene: Scene, look: Look, { file }: Supply): Shots {
  const flaw = FLAWS[(SCENES.indexOf(scene) + look) % FLAWS.length];
  const byStore = (kind: string, width = 900, height = 675) => ({
    url: file(`photos/stores/${scene}-${look}-${kind}.jpg`),
    width,
    height,
  });
  return {
    reference: { url: file(`photos/${scene}-${look}.jpg`), width: 1200, height: 900 },
    landscape: byStore('store'),
    upright: byStore('upright', 675, 900),
    flawed: byStore(flaw),
    flaw,
  };
}
