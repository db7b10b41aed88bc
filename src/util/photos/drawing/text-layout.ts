import type { TextboxProps } from 'fabric';

type Check = (value: unknown) => boolean;

const isPositive: Check = (value) => Number.isFinite(value) && Number(value) > 0;
const isFlag: Check = (value) => typeof value === 'boolean';

const FIELDS = {
  left: Number.isFinite,
  top: Number.isFinite,
  width: isPositive,
  scaleX: isPositive,
  scaleY: isPositive,
  angle: Number.isFinite,
  skewX: Number.isFinite,
  skewY: Number.isFinite,
  flipX: isFlag,
  flipY: isFlag,
  originX: (value) => value === 'left' || value === 'center' || value === 'right',
  originY: (value) => value === 'top' || value === 'center' || value === 'bottom',
} satisfies Record<string, Check>;

/** Where and how a text box stands. */
export type TextLayout = Partial<Pick<TextboxProps, keyof typeof FIELDS>>;

/** The layout in a card's stored `metadata`. That is outside text, which the library would take unchecked or throw on. */
export function readTextLayout(metadata: string | null | undefined): TextLayout {
  try {
    const stored: Record<string, unknown> = JSON.parse(metadata ?? '');
    const sound = Object.entries(FIELDS).filter(([name, isSound]) => isSound(stored[name]));
    return Object.fromEntries(sound.map(([name]) => [name, stored[name]]));
  } catch {
    return {};
  }
}
